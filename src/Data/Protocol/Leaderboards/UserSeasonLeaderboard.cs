/*
 * Pairs the current season's board with the previous one; either is null when absent.
 */
using Newtonsoft.Json;

namespace Brask.Client;

public sealed class UserSeasonLeaderboard : Response
{
    [JsonProperty("current")] public UserLeaderboardResponse? Current { get; set; }
    [JsonProperty("previous")] public UserLeaderboardResponse? Previous { get; set; }
}
