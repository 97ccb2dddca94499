/*
 * Brings the top clans' rows, an empty list when the answer has none.
 */
using Newtonsoft.Json;

namespace Brask.Client;

public sealed class GuildsLeaderboardResponse : Response
{
    [JsonProperty("leaderboard")] public List<GuildsLeaderboardInfo> TopGuildsLeaderboardList { get; set; } = [];
}
