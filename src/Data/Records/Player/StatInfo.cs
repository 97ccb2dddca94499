using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A current amount and its limit.</summary>
public sealed class StatInfo
{
    [JsonProperty("count")] public int Count { get; set; }
    [JsonProperty("limit")] public int Limit { get; set; }
}
