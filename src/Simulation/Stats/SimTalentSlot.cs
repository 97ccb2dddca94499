/*
 * JSON row that assigns a numbered talent slot to a section.
 */
namespace Brask.Simulation;

public sealed record SimTalentSlot
{
    [JsonProperty("sl")] public int Slot { get; init; }
    [JsonProperty("sc")] public string Section { get; init; } = "";
}
