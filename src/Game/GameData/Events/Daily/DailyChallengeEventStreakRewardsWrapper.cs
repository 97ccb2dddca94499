/*
 * Closes BaseGameData over DailyChallengeEventStreakRewards and string, adding no members itself.
 */
namespace Brask.Client.Gamedata;

public sealed class DailyChallengeEventStreakRewardsWrapper : BaseGameData<DailyChallengeEventStreakRewards, string>;
