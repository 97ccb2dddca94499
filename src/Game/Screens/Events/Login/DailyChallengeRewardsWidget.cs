/*
 * Fills a widget about a streak of days: its title, the rewards of the whole streak and a progress
 * bar. Init sets the parts that stay as they are and passes the streak on to UpdateStreakHelper,
 * which can be called again by itself when just the streak has changed.
 */
using Brask.Client;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>How much of a row of days is done, and what the whole row gives.</summary>
public sealed class DailyChallengeRewardsWidget : UIComponentBase
{
    public sealed class Config
    {
        public required StreakHelper StreakHelper;
        public required List<IConsumable> StreakRewards;
    }

    [Stored] private Label _StreakTitle = null!;
    [Stored] private ProgressWidgetsController _ProgressBar = null!;
    [Stored] private UIItemRewardListView _RewardsList = null!;
    [Stored] private SceneObject? _CompleteBackground = null;

    public void Init(Config config)
    {
        _StreakTitle.Text = LocalizeText("ID_LOGIN_WIDGET_REWARDS_TEXT");
        _RewardsList.Init(config.StreakRewards, null);
        UpdateStreakHelper(config.StreakHelper);
    }

    public void UpdateStreakHelper(StreakHelper streak)
    {
        _CompleteBackground.SafeSetActive(streak.StreakComplete);
        // Completion is tested before activity, so a finished streak keeps its full bar even if it
        // no longer counts as active.
        if (streak.StreakComplete)
            _ProgressBar.Set(1, LocalizeText("ID_COMPLETE"));
        else if (!streak.StreakActive)
            _ProgressBar.Set(0, LocalizeText("ID_LOGIN_REWARD_WIDGET_PROGRESS_BAR_BROKEN_TEXT"));
        else
        {
            // The cast comes before the division: 3 of 7 days fill about 0.43 of the bar, where
            // whole numbers would give 0.
            _ProgressBar.Set(
                (float)streak.CurrentStreak / streak.StreakLength,
                LocalizeText("ID_LOGIN_REWARD_WIDGET_PROGRESS_BAR_TEXT", streak.CurrentStreak, streak.StreakLength));
        }
    }

    [Handler]
    public void OnInfoButtonClicked() => RewardItemTooltipWidget.OpenBelow(
        Rect, LocalizeText("ID_DAILY_CHALLENGE_TOOLTIP_HEADER"), LocalizeText("ID_DAILY_CHALLENGE_TOOLTIP_TEXT"));
}
