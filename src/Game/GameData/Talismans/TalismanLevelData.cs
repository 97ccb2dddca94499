/*
 * Maps one JSON row with a flat column for each evolution's price, and turns those columns into
 * lookups by evolution number. The values are set while the row is built and only read afterwards;
 * a column that the JSON lacks stays 0.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>Chance and prices of a talisman's level.</summary>
public sealed record TalismanLevelData
{
    [JsonProperty("level")] public int Level { get; init; }
    [JsonProperty("success")] public float SuccessChance { get; init; }
    [JsonProperty("rarity")] public int Rarity { get; init; }
    /// <summary>
    /// GetUpgradeCost picks among these six: evolution 3 gives Evo3, while 0 or 7 gives a cost of
    /// 0. A further evolution needs a property and a case in the switch.
    /// </summary>
    [JsonProperty("evo_1")] public int Evo1 { get; init; }
    [JsonProperty("evo_2")] public int Evo2 { get; init; }
    [JsonProperty("evo_3")] public int Evo3 { get; init; }
    [JsonProperty("evo_4")] public int Evo4 { get; init; }
    [JsonProperty("evo_5")] public int Evo5 { get; init; }
    [JsonProperty("evo_6")] public int Evo6 { get; init; }
    /// <summary>
    /// Read through GetUnequipCost, with the same range of 1 to 6.
    /// </summary>
    [JsonProperty("remove_evo_1")] public int RemoveEvo1 { get; init; }
    [JsonProperty("remove_evo_2")] public int RemoveEvo2 { get; init; }
    [JsonProperty("remove_evo_3")] public int RemoveEvo3 { get; init; }
    [JsonProperty("remove_evo_4")] public int RemoveEvo4 { get; init; }
    [JsonProperty("remove_evo_5")] public int RemoveEvo5 { get; init; }
    [JsonProperty("remove_evo_6")] public int RemoveEvo6 { get; init; }

    /// <returns>What the upgrade from this level costs a talisman of that evolution.</returns>
    public int GetUpgradeCost(int evo) => evo switch
    {
        1 => Evo1,
        2 => Evo2,
        3 => Evo3,
        4 => Evo4,
        5 => Evo5,
        6 => Evo6,
        _ => 0,
    };

    /// <returns>What taking off a talisman of this level and that evolution costs.</returns>
    public int GetUnequipCost(int evo) => evo switch
    {
        1 => RemoveEvo1,
        2 => RemoveEvo2,
        3 => RemoveEvo3,
        4 => RemoveEvo4,
        5 => RemoveEvo5,
        6 => RemoveEvo6,
        _ => 0,
    };
}
