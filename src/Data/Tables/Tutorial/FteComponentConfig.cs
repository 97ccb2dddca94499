/*
 * Describes how a tutorial step decorates a screen element: template, sorting order, scale, offset
 * and dimming. FTEData keeps these configs in one list and the paths of the elements in another.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>How a step decorates an element of the screen.</summary>
public sealed record FteComponentConfig
{
    [JsonProperty("force")] public bool Force { get; init; }
    /// <summary>
    /// A config without this key gets 4 rather than 0.
    /// </summary>
    [JsonProperty("canvas_sorting_order")] public int CanvasSortingOrder { get; init; } = 4;
    [JsonProperty("prefab")] public string TemplateName { get; init; } = "";
    /// <summary>
    /// Reads 0, not 1, when the key is missing; the same goes for YScale.
    /// </summary>
    [JsonProperty("x_scale")] public float XScale { get; init; }
    [JsonProperty("y_scale")] public float YScale { get; init; }
    [JsonProperty("dimmer")] public bool Dimmer { get; init; }
    [JsonProperty("world")] public bool IsWorldSpace { get; init; }
    [JsonProperty("x_offset")] public float XOffset { get; init; }
    [JsonProperty("y_offset")] public float YOffset { get; init; }
    [JsonProperty("bind_child")] public bool BindToChild { get; init; }
}
