using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A day of a daily challenge event. The days of an event share its id.</summary>
public sealed record DailyChallengeEventSetup
{
    [JsonProperty("Id")] public string Id { get; init; } = "";
    [JsonProperty("Day")] public int Day { get; init; }
    [JsonProperty("reward")] public List<GamedataKeyValueStringInteger> Rewards { get; init; } = [];
    [JsonProperty("Icon")] public string Icon { get; init; } = "";
    [JsonProperty("Cost")] public List<GamedataKeyValueStringInteger> Cost { get; init; } = [];
}
