using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record DailyChallengeEventInfo
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("type")] public string Type { get; init; } = "";

    /// <summary>A full address, or a path below the content network's host.</summary>
    [JsonProperty("icon")] public string Icon { get; init; } = "";
}
