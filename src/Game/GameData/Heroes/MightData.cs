using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A curve of might: one value for each level, quality or evolution.</summary>
public sealed record MightData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("v")] public List<int> Values { get; init; } = [];
}
