using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A curve of might: one value for each level, quality or evolution.</summary>
public sealed record MightData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("v")] public List<int> Values { get; init; } = [];

    /// <summary>Steps beyond the curve take its nearest end.</summary>
    public int GetValue(int index) => Values.Count == 0 ? 0 : Values[Math.Clamp(index, 0, Values.Count - 1)];
}
