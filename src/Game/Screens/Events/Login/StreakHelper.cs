using Brask.Client.Model;
using static Brask.Sarvik.UI.DailyChallengeRewardCell;

namespace Brask.Sarvik.UI;

/// <summary>Counts the days of a row as they are laid out, from the first on.</summary>
public sealed class StreakHelper
{
    /// <summary>The days up to today; 0 once one was missed.</summary>
    public int CurrentStreak { get; private set; }

    public int StreakLength { get; private set; }

    /// <summary>No day was missed so far.</summary>
    public bool StreakActive { get; private set; } = true;

    /// <summary>No day was missed, and none is still to come.</summary>
    public bool StreakComplete { get; private set; } = true;

    /// <param name="daysAgo">0 for today, negative for days to come.</param>
    /// <param name="state">What the server says of the day; null, when it says nothing, is a missed day.</param>
    public RewardState Count(int daysAgo, string? state, bool canBeRestored)
    {
        StreakLength++;
        if (daysAgo < 0)
        {
            StreakComplete = false;
            return RewardState.Upcoming;
        }
        bool isIncomplete = state is null or DailyChallengeDayState.Incomplete;
        if (daysAgo > 0 && isIncomplete)
        {
            StreakActive = false;
            StreakComplete = false;
            CurrentStreak = 0;
            return canBeRestored ? RewardState.Restore : RewardState.Missed;
        }
        if (StreakActive)
            CurrentStreak++;
        return isIncomplete ? RewardState.Incomplete
            : daysAgo == 0 && state == DailyChallengeDayState.Completed ? RewardState.Animate
            : RewardState.Complete;
    }
}
