/*
 * Describes one entry of a product's contents. Value stays text, so whoever needs a number must
 * parse it.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record ProductContents
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("value")] public string Value { get; init; } = "";
    [JsonProperty("loc_t")] public string TypeLocId { get; init; } = "";
    [JsonProperty("loc_f")] public string LocFormat { get; init; } = "";
}
