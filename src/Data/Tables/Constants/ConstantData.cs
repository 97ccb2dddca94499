/*
 * Holds one constant as text; ConstantWrapper parses it at each read.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record ConstantData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("value")] public string? Value { get; init; }
}
