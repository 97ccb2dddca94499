using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client;

/// <summary>The clans' ranking in a contest, with the score and rank of the player's clan.</summary>
public sealed class GuildContestEventLeaderboard : ICacheable
{
    [JsonProperty("_id")] public string ID { get; set; } = "";

    [JsonProperty("score")] public int Score { get; set; }

    /// <summary>0 or less for a clan that isn't ranked.</summary>
    [JsonProperty("rank")] public int Rank { get; set; }

    [JsonProperty("leaderboards")] public List<GuildLeaderboardEntry> Leaderboards { get; set; } = [];

    public string CacheKey() => ID;
}
