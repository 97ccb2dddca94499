/*
 * Ties a streak length to its rewards. Id and Streak together pick a row, because lengths can
 * share an Id.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record DailyChallengeEventStreakRewards
{
    [JsonProperty("Id")] public string Id { get; init; } = "";
    [JsonProperty("Streak")] public int Streak { get; init; }
    [JsonProperty("Reward")] public List<GamedataKeyValueStringInteger> Reward { get; init; } = [];
    [JsonProperty("Icon")] public string Icon { get; init; } = "";
}
