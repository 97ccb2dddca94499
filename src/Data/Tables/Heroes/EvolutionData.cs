using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A stage of a hero's evolution.</summary>
public sealed record EvolutionData
{
    [JsonProperty("evo_id")] public string Id { get; init; } = "";

    /// <summary>Empty at the last stage.</summary>
    [JsonProperty("next_id")] public string NextId { get; init; } = "";

    [JsonProperty("level")] public int Level { get; init; }
    [JsonProperty("max_lvl")] public int MaxLevel { get; init; }
    [JsonProperty("req_items")] public List<GamedataKeyValueStringInteger> RequiredItems { get; init; } = [];
    [JsonProperty("req_merc_num")] public int RequiredMercenaryNumber { get; init; }
    [JsonProperty("req_merc_evo")] public int RequiredMercenaryEvolution { get; init; }

    /// <summary>The numbers of the skills that heroes of this evolution can use; absent: all.</summary>
    [JsonProperty("skills_available")] public List<int>? SkillsAvailable { get; init; }

    [JsonProperty("sac_xp_base")] public int SacrificeXpBase { get; init; }
    [JsonProperty("sac_xp_inc")] public int SacrificeXpIncrease { get; init; }
    [JsonProperty("sac_cost")] public int SacrificeCost { get; init; }
    [JsonProperty("sell_value")] public int SellValue { get; init; }
    [JsonProperty("unlock_id")] public List<string> UnlockId { get; init; } = [];

    /// <summary>The first entry leads from level 1 to 2.</summary>
    [JsonProperty("xp_per_level")] public List<int> XpPerLevel { get; init; } = [];

    /// <summary>The experience that leads to the next level. Levels beyond the list take its last entry.</summary>
    public int GetXpForLevelUp(int level) =>
        XpPerLevel.Count == 0 ? 0 : XpPerLevel[Math.Clamp(level - 1, 0, XpPerLevel.Count - 1)];

    /// <summary>Turns experience into levels as far as it goes.</summary>
    /// <returns>The level reached, and the experience left over: none at the highest level.</returns>
    public (int Level, int Xp) LevelUp(int level, int xp)
    {
        while (level < MaxLevel && xp >= GetXpForLevelUp(level))
            xp -= GetXpForLevelUp(level++);
        return (level, level < MaxLevel ? xp : 0);
    }
}
