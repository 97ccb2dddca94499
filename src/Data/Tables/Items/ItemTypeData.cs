/*
 * Describes one item type by its id, description and icon, all stored as text.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record ItemTypeData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("desc")] public string Description { get; init; } = "";
    [JsonProperty("icon")] public string Icon { get; init; } = "";
}
