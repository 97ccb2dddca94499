/*
 * Flat JSON row in which Level, Rarity and Success stand beside two groups of six costs. Nothing
 * is computed here, and a key absent from the JSON leaves its property at 0.
 */
namespace Brask.Simulation;

/// <summary>What upgrading and removing a talisman costs, by its evolution. Carried for the screens.</summary>
public record SimTalismanLevelData
{
    [JsonProperty("level")] public int Level { get; init; }
    [JsonProperty("success")] public float Success { get; init; }
    [JsonProperty("rarity")] public int Rarity { get; init; }
    /// <summary>
    /// Upgrade costs have one property for each evolution from 1 to 6, so a reader must choose the
    /// property by evolution instead of indexing a list.
    /// </summary>
    [JsonProperty("evo_1")] public int Evo1 { get; init; }
    [JsonProperty("evo_2")] public int Evo2 { get; init; }
    [JsonProperty("evo_3")] public int Evo3 { get; init; }
    [JsonProperty("evo_4")] public int Evo4 { get; init; }
    [JsonProperty("evo_5")] public int Evo5 { get; init; }
    [JsonProperty("evo_6")] public int Evo6 { get; init; }
    /// <summary>
    /// Removal costs follow the same scheme.
    /// </summary>
    [JsonProperty("remove_evo_1")] public int RemoveEvo1 { get; init; }
    [JsonProperty("remove_evo_2")] public int RemoveEvo2 { get; init; }
    [JsonProperty("remove_evo_3")] public int RemoveEvo3 { get; init; }
    [JsonProperty("remove_evo_4")] public int RemoveEvo4 { get; init; }
    [JsonProperty("remove_evo_5")] public int RemoveEvo5 { get; init; }
    [JsonProperty("remove_evo_6")] public int RemoveEvo6 { get; init; }
}
