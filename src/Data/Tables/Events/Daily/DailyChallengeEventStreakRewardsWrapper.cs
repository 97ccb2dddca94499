/*
 * Looks up the rewards for a streak.
 */
namespace Brask.Client.Gamedata;

public sealed class DailyChallengeEventStreakRewardsWrapper : BaseGameData<DailyChallengeEventStreakRewards, string>
{
    /// <summary>
    /// The length must match exactly, with no fallback to a shorter streak; otherwise the list is
    /// empty.
    /// </summary>
    public List<GamedataKeyValueStringInteger> GetRewardsForStreak(string? streakId, int streak) =>
        string.IsNullOrEmpty(streakId)
            ? []
            : Items.Find(rewards => rewards.Id == streakId && rewards.Streak == streak)?.Reward ?? [];
}
