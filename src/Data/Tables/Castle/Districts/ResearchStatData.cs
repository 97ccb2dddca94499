/*
 * Describes one level of a stat's research in a district: its modifier, price and time. It takes
 * district, stat and level together to pick a row.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record ResearchStatData
{
    [JsonProperty("resdis")] public string DistrictId { get; init; } = "";
    [JsonProperty("level")] public int Level { get; init; }
    [JsonProperty("hstat")] public string StatType { get; init; } = "";
    [JsonProperty("smod")] public int StatModifier { get; init; }
    [JsonProperty("rescost")] public List<GamedataKeyValueStringInteger> Cost { get; init; } = [];
    [JsonProperty("tr")] public int ResearchTime { get; init; }
}
