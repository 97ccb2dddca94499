using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A defensive talent. Its copies go into the talent slots of the castle's rooms.</summary>
public sealed partial record CastleTalentData
{
    [JsonProperty("id")] public string ID { get; init; } = "";

    /// <summary>Fits the slots of this <see cref="CastleTalentSlotsData.Type"/>.</summary>
    [JsonProperty("slot")] public int Slot { get; init; }

    [JsonProperty("cost")] public int Cost { get; init; }

    /// <summary>From which player level on how many copies may be equipped; levels ascending.</summary>
    [JsonProperty("equip_count")] public List<GamedataKeyValueIntegerInteger> EquipCount { get; init; } = [];

    [JsonProperty("tier")] public int Tier { get; init; }
    [JsonProperty("mlv")] public int MaxLevel { get; init; }
    [JsonProperty("locid")] public string LocName { get; init; } = "";

    /// <summary>Takes the figure of the talent's level.</summary>
    [JsonProperty("locdesc")] public string LocDesc { get; init; } = "";

    /// <summary>How much the talent does at each level, for its description alone.</summary>
    [JsonProperty("fig")] public List<int> Figures { get; init; } = [];

    [JsonProperty("c_ic")] public string Icon { get; init; } = "";
    [JsonProperty("c_pf")] public string TemplateName { get; init; } = "";
    [JsonProperty("c_mgt")] public int BaseMight { get; init; }

    /// <summary>Needed to buy the talent.</summary>
    [JsonProperty("req")] public List<string> AchievementRequirements { get; init; } = [];

    /// <summary>Achievements needed to reach a level; levels ascending.</summary>
    [JsonProperty("lvl_req")] public Dictionary<int, List<string>> LevelRequirements { get; init; } = [];

    [JsonProperty("lvl_cost")] public Dictionary<int, List<GamedataKeyValueStringInteger>> LevelCosts { get; init; } = [];

    /// <summary>The places where the talent can be used: "INDOOR", "OUTDOOR" or both.</summary>
    [JsonProperty("use_location")] public List<string> UseLocation { get; init; } = [];

    /// <summary>Attack talents go along to sieges and fit no slot of the castle.</summary>
    [JsonIgnore] public bool IsAttackTalent => Slot >= 4;

    /// <summary>The talent fits only the keep.</summary>
    [JsonIgnore] public bool IsLeaderTalent => Slot == 3;

    /// <param name="level">That of a talent still to be learned counts as the first.</param>
    public int GetFigure(int level) => Figures.Count == 0 ? 0 : Figures[Math.Clamp(level, 1, Figures.Count) - 1];

    public string GetTemplatePath() => $"Sarvik/3.0_CastleManagement/Old/TalentPrefabs/{TemplateName}";

    /// <returns>The text id.</returns>
    public string GetLocalizedName() => LocName;

    /// <returns>The text id.</returns>
    public string GetLocalizedDescription() => LocDesc;
}
