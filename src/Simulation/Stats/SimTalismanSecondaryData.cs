/*
 * JSON row for a secondary stat, with one base and one growth where SimTalismanData has lists.
 */
namespace Brask.Simulation;

public sealed record SimTalismanSecondaryData
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("stat_base")] public int StatBase { get; init; }
    [JsonProperty("growth_type")] public string GrowthType { get; init; } = "";
    [JsonProperty("stat_growth")] public int StatGrowth { get; init; }
}
