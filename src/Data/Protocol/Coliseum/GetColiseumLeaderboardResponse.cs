/*
 * Brings the rows of a coliseum's leaderboard, the player's percentile and, apart from the rows,
 * the player's own entry, which may be null.
 */
using Newtonsoft.Json;

namespace Brask.Client.Service;

public sealed class GetColiseumLeaderboardResponse
{
    [JsonProperty("percentile")] public int Percentile { get; set; }
    [JsonProperty("lbEntries")] public List<UserLeaderboardEntry> Entries { get; set; } = [];
    [JsonProperty("userLb")] public UserLeaderboardEntry? UserEntry { get; set; }
}
