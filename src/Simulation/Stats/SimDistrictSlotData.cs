/*
 * JSON row pairing a slot's number, read from "id", with its siege requirements.
 */
namespace Brask.Simulation;

public sealed record SimDistrictSlotData
{
    [JsonProperty("id")] public int Index { get; init; }
    [JsonProperty("s_r")] public List<int> SiegeRequirements { get; init; } = [];
}
