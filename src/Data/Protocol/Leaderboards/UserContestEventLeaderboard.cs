using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client;

/// <summary>The players' ranking in a contest, with the player's own score and rank.</summary>
public sealed class UserContestEventLeaderboard : ICacheable
{
    [JsonProperty("_id")] public string ID { get; set; } = "";

    [JsonProperty("score")] public int Score { get; set; }

    [JsonProperty("rank")] public int Rank { get; set; }

    [JsonProperty("leaderboards")] public List<UserLeaderboardEntry> Leaderboards { get; set; } = [];

    public string CacheKey() => ID;
}
