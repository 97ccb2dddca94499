/*
 * Describes what a district has regardless of its level: texts, type, categories, dungeon, look,
 * mercenary slots and base might. What depends on the level is in DistrictProgressionData and
 * DistrictProductionData, whose rows refer to the district by its id.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record DistrictData
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("locid")] public string LocId { get; init; } = "";
    [JsonProperty("locdesc")] public string LocDesc { get; init; } = "";
    [JsonProperty("type")] public int Type { get; init; }
    [JsonProperty("dt")] public List<string> Categories { get; init; } = [];
    [JsonProperty("dgn")] public string Dungeon { get; init; } = "";
    [JsonProperty("pf")] public string TemplateName { get; init; } = "";
    [JsonProperty("icon")] public string Icon { get; init; } = "";
    [JsonProperty("msl")] public int MercenarySlots { get; init; }
    [JsonProperty("might")] public int BaseMight { get; init; }
    [JsonProperty("color")] public string ColorHex { get; init; } = "";
}
