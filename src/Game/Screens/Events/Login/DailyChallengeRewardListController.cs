/*
 * Builds the grid of day cells for one row and counts its streak. CreateDayConfigs derives each
 * day's state from the event info, the clock and the setup data, updating Streak as it goes. Init
 * makes cells from the result, while RestoreDay repeats the count and changes only the restored
 * cell.
 */
using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The days of one row of a login streak.</summary>
public sealed class DailyChallengeRewardListController : UIComponentBase
{
    [Stored] private SceneObject _GridParent = null!;
    [Stored] private int _MaxCellsPerRow = 7;

    /// <summary>
    /// Ordered by day: index 0 is day DaysPassed + 1, and blank cells stand only at the end.
    /// RestoreDay relies on this.
    /// </summary>
    private readonly List<DailyChallengeRewardCell> cells = [];
    private DailyChallengeCellController.Config config = null!;

    /// <summary>
    /// Each count creates a new object, so whoever holds the earlier one must be given this again.
    /// </summary>
    public StreakHelper Streak { get; private set; } = new();

    /// <param name="onToday">Receives the day that has just been completed.</param>
    public void Init(DailyChallengeCellController.Config config, Action<DailyChallengeRewardCell> onToday)
    {
        this.config = config;
        var days = CreateDayConfigs(config.UserEventInfo);
        // Rounds up to whole lines of the grid: with 7 cells per line, 10 days give (10 + 6) / 7 =
        // 2 lines, so 14 places, of which 4 are blank.
        int places = (days.Count + _MaxCellsPerRow - 1) / _MaxCellsPerRow * _MaxCellsPerRow;
        for (int i = 0; i < places; i++)
        {
            // Stops instead of skipping the place, because a gap would shift the later cells
            // against their days.
            if (UIPrefabsManager.Load<DailyChallengeRewardCell>(Const.DAILY_CHALLENGE_CELL_PREFAB) is not { } cell)
                return;
            cell.Object.SetParent(_GridParent);
            cells.Add(cell);
            if (i >= days.Count)
            {
                cell.SetBlankCell();
                continue;
            }
            cell.Init(days[i]);
            if (days[i].State == DailyChallengeRewardCell.RewardState.Animate)
                onToday(cell);
        }
    }

    /// <returns>Whether the day is one of this row.</returns>
    public bool RestoreDay(int day, UserDailyChallengeEventInfo info)
    {
        // With 7 days passed and 14 as the last day, days 8 to 14 belong here, and day 8 is
        // cells[0].
        if (day <= config.DaysPassed || day > config.NumberOfDays)
            return false;
        // Called for its recount of Streak from the updated info; the configs it returns aren't
        // needed.
        CreateDayConfigs(info);
        cells[day - config.DaysPassed - 1].OnCellRestored();
        return true;
    }

    internal void OpenFirstRestore() => cells.Find(cell => cell.CanBeRestored)?.OnClick();

    /// <summary>Also counts the streak anew.</summary>
    private List<DailyChallengeRewardCell.Config> CreateDayConfigs(UserDailyChallengeEventInfo info)
    {
        Streak = new();
        var setups = Gamedata.DailyChallengeEventSetup.GetEventSetups(info.GId);
        int today = info.GetDay(ServiceLocator.Require<ITimeProvider>().GetUTCDateTime());
        // Today has no state when it lies outside the event's days, and then no missed day can be
        // bought back.
        bool isRunning = info.GetState(today) != null;
        // The list is built at once and in ascending order, so Streak has counted the whole row
        // when this returns.
        return [.. Enumerable.Range(config.DaysPassed + 1, config.Length).Select(CreateConfig)];

        DailyChallengeRewardCell.Config CreateConfig(int day)
        {
            // A day without setup data is logged but still gets a config. Its cost is empty, so it
            // can't be restored.
            var setup = setups.Find(setup => setup.Day == day);
            if (setup == null)
                LogManager.LogError($"Bad index supplied - list count: {setups.Count}, index: {day - 1}");
            List<GamedataKeyValueStringInteger> cost = setup?.Cost ?? [];
            // The state depends on the distance from today: if today is day 5, day 3 passes 2, day
            // 5 passes 0 and day 6 passes -1.
            return new()
            {
                Day = day,
                EventId = config.EventId,
                Date = LocalizeText("ID_DAILY_REWARDS_DAY_FORMAT", day),
                State = Streak.Count(today - day, info.GetState(day), canBeRestored: isRunning && cost.Count > 0),
                Rewards = [.. Consumables.GamedataToConsumables(setup?.Rewards, null, null).OfType<IConsumable>()],
                RestoreCost = cost,
                RestoreCostText = GameCurrency.BuildCostString(cost, 1),
            };
        }
    }
}
