/*
 * Links a login calendar to those it upgrades and downgrades to, each with a count. The daily
 * rewards are in DailyLoginRewardsData.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record DailyLoginCalendarData
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("c_up")] public string CalendarToUpgrade { get; init; } = "";
    [JsonProperty("c_down")] public string CalendarToDowngrade { get; init; } = "";
    [JsonProperty("u_count")] public int UpgradeCount { get; init; }
    [JsonProperty("d_count")] public int DowngradeCount { get; init; }
}
