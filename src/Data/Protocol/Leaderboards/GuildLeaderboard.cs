/*
 * Adds donations, a score and the clan status to the common ranking members of a player.
 */
using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client;

/// <summary>A member on his clan's own leaderboard.</summary>
public sealed class GuildLeaderboard : LeaderboardInfo
{
    [JsonProperty("status")] public int _guildStatus { get; set; }

    [JsonProperty("donations")] public int Donations { get; set; }

    [JsonProperty("score")] public int Score { get; set; }

    public int WeeklyDonations { get; set; }

    /// <summary>
    /// The cast checks nothing: a number that the enum doesn't define passes through without an
    /// exception, so a switch over it needs a default case.
    /// </summary>
    [JsonIgnore] public GuildUserStatus GuildStatus => (GuildUserStatus)_guildStatus;
}
