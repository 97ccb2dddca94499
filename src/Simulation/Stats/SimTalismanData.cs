/*
 * JSON row from which SimTalismanUtility computes a talisman's primary stats and finds its set.
 */
namespace Brask.Simulation;

public sealed record SimTalismanData
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("set_id")] public string SetId { get; init; } = "";
    [JsonProperty("primary_stats")] public List<string> PrimaryStats { get; init; } = [];
    /// <summary>
    /// Entry i grows by entry i of GrowthTypes and GrowthValues, so neither may be shorter than
    /// this list.
    /// </summary>
    [JsonProperty("base_value")] public List<int> BaseValues { get; init; } = [];
    [JsonProperty("growth_type")] public List<string> GrowthTypes { get; init; } = [];
    [JsonProperty("growth_value")] public List<int> GrowthValues { get; init; } = [];
}
