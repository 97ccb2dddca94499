/*
 * Carries achievements and quests in one JSON object; either list stays null when its key is
 * absent.
 */
using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client;

public sealed class AchievementsQuestsResponse
{
    [JsonProperty("achievements")] public List<Achievement>? Achievements { get; set; }
    [JsonProperty("quests")] public List<Quest>? Quests { get; set; }
}
