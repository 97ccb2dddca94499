/*
 * Adds a player's clan and Facebook id to the common ranking members; each is an empty text when
 * the answer lacks it.
 */
using Newtonsoft.Json;

namespace Brask.Client;

public sealed class UserLeaderboardInfo : LeaderboardInfo
{
    [JsonProperty("guild_id")] public string GuildId { get; set; } = "";
    [JsonProperty("guild_name")] public string GuildName { get; set; } = "";
    [JsonProperty("guild_icon")] public string GuildIcon { get; set; } = "";
    [JsonProperty("fb_id")] public string FacebookId { get; set; } = "";
}
