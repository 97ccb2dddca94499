/*
 * Describes a kind of talisman by its set, its slot and its primary stats, with base and growth
 * numbers kept in lists.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A kind of talisman.</summary>
public sealed record TalismanData
{
    [JsonProperty("id")] public string ID { get; init; } = "";

    /// <summary>The text takes the slot's number.</summary>
    [JsonProperty("name")] public string NameLoc { get; init; } = "";

    [JsonProperty("set_id")] public string SetId { get; init; } = "";
    [JsonProperty("slot_num")] public int SlotNumber { get; init; }
    /// <summary>
    /// A row that leaves this list out yields an empty one rather than null, as do the three lists
    /// below.
    /// </summary>
    [JsonProperty("primary_stats")] public List<string> PrimaryStats { get; init; } = [];
    [JsonProperty("base_value")] public List<int> BaseValue { get; init; } = [];
    [JsonProperty("growth_type")] public List<string> GrowthType { get; init; } = [];
    [JsonProperty("growth_value")] public List<int> GrowthValue { get; init; } = [];
}
