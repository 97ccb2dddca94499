/*
 * Holds the rewards of one day. Id belongs to the row, while CalendarId tells which calendar the
 * day is part of.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A day of a login calendar.</summary>
public sealed record DailyLoginRewardsData
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("cId")] public string CalendarId { get; init; } = "";
    [JsonProperty("day")] public int Day { get; init; }
    [JsonProperty("daily_reward")] public List<GamedataKeyValueStringInteger> Rewards { get; init; } = [];
}
