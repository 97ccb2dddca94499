/*
 * Pairs a property-effect id with its level in SimModifierData's list.
 */
namespace Brask.Simulation;

public record struct SimKeyValueStringInteger(
    [property: JsonProperty("key")] string Key,
    [property: JsonProperty("value")] int Value);
