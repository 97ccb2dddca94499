/*
 * Describes one player found by a search. Trophies is text, so parse it before comparing numbers;
 * League is 1 when the answer omits it.
 */
using Newtonsoft.Json;

namespace Brask.Client;

public sealed class SearchedUser
{
    [JsonProperty("nickname")] public string Nickname { get; set; } = "";
    [JsonProperty("trophies")] public string Trophies { get; set; } = "";
    [JsonProperty("guild")] public string Guild { get; set; } = "";
    [JsonProperty("level")] public int Level { get; set; }
    [JsonProperty("icon")] public string Icon { get; set; } = "";
    [JsonProperty("league")] public int League { get; set; } = 1;
}
