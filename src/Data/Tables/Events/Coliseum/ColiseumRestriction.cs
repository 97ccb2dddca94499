/*
 * Lists the hero traits that a coliseum admits, under the same trait keys that ColiseumBonus uses.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>Which heroes may enter a coliseum.</summary>
public sealed record ColiseumRestriction
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    /// <summary>
    /// Empty when the key is absent, so a missing list and an empty one look the same.
    /// </summary>
    [JsonProperty("aff_r")] public List<string> AllowedAffinities { get; init; } = [];
    [JsonProperty("evo_r")] public List<string> AllowedEvos { get; init; } = [];
    [JsonProperty("rar_r")] public List<string> AllowedRarities { get; init; } = [];
    [JsonProperty("race_r")] public List<string> AllowedRaces { get; init; } = [];
    [JsonProperty("class_r")] public List<string> AllowedClasses { get; init; } = [];
}
