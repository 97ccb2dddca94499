/*
 * Describes one match by type, time and result, and keeps the game play version apart from the
 * client version.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

public sealed class Match
{
    [JsonProperty("match_type")] public string MatchType { get; set; } = "";
    public int TimeStamp { get; set; }
    public int Result { get; set; }
    [JsonProperty("game_play_version")] public string GamePlayVersion { get; set; } = "";
    [JsonProperty("client_version")] public string ClientVersion { get; set; } = "";
}
