/*
 * Describes a weapon enchantment by its texts, icon, type and integer modifiers. Type stays plain
 * text, so an unfamiliar one still loads.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record WeaponEnchantmentsData
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("name")] public string Name { get; init; } = "";
    [JsonProperty("desc")] public string Desc { get; init; } = "";
    [JsonProperty("icon")] public string Icon { get; init; } = "";
    [JsonProperty("type")] public string Type { get; init; } = "";
    /// <summary>
    /// A row without modifiers has an empty list.
    /// </summary>
    [JsonProperty("mod")] public List<int> Mods { get; init; } = [];
}
