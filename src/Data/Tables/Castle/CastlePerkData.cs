/*
 * Describes a castle perk by its texts, requirements and cost; a field absent from the JSON keeps
 * its empty or zero default.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record CastlePerkData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("locid")] public string LocID { get; init; } = "";
    [JsonProperty("locdesc")] public string LocDescription { get; init; } = "";
    [JsonProperty("req")] public List<string> Requirements { get; init; } = [];
    [JsonProperty("cost")] public int Cost { get; init; }
}
