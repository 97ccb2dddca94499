using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>Talismans that give a bonus when a hero wears several of them.</summary>
public sealed record TalismanSetData
{
    [JsonProperty("set_id")] public string ID { get; init; } = "";
    [JsonProperty("set_name")] public string SetName { get; init; } = "";
    [JsonProperty("set_desc")] public string SetDescription { get; init; } = "";
    [JsonProperty("icon")] public string Icon { get; init; } = "";

    /// <summary>How many talismans each bonus takes, ascending.</summary>
    [JsonProperty("set_bonus_count")] public List<int> SetBonusCount { get; init; } = [];

    [JsonProperty("set_bonus_loc")] public string SetBonusLoc { get; init; } = "";
    [JsonProperty("is_active")] public bool IsActive { get; init; }
    [JsonProperty("set_bonuses")] public List<GamedataKeyValueStringInteger> SetBonuses { get; init; } = [];

    /// <returns>The text id.</returns>
    public string GetLocalizedName() => SetName;

    /// <returns>How many talismans the next bonus takes; past the last bonus still its number.</returns>
    public int GetNextSetCount(int equippedCount)
    {
        int next = SetBonusCount.Count == 0 ? 0 : SetBonusCount[0];
        foreach (int count in SetBonusCount.Skip(1))
            if (equippedCount >= next)
                next = count;
        return next;
    }
}
