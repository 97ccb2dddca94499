/*
 * Describes the middle level of the help: CategoryId points up to a GameHelpCategory, and entries
 * point here through SectionId.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record GameHelpSection
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("category_id")] public string CategoryId { get; init; } = "";
    [JsonProperty("loc_id")] public string LocName { get; init; } = "";
    [JsonProperty("priority")] public int Order { get; init; }
}
