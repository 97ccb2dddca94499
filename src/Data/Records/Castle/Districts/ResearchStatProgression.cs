/*
 * Mirrors ResearchItemProgression for stats: the district's id, a time, the current stat, null
 * when missing, and a list.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

public sealed class ResearchStatProgression
{
    [JsonProperty("resdis")] public string DistrictGid { get; set; } = "";
    [JsonProperty("time")] public int ResearchAt { get; set; }
    [JsonProperty("cur")] public ResearchStat? CurrentResearchStat { get; set; }
    [JsonProperty("prog")] public List<ResearchStat> ResearchStats { get; set; } = [];
}
