using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A page of the help.</summary>
public sealed record GameHelpEntry
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("section_id")] public string SectionId { get; init; } = "";
    [JsonProperty("loc_id")] public string LocName { get; init; } = "";
    [JsonProperty("layout")] public string LayoutTemplate { get; init; } = "";

    /// <summary>The first one is for the page's first zone.</summary>
    [JsonProperty("z_configs")] public List<ZoneConfig> ZoneConfigs { get; init; } = [];

    [JsonProperty("priority")] public int Order { get; init; }
}
