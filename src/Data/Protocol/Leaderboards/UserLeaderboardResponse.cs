/*
 * Brings the top players and, apart from them, the player's own row, null when absent.
 */
using Newtonsoft.Json;

namespace Brask.Client;

public sealed class UserLeaderboardResponse
{
    [JsonProperty("user")] public UserLeaderboardInfo? User { get; set; }
    [JsonProperty("top")] public List<UserLeaderboardInfo> TopLeaderboardList { get; set; } = [];
}
