using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client;

/// <summary>The payload of the server event "achievementReceived".</summary>
public sealed class AchievementsResponseWrapper
{
    [JsonProperty("items")] public List<Achievement> Achievements { get; set; } = [];
}
