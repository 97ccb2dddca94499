/*
 * Describes one level of a district: the cost, time, experience and prerequisites of the upgrade,
 * the features and prop effects that come with it, and the default defenders and dungeon for
 * combat. District id and level together identify a row.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record DistrictProgressionData
{
    [JsonProperty("id")] public string DistrictId { get; init; } = "";
    [JsonProperty("level")] public int Level { get; init; }
    [JsonProperty("luc")] public List<GamedataKeyValueStringInteger> UpgradeCost { get; init; } = [];
    [JsonProperty("tr")] public int UpgradeTime { get; init; }
    [JsonProperty("xpa")] public int UpgradeXp { get; init; }
    /// <summary>
    /// Entries such as "slots_3", a form that DistrictProgressionUnlock splits into feature and
    /// number.
    /// </summary>
    [JsonProperty("feature")] public List<string> UnlockFeatures { get; init; } = [];
    [JsonProperty("prq")] public List<string> UpgradePrerequisites { get; init; } = [];
    [JsonProperty("peg")] public List<string> PropEffectID { get; init; } = [];
    [JsonProperty("bloc")] public string PropEffectLocId { get; init; } = "";
    [JsonProperty("defmin")] public List<string> DefaultMinions { get; init; } = [];
    [JsonProperty("defboss")] public string DefaultBoss { get; init; } = "";
    [JsonProperty("dng")] public string CombatDungeon { get; init; } = "";
}
