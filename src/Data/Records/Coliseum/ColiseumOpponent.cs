/*
 * One opponent in an arena, with might, heroes and talismans. UserColiseumProgress keeps these in
 * a list, which UserColiseum searches by OpponentId to get OpponentInfo.
 */
using Newtonsoft.Json;

namespace Brask.Client.Model;

public sealed class ColiseumOpponent
{
    [JsonProperty("opponentId")] public string OpponentId { get; set; } = "";
    [JsonProperty("opponentInfo")] public UserInfo? OpponentInfo { get; set; }
    [JsonProperty("might")] public int Might { get; set; }
    [JsonProperty("mercenaries")] public Dictionary<int, UserMercenary> Mercenaries { get; set; } = [];
    [JsonProperty("talismans")] public List<Talisman> Talismans { get; set; } = [];
}
