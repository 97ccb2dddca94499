/*
 * Pairs a layout's name with the list of icons for it.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

public sealed class IconLayoutConfig
{
    [JsonProperty("layout")] public string Layout { get; set; } = "";
    [JsonProperty("configs")] public List<IconConfig> Icons { get; set; } = [];
}
