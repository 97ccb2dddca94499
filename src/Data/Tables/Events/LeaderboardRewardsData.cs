using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>The rewards of a band of ranks. Those of one event share its id.</summary>
public sealed record LeaderboardRewardsData
{
    public const string RANK_TYPE_NUMBER = "NUMBER";
    public const string RANK_TYPE_PERCENTILE = "PERCENTILE";

    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("event_id")] public string EventID { get; init; } = "";

    /// <summary><see cref="RANK_TYPE_NUMBER"/> or <see cref="RANK_TYPE_PERCENTILE"/>.</summary>
    [JsonProperty("rank_type")] public string RankType { get; init; } = "";

    [JsonProperty("min_v")] public int MinValue { get; init; }
    [JsonProperty("max_v")] public int MaxValue { get; init; }
    [JsonProperty("r_items")] public List<GamedataKeyValueStringInteger> RewardItems { get; init; } = [];
    [JsonProperty("r_talismans")] public List<string> RewardTalismans { get; init; } = [];
    [JsonProperty("product")] public string ProductID { get; init; } = "";
}
