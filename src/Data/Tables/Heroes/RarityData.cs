/*
 * Describes one rarity step with its sacrifice, sale and disenchant values and item costs;
 * RarityDataWrapper scans Rarity for the highest step.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record RarityData
{
    [JsonProperty("rarity")] public int Rarity { get; init; }
    [JsonProperty("sac_xp_base")] public int SacrificeXpBase { get; init; }
    [JsonProperty("sell_value")] public int SellValue { get; init; }
    [JsonProperty("disench_val")] public int DisenchantValue { get; init; }
    /// <summary>
    /// Each pair is an item name and its amount, read through GetValue.
    /// </summary>
    [JsonProperty("promo_cost")] public List<GamedataKeyValueStringInteger> PromotionCost { get; init; } = [];
    [JsonProperty("req_items")] public List<GamedataKeyValueStringInteger> RequiredItems { get; init; } = [];
}
