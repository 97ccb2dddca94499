/*
 * Holds a ribbon's text and color, read from JSON.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A ribbon on a product's tile.</summary>
public sealed class TagConfig
{
    [JsonProperty("color")] public string Color { get; set; } = "";
    [JsonProperty("text")] public string Text { get; set; } = "";

    /// <summary>
    /// A tag without a color key keeps the empty default and so gets red.
    /// </summary>
    public string GetColor() => Color != "" ? Color : "red";
}
