/*
 * Describes a district slot: the types it accepts, the achievements, sieges and level it asks for,
 * and the cost and time of clearing it. Lists absent from the JSON stay empty rather than null.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record DistrictSlotData
{
    [JsonProperty("id")] public int Id { get; init; }
    [JsonProperty("a_t")] public List<int> AcceptedTypes { get; init; } = [];
    [JsonProperty("a_req")] public List<string> AchievementsRequired { get; init; } = [];
    [JsonProperty("s_r")] public List<int> SiegeRequirements { get; init; } = [];
    [JsonProperty("u_el")] public string UnlockLevelId { get; init; } = "";
    [JsonProperty("cost")] public List<GamedataKeyValueStringInteger> ClearCost { get; init; } = [];
    [JsonProperty("tr")] public int ClearTime { get; init; }
}
