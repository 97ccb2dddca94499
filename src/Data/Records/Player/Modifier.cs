/*
 * Maps the members of IModifier to JSON keys, so that concrete bonuses inherit them and add just
 * their own data. An absent condition list stays empty.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

public abstract class Modifier : IModifier
{
    [JsonProperty("id")] public string ID { get; set; } = "";
    [JsonProperty("title")] public string Title { get; set; } = "";
    [JsonProperty("desc")] public string Description { get; set; } = "";
    [JsonProperty("buff_icon")] public string Icon { get; set; } = "";
    /// <summary>
    /// Unlike its neighbours' keys, this one is in camel case.
    /// </summary>
    [JsonProperty("endTime")] public double EndTime { get; set; }
    [JsonProperty("conditions")] public List<ModifierCondition> Condition { get; set; } = [];
}
