/*
 * Describes a research stat by type, category and level, under short JSON keys.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

public sealed class ResearchStat
{
    [JsonProperty("type")] public string StatType { get; set; } = "";
    [JsonProperty("cat")] public string Category { get; set; } = "";
    [JsonProperty("lvl")] public int Level { get; set; }
}
