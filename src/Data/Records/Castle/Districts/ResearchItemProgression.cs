/*
 * Tracks the item research of one district: a time, the current item, null when missing, and a
 * list of items.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

public sealed class ResearchItemProgression
{
    [JsonProperty("resdis")] public string DistrictGid { get; set; } = "";
    [JsonProperty("time")] public int ResearchAt { get; set; }
    [JsonProperty("cur")] public ResearchItem? CurrentResearchItem { get; set; }
    [JsonProperty("prog")] public List<ResearchItem> TypeProgressions { get; set; } = [];
}
