/*
 * Holds the layout settings of one zone as plain data. A zone has no id: its place in
 * GameHelpEntry.ZoneConfigs identifies it, so index 0 serves the items whose LayoutZone is 1, and
 * reordering the list moves settings to other zones.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>How a zone of a help page lays out its items.</summary>
public sealed record ZoneConfig
{
    /// <summary>
    /// Json.NET accepts the number or the name here, so 4 and "GRID" both give GRID; an absent key
    /// leaves NONE.
    /// </summary>
    [JsonProperty("zone_type")] public ZoneType Type { get; init; }
    [JsonProperty("expand_to_parent")] public bool ExpandToParent { get; init; }
    [JsonProperty("padding_left")] public int PaddingLeft { get; init; }
    [JsonProperty("padding_right")] public int PaddingRight { get; init; }
    [JsonProperty("padding_top")] public int PaddingTop { get; init; }
    [JsonProperty("padding_bottom")] public int PaddingBottom { get; init; }
    [JsonProperty("spacing_x")] public float SpacingX { get; init; }
    [JsonProperty("spacing_y")] public float SpacingY { get; init; }
    /// <summary>
    /// Kept as text, so an unknown word still loads and shows up only where the text is
    /// interpreted.
    /// </summary>
    [JsonProperty("child_alignment")] public string ChildAlignment { get; init; } = "";
    [JsonProperty("child_controls_size_height")] public bool ChildControlsSizeHeight { get; init; }
    [JsonProperty("child_controls_size_width")] public bool ChildControlsSizeWidth { get; init; }
    [JsonProperty("child_force_expand_height")] public bool ChildForceExpandHeight { get; init; }
    [JsonProperty("child_force_expand_width")] public bool ChildForceExpandWidth { get; init; }
    [JsonProperty("cell_size_x")] public float CellSizeX { get; init; }
    [JsonProperty("cell_size_y")] public float CellSizeY { get; init; }
    [JsonProperty("start_corner")] public string StartCorner { get; init; } = "";
    [JsonProperty("start_axis")] public string StartAxis { get; init; } = "";
    [JsonProperty("constraint")] public string Constraint { get; init; } = "";
    [JsonProperty("constraint_count")] public int ConstraintCount { get; init; }
}
