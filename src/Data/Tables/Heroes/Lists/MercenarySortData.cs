/*
 * Describes one way to sort a hero list, with its texts, image and sort value.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record MercenarySortData
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("loc_id")] public string LocName { get; init; } = "";
    [JsonProperty("loc_desc")] public string LocDescription { get; init; } = "";
    [JsonProperty("value")] public string Value { get; init; } = "";
    [JsonProperty("img_path")] public string ImagePath { get; init; } = "";
    /// <summary>
    /// An absent key leaves this empty rather than null.
    /// </summary>
    [JsonProperty("used_in")] public List<string> UsedIn { get; init; } = [];
    /// <summary>
    /// Ranks this option among the others, not the heroes.
    /// </summary>
    [JsonProperty("priority")] public int Order { get; init; }
}
