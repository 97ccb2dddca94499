using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A group of filters over a list of heroes.</summary>
public sealed record MercenaryFilterTypeData
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("loc_id")] public string LocName { get; init; } = "";
    [JsonProperty("loc_desc")] public string LocDescription { get; init; } = "";
    [JsonProperty("img_path")] public string ImagePath { get; init; } = "";

    /// <summary>The screens that offer the group.</summary>
    [JsonProperty("used_in")] public List<string> UsedIn { get; init; } = [];

    [JsonProperty("priority")] public int Order { get; init; }
}
