/*
 * Adds the clan's icon, name and member counts to the common ranking members.
 */
using Newtonsoft.Json;

namespace Brask.Client;

/// <summary>A clan on the leaderboard of all clans.</summary>
public sealed class GuildsLeaderboardInfo : LeaderboardInfo
{
    [JsonProperty("guild_icon")] public string GuildIcon { get; set; } = "";

    [JsonProperty("tot_users")] public int TotalMembers { get; set; }

    /// <summary>
    /// The capacity, whereas TotalMembers is the present count.
    /// </summary>
    [JsonProperty("max_users")] public int MaxMembers { get; set; }

    [JsonProperty("guild_name")] public string GuildName { get; set; } = "";
}
