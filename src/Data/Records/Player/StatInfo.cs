using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>How many the player has, and how many he may have.</summary>
public sealed class StatInfo
{
    [JsonProperty("count")] public int Count { get; set; }
    [JsonProperty("limit")] public int Limit { get; set; }
}
