/*
 * Carries the filters of a player search: a nickname, which may be null, a minimum level and guild
 * membership.
 */
using Newtonsoft.Json;

namespace Brask.Client;

public sealed class SearchUserQuery
{
    [JsonProperty("nickname")] public string? NickName { get; set; }
    [JsonProperty("min_level")] public int MinLevel { get; set; }
    [JsonProperty("already_in_guild")] public bool AlreadyInGuild { get; set; }
}
