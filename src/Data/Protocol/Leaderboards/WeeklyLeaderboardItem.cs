/*
 * Holds one score, which GuildLeaderboardResponse indexes by RefId on donation boards.
 */
using Newtonsoft.Json;

namespace Brask.Client;

public sealed class WeeklyLeaderboardItem : Response
{
    [JsonProperty("ref_id")] public string RefId { get; set; } = "";
    [JsonProperty("score")] public int Score { get; set; }
}
