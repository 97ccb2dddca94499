/*
 * Ties rewards to a number of login days, which LoginBonusRewardsDataWrapper compares with a given
 * count.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A bonus for accumulated login days.</summary>
public sealed record LoginBonusRewardsData
{
    [JsonProperty("required_days")] public int RequiredDays { get; init; }
    [JsonProperty("login_bonus")] public List<GamedataKeyValueStringInteger> Rewards { get; init; } = [];
}
