/*
 * Describes what a district produces at one level; items and rates are separate lists of string
 * keys with fractional values.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record DistrictProductionData
{
    [JsonProperty("id")] public string DistrictId { get; init; } = "";
    [JsonProperty("lvl")] public int Level { get; init; }
    [JsonProperty("luc")] public List<GamedataKeyValueStringFloat> ProductionItems { get; init; } = [];
    [JsonProperty("prate")] public List<GamedataKeyValueStringFloat> ProductionRates { get; init; } = [];
}
