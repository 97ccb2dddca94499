/*
 * Describes one top-level help group; a GameHelpSection joins it by repeating its Id in
 * CategoryId.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record GameHelpCategory
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("loc_id")] public string LocName { get; init; } = "";
    [JsonProperty("priority")] public int Order { get; init; }
}
