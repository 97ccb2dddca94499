/*
 * Lists the hero traits that a coliseum favours, one list per kind of trait, with a single
 * multiplier for them.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>Which heroes earn more points in a coliseum.</summary>
public sealed record ColiseumBonus
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("aff_r")] public List<string> AffinityBonus { get; init; } = [];
    [JsonProperty("evo_r")] public List<string> EvoBonus { get; init; } = [];
    [JsonProperty("rar_r")] public List<string> RarityBonus { get; init; } = [];
    [JsonProperty("race_r")] public List<string> RaceBonus { get; init; } = [];
    [JsonProperty("class_r")] public List<string> ClassBonus { get; init; } = [];
    /// <summary>
    /// A factor, where 1 means no bonus. For 1.2 the float arithmetic lands slightly beside 20,
    /// which BonusPercent rounds away.
    /// </summary>
    [JsonProperty("bonus_mult")] public float BonusMultiplier { get; init; }

    /// <summary>What the multiplier adds: 20 for 1.2.</summary>
    [JsonIgnore] public float BonusPercent => MathF.Round((BonusMultiplier - 1) * 100, 1);
}
