/*
 * Describes one clan's row in the ranking that GuildContestEventLeaderboard holds.
 */
using Newtonsoft.Json;

namespace Brask.Client;

public sealed class GuildLeaderboardEntry
{
    [JsonProperty("id")] public string GuildId { get; set; } = "";

    public int Rank { get; set; }

    public int Score { get; set; }

    public string GuildIcon { get; set; } = "";

    public string GuildName { get; set; } = "";

    /// <summary>
    /// A text here, while GuildsLeaderboardInfo has its maximum as a number, so parse it before
    /// calculating.
    /// </summary>
    public string MaxUsers { get; set; } = "";

    public int Level { get; set; }
}
