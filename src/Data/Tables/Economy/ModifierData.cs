/*
 * Carries the two kinds of effect a modifier has, on currencies and on properties, with its title
 * and icon.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A buff on earnings and in battle.</summary>
public sealed record ModifierData
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    /// <summary>
    /// An absent key leaves an empty list, so looping over it needs no check.
    /// </summary>
    [JsonProperty("buffcur")] public List<GamedataKeyValueStringInteger> CurrencyBuffs { get; init; } = [];
    [JsonProperty("buff")] public List<GamedataKeyValueStringInteger> PropertyEffects { get; init; } = [];
    [JsonProperty("title")] public string Title { get; init; } = "";
    [JsonProperty("buff_icon")] public string Icon { get; init; } = "";
}
