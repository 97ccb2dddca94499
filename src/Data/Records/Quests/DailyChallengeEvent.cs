using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>An event that rewards coming back day by day. Its times are Unix timestamps in seconds.</summary>
public sealed class DailyChallengeEvent
{
    [JsonProperty("_id")] public string Id { get; set; } = "";

    /// <summary>Its row in the game data.</summary>
    public string GId { get; set; } = "";

    public long StartTime { get; set; }
    public long EndTime { get; set; }
}
