/*
 * Holds one weekly board; GuildLeaderboardResponse takes those of type "w_don" for donations.
 */
using Newtonsoft.Json;

namespace Brask.Client;

public sealed class WeeklyLeaderboard : Response
{
    [JsonProperty("l_type")] public string Type { get; set; } = "";
    [JsonProperty("items")] public List<WeeklyLeaderboardItem> Items { get; set; } = [];
}
