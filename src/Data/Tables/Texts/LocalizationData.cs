using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A text in one language.</summary>
public sealed record LocalizationData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("desc")] public string Text { get; init; } = "";
}
