/*
 * Holds the size, template name and subheader read from JSON; absent keys leave 0 and empty texts.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>Lets a product's tile stand out.</summary>
public sealed class SpecialConfig
{
    [JsonProperty("size")] public int Size { get; set; }
    [JsonProperty("pf")] public string TemplateName { get; set; } = "";
    [JsonProperty("subheader")] public string SubHeader { get; set; } = "";
}
