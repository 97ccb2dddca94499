/*
 * Combines a row's title, its grid of days and the reward for its streak. Init lets the list
 * controller build the days and count the streak, then passes that count to the rewards widget.
 * RestoreDay takes the same path for a single day.
 */
using Brask.Client;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A row of days of a login streak, with the reward for all of them together.</summary>
public sealed class DailyChallengeCellController : ScrollViewCell
{
    public sealed class Config
    {
        public required UserDailyChallengeEventInfo UserEventInfo;
        public required string EventId;

        /// <summary>The days before this row.</summary>
        public int DaysPassed;

        /// <summary>The number of its last day.</summary>
        public int NumberOfDays;

        /// <summary>
        /// A row that follows 7 days and ends with day 14 has length 7 and covers days 8 to 14.
        /// </summary>
        public int Length => NumberOfDays - DaysPassed;
    }

    [Stored] private Label _TitleText = null!;
    [Stored] private DailyChallengeRewardListController _ListController = null!;
    [Stored] private DailyChallengeRewardsWidget _RewardsWidget = null!;

    /// <param name="onToday">Receives the day that has just been completed.</param>
    public void Init(Config config, Action<DailyChallengeRewardCell> onToday)
    {
        var info = config.UserEventInfo;
        bool hasStreak = info.Streaks.Count > 0;
        _TitleText.Text = hasStreak ? LocalizeText("ID_STREAK_CELL_TITLE_TEXT", config.Length) : LocalizeText("ID_NO_STREAK_CELL_TITLE_TEXT");
        // Must come before the rewards widget is set up, since this call counts the streak which
        // the widget receives.
        _ListController.Init(config, onToday);
        _RewardsWidget.Object.Active = hasStreak;
        if (hasStreak)
        {
            // The rewards are looked up by the last day's number within the event, such as 14,
            // while the title names the row's length, such as 7.
            _RewardsWidget.Init(new()
            {
                StreakHelper = _ListController.Streak,
                StreakRewards =
                [
                    .. Consumables.GamedataToConsumables(
                        Gamedata.DailyChallengeEventStreakRewards.GetRewardsForStreak(info.GId, config.NumberOfDays), null, null).OfType<IConsumable>(),
                ],
            });
        }
    }

    public void RestoreDay(int day, UserDailyChallengeEventInfo info)
    {
        // The list replaces its Streak object when it recounts, so the widget needs the new one.
        // Days of other rows return false and change nothing here.
        if (_ListController.RestoreDay(day, info))
            _RewardsWidget.UpdateStreakHelper(_ListController.Streak);
    }
}
