/*
 * Pairs an item with the modifier it grants and the duration of the effect.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>An item that grants a modifier for a time.</summary>
public sealed record ConsumableModifiersData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    /// <summary>
    /// Names the modifier by id only; its buffs have to be looked up in the modifier table.
    /// </summary>
    [JsonProperty("mid")] public string ModifierId { get; init; } = "";
    [JsonProperty("duration")] public int Duration { get; init; }
    [JsonProperty("icon")] public string Icon { get; init; } = "";
    [JsonProperty("desc_loc")] public string Description { get; init; } = "";
}
