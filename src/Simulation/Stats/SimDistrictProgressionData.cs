/*
 * Immutable JSON row for a district's progress at one level, with the default boss and minions.
 */
namespace Brask.Simulation;

public sealed record SimDistrictProgressionData
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    /// <summary>
    /// Read from "peg", which holds a single group id in SimDistrictData but a list here.
    /// </summary>
    [JsonProperty("peg")] public List<string> PropEffectID { get; init; } = [];
    [JsonProperty("level")] public int Level { get; init; }
    [JsonProperty("defboss")] public string DefaultBoss { get; init; } = "";
    [JsonProperty("defmin")] public List<string> DefaultMinions { get; init; } = [];
}
