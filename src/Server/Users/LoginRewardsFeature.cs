/*
 * Counts the days a player comes and hands out the rewards for them. CountDay runs at sign-in and
 * before each request, but only the first call of a day has an effect; in a new month it also lets
 * BeginMonth choose the calendar. MonthlyLogins counts claims, not days, and is at once the
 * position in the calendar and the measure for the next one. TotalLogins counts the days and leads
 * to the separate bonuses. LastDayPlayed holds what is needed to undo a change of month when the
 * clock is set back.
 */
namespace Brask.Server;

/// <summary>The monthly calendar of daily rewards, and the bonuses for the total of days played.</summary>
public sealed class LoginRewardsFeature : ServerFeature
{
    private const string FirstCalendar = "default_calendar";

    public override void MapRoutes(Routes routes)
    {
        routes.Add("/user/checkDailyRewards", ClaimDailyReward);
        routes.Add("/user/claimTotalLoginRewards", ClaimTotalBonus);
    }

    /// <summary>The veteran has come on eleven days, and has claimed the first rewards of this month.</summary>
    public override void SetUpPlayer(Player player, PlayerPreset preset)
    {
        var (user, yesterday) = (player.User, player.Call.Now.AddDays(-1));
        user.CurrentDailyRewardCalendar = FirstCalendar;
        if (preset != PlayerPreset.Veteran)
            return;
        (user.TotalLogins, user.TotalLoginsClaimed) = (11, 7);
        // One reward a day is the most that could have been claimed before today: none on the 1st,
        // two on the 3rd, three from the 4th on.
        user.MonthlyLogins = Math.Min(3, player.Call.Now.Day - 1);
        // Dated yesterday, so that today's reward is still open.
        user.LastLoginRewardClaimed = (int)(yesterday - DateTime.UnixEpoch).TotalSeconds;
    }

    public override void LimitTimes(Player player)
    {
        var (last, today) = (player.State<LastDayPlayed>(), DateOnly.FromDateTime(player.Call.Now));
        // Written as a negation because a comparison with null is false: a player without a
        // counted day leaves here too.
        if (!(last.Day > today))
            return;
        // The month that the clock has ended too early goes on.
        if (last.EndedMonth is { } month && IsSameMonth(month.LastDay, today))
            (player.User.CurrentDailyRewardCalendar, player.User.MonthlyLogins) = (month.Calendar, month.Logins);
        // With a later day left in place, CountDay would count nothing until the clock had passed
        // it. Today itself isn't counted again.
        last.Day = today;
    }

    public override void OnSignIn(Player player) => CountDay(player);

    public override void BeforeRequest(PlayerCall call) => CountDay(call.Player);

    /// <summary>
    /// Null when a reward was already claimed today or the calendar has no more rows. MonthlyLogins
    /// serves as an index from zero, so after three claims the fourth row is next.
    /// </summary>
    internal static DailyLoginRewardsData? FindClaimableDay(Player player)
    {
        var (user, call) = (player.User, player.Call);
        if (DateTime.UnixEpoch.AddSeconds(user.LastLoginRewardClaimed).Date == call.Now.Date)
            return null;
        return call.Tables.DailyLoginRewards.Items.Where(day => day.CalendarId == user.CurrentDailyRewardCalendar)
            .OrderBy(day => day.Day).ElementAtOrDefault(user.MonthlyLogins);
    }

    private static void CountDay(Player player)
    {
        var (last, today) = (player.State<LastDayPlayed>(), DateOnly.FromDateTime(player.Call.Now));
        if (last.Day >= today)
            return;
        // On the very first day there is no earlier month to judge, and only the count goes up.
        if (last.Day is { } before && !IsSameMonth(before, today))
        {
            // This must come before BeginMonth, which replaces the calendar and sets the claims to
            // zero.
            last.EndedMonth = new(before, player.User.CurrentDailyRewardCalendar, player.User.MonthlyLogins);
            BeginMonth(player.User, before, player.Call.Tables);
        }
        last.Day = today;
        player.User.TotalLogins++;
    }

    private static bool IsSameMonth(DateOnly first, DateOnly second) => (first.Year, first.Month) == (second.Year, second.Month);

    /// <summary>The claims of the month before decide whether the calendar gets better or worse.</summary>
    /// <param name="lastDay">On which the player came in the month before.</param>
    private static void BeginMonth(User user, DateOnly lastDay, GamedataWrapper tables)
    {
        // Who began on the last days of a month couldn't claim more.
        var created = DateOnly.FromDateTime(DateTime.UnixEpoch.AddSeconds(user.CreatedAt));
        // The day of creation counts as well: for a player made on the 29th of a month with 31
        // days, 31 - 28 leaves 3.
        int days = DateTime.DaysInMonth(lastDay.Year, lastDay.Month) - (IsSameMonth(created, lastDay) ? created.Day - 1 : 0);
        var calendar = tables.DailyLoginCalendarData.FindByPK(user.CurrentDailyRewardCalendar);
        // The first arm that fits wins, so an upgrade goes before a downgrade. With a
        // DowngradeCount of 10 but only 3 possible days, three claims keep the calendar and two
        // lose it. After several months away there is still just one step, judged by the last
        // month played.
        user.CurrentDailyRewardCalendar = calendar switch
        {
            null => FirstCalendar,
            { CalendarToUpgrade: not "" } when user.MonthlyLogins >= calendar.UpgradeCount => calendar.CalendarToUpgrade,
            { CalendarToDowngrade: not "" } when user.MonthlyLogins < Math.Min(calendar.DowngradeCount, days) => calendar.CalendarToDowngrade,
            _ => calendar.Id,
        };
        user.MonthlyLogins = 0;
    }

    /// <summary>Without a reward to claim, the answer has no drops.</summary>
    private static CheckLoginRewardResponse ClaimDailyReward(PlayerCall call)
    {
        if (FindClaimableDay(call.Player) is not { } day)
            return new() { Drops = [] };
        // The day is looked up before this, as the count is its index; raising it first would skip
        // a reward.
        call.Player.User.MonthlyLogins++;
        call.Player.User.LastLoginRewardClaimed = (int)call.NowSeconds;
        return new() { Drops = call.ClientWillAdd(call.Player.Grant(day.Rewards)) };
    }

    private static List<ProductDrop> ClaimTotalBonus(PlayerCall call)
    {
        var user = call.Player.User;
        var bonus = call.Tables.LoginBonusRewards.GetNextClaimableReward(user.TotalLogins, user.TotalLoginsClaimed) ?? throw Refusal.NotAllowed();
        // Each call pays one bonus. Storing its RequiredDays marks it as claimed, so the next call
        // looks beyond it.
        user.TotalLoginsClaimed = bonus.RequiredDays;
        return call.ClientWillAdd(call.Player.Grant(bonus.Rewards));
    }

    private sealed class LastDayPlayed
    {
        public DateOnly? Day { get; set; }
        public EndedMonth? EndedMonth { get; set; }
    }

    /// <summary>
    /// LastDay is the last day the player came in that month, not the month's last date.
    /// </summary>
    private sealed record EndedMonth(DateOnly LastDay, string? Calendar, int Logins);
}
