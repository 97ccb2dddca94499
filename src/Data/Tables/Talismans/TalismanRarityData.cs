/*
 * Groups the numbers that depend on a talisman's rarity. Numbers missing from the JSON read 0, and
 * missing Levels give an empty list.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record TalismanRarityData
{
    [JsonProperty("rarity")] public int Rarity { get; init; }
    [JsonProperty("primary")] public int PrimaryStatAmount { get; init; }
    [JsonProperty("max_bonus")] public int MaxBonus { get; init; }
    [JsonProperty("initial_bonus")] public int InitialBonus { get; init; }
    [JsonProperty("levels")] public List<int> Levels { get; init; } = [];
}
