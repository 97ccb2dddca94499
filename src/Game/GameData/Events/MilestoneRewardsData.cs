using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A milestone of a contest or coliseum. Those of one event share its id.</summary>
public sealed record MilestoneRewardsData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("event_id")] public string EventID { get; init; } = "";
    [JsonProperty("m_points")] public int MilestonePoints { get; init; }
    [JsonProperty("r_items")] public List<GamedataKeyValueStringInteger> RewardItems { get; init; } = [];
    [JsonProperty("r_talismans")] public List<string> RewardTalismans { get; init; } = [];
    [JsonProperty("product")] public string ProductID { get; init; } = "";
}
