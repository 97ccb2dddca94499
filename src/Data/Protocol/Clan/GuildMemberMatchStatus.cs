/*
 * Tells whether a clan member is in a match: a status above 0 means yes, so a missing one means
 * no.
 */
using Newtonsoft.Json;

namespace Brask.Client.Service;

public sealed class GuildMemberMatchStatus
{
    [JsonProperty("nickname")] public string MemberNickname { get; set; } = "";

    [JsonProperty("status")] public int _status { get; set; }

    [JsonIgnore] public bool InMatch => _status > 0;
}
