/*
 * Describes something a contest counts: the event type, a condition on it, the points and a text.
 * QuestEventSetup refers to a hook by id.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>What earns points in a contest.</summary>
public sealed record QuestEventHook
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    /// <summary>
    /// The dollar sign is part of the key.
    /// </summary>
    [JsonProperty("$e_type")] public string Type { get; init; } = "";
    [JsonProperty("$condition")] public string Condition { get; init; } = "";
    [JsonProperty("b_p")] public int Points { get; init; }
    [JsonProperty("loc")] public string LocId { get; init; } = "";
    [JsonProperty("loc_val")] public List<string> LocIdValues { get; init; } = [];
}
