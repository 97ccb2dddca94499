/*
 * Immutable JSON row for one district level, tying a single effect group id to a list of effect
 * ids.
 */
namespace Brask.Simulation;

public sealed record SimDistrictData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("peg")] public string PropEffectGroupID { get; init; } = "";
    [JsonProperty("pes")] public List<string> PropEffectID { get; init; } = [];
    [JsonProperty("lvl")] public int Level { get; init; }
}
