/*
 * Describes one choice for filtering a hero list: its label, icon, template and the value to
 * filter by.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record MercenaryFilterData
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("loc_id")] public string LocName { get; init; } = "";
    [JsonProperty("text_icon")] public string InlineIcon { get; init; } = "";
    /// <summary>
    /// Text for every filter, so numeric criteria need parsing by the reader.
    /// </summary>
    [JsonProperty("value")] public string Value { get; init; } = "";
    [JsonProperty("prefab_path")] public string TemplatePath { get; init; } = "";
    [JsonProperty("priority")] public int Order { get; init; }
}
