/*
 * Describes one block of content on a help page: texts, images and a template. EntryId ties it to
 * a GameHelpEntry, and LayoutZone picks the zone of that page.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record GameHelpItem
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("entry_id")] public string EntryId { get; init; } = "";
    [JsonProperty("title_loc_id")] public string LocTitle { get; init; } = "";
    /// <summary>
    /// An absent key leaves the list empty, so code can loop over it without a null check.
    /// </summary>
    [JsonProperty("desc_loc_ids")] public List<string> LocDescriptions { get; init; } = [];

    /// <summary>Joins the descriptions into one text.</summary>
    [JsonProperty("concat_desc")] public bool ConcatDescription { get; init; }

    [JsonProperty("text_icon")] public string InlineIcon { get; init; } = "";
    [JsonProperty("img_path")] public string ImagePath { get; init; } = "";
    [JsonProperty("stream_image")] public string StreamImagePath { get; init; } = "";
    [JsonProperty("prefab")] public string TemplateName { get; init; } = "";
    [JsonProperty("prefab_config")] public string TemplateConfig { get; init; } = "";

    /// <summary>1 is the page's first zone.</summary>
    [JsonProperty("layout_zone")] public int LayoutZone { get; init; }

    /// <summary>
    /// The queries of GameHelpItemWrapper keep table order, so sorting by this is up to the caller.
    /// </summary>
    [JsonProperty("priority")] public int Order { get; init; }
}
