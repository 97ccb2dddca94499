using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>From which player level on a feature is open.</summary>
public sealed record FeatureUnlockData
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("lvl")] public int LevelRequirement { get; init; }
    [JsonProperty("loc_name")] public string LocName { get; init; } = "";
    [JsonProperty("loc_desc")] public string LocDescription { get; init; } = "";
}
