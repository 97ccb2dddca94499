/*
 * Pairs the id of a constant with its value, kept as text.
 */
namespace Brask.Simulation;

public sealed record SimConstantData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("value")] public string Value { get; init; } = "";
}
