/*
 * Describes what one player level requires and grants: experience, energy, rewards and siege
 * values. PlayerExperienceWrapper finds rows by level.
 */
using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A level of the player.</summary>
public sealed record PlayerExperienceData
{
    [JsonProperty("level")] public int Level { get; init; }
    /// <summary>
    /// Belongs to the level being reached: GetRequiredXpForLevel(5) returns the value in the row of
    /// level 5.
    /// </summary>
    [JsonProperty("exp_req")] public int XpReq { get; init; }
    [JsonProperty("pve_energy")] public int PveEnergy { get; init; }
    [JsonProperty("pvp_energy")] public int PvpEnergy { get; init; }
    [JsonProperty("level_rewards")] public List<GamedataKeyValueStringInteger> LevelUpRewardItems { get; init; } = [];
    [JsonProperty("siege_xp")] public int SiegeXp { get; init; }
    /// <summary>
    /// Wins and losses have separate lists; either is empty when its key is absent.
    /// </summary>
    [JsonProperty("siege_win_reward")] public List<GamedataKeyValueStringInteger> SiegeWinRewardItems { get; init; } = [];
    [JsonProperty("siege_lose_reward")] public List<GamedataKeyValueStringInteger> SiegeLoseRewardItems { get; init; } = [];
    [JsonProperty("defense_rating")] public int DefenseRating { get; init; }
}
