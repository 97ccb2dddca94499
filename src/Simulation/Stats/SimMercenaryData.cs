using Newtonsoft.Json.Converters;

namespace Brask.Simulation;

/// <summary>A hero or monster of the game data, with the stats it has at its level and evolution.</summary>
public sealed partial record SimMercenaryData
{
    [JsonProperty("id")] public string ID { get; init; } = "";

    [JsonProperty("aff"), JsonConverter(typeof(StringEnumConverter))]
    public AffinityTypes Affinity { get; init; }

    [JsonProperty("bsk")] public List<string> BasicSkillIDs { get; init; } = [];
    [JsonProperty("skl")] public List<string> SkillIDs { get; init; } = [];
    [JsonProperty("race")] public string Race { get; init; } = "";
    [JsonProperty("cl")] public ClassTypes Class { get; init; }
    [JsonProperty("sptskl")] public int SupportSkillIndex { get; init; }

    /// <summary>Owned by the caller that got this record from the provider.</summary>
    [JsonProperty("Data")] public MercenaryStatsData Data { get; init; } = new();

    [JsonProperty("min_evo")] public int MinEvo { get; init; }
    [JsonProperty("spawn_invin")] public int SpawnInvincibleTime { get; init; }
    [JsonProperty("wt")] public string WeaponType { get; init; } = "";

    [JsonIgnore] public string AffinityName => AffinityNames[(int)Affinity];
    [JsonIgnore] public string ClassName => ClassNames[(int)Class];
}
