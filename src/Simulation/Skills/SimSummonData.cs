/*
 * Describes one summon as read from JSON: which hero and affinity appear, its AI type, and lists
 * of evolution, level and rarity modifiers that stay empty when the JSON leaves them out.
 */
namespace Brask.Simulation;

public sealed record SimSummonData
{
    [JsonProperty("id")] public string ID { get; init; } = "";

    /// <summary>The summoned hero, completed by "_" and an affinity.</summary>
    [JsonProperty("merc_id")] public string MercID { get; init; } = "";

    [JsonProperty("merc_affinity")] public string Affinity { get; init; } = "";

    /// <summary>"elite", "lure" or anything else.</summary>
    [JsonProperty("ai_type")] public string AIType { get; init; } = "";

    [JsonProperty("evo_mod")] public List<int> EvoMod { get; init; } = [];
    [JsonProperty("level_mod")] public List<int> LevelMod { get; init; } = [];
    [JsonProperty("rarity_mod")] public List<int> Rarity { get; init; } = [];
}
