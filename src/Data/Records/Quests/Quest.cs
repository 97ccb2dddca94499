/*
 * Groups the achievements of one period under a shared expiry time, which SecondEpochConverter
 * translates between JSON and DateTime.
 */
using Brask.Pellam;
using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>Achievements for a day or a week.</summary>
public sealed class Quest
{
    [JsonProperty("type")] public QuestType Type { get; set; }
    [JsonProperty("e_at"), JsonConverter(typeof(SecondEpochConverter))] public DateTime ExpiresAt { get; set; }
    [JsonProperty("items")] public List<Achievement> Achievements { get; set; } = [];
}
