using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam.Services;

namespace Brask.Sarvik.UI;

// Which login reward is due, and when the next one is.
public sealed partial class DailyLoginController
{
    public enum MonthStatus
    {
        /// <summary>The player has come past this calendar.</summary>
        Complete = 0,
        Current = 1,

        /// <summary>The one that follows if the player comes often enough this month.</summary>
        Next = 2,
        Locked = 3,
    }

    /// <summary>A calendar. Those that follow have better rewards.</summary>
    public sealed class MonthConfig
    {
        public required DailyLoginCalendarData MonthData;
        public required List<DailyLoginCellController.Config> DayConfigs;
        public MonthStatus Status;
    }

    public sealed class Config
    {
        /// <summary>How many rewards the player has claimed this month.</summary>
        public int Logins;

        /// <summary>How many that can still become.</summary>
        public int MaxLogins;

        /// <summary>The day of the current calendar that was claimed last; −1 for none.</summary>
        public int LastClaimedIndex => Logins - 1;

        /// <summary>The day that can be claimed, or else the one that was claimed last.</summary>
        public int CurrentDayIndex;

        public List<MonthConfig> MonthConfigs = [];

        /// <summary>The index of the player's calendar.</summary>
        public int currentMonth;

        /// <summary>The Unix timestamp at which the next reward can be claimed; 0 while there is one.</summary>
        public double ExpireTimestamp;
    }

    public static Config GetConfig()
    {
        var tables = ServiceLocator.Require<IGamedataProvider>().Gamedata!;
        var user = ServiceLocator.Require<IUserProvider>().User!;
        var now = ServiceLocator.Require<ITimeProvider>().GetUTCDateTime();

        var days = GetDays(tables, user.CurrentDailyRewardCalendar);
        int logins = CountLogins(user, now);
        bool isClaimable = IsClaimable(user, now, logins, days.Count);
        var nextReward = logins < days.Count ? now.Date.AddDays(1) : new DateTime(now.Year, now.Month, 1, 0, 0, 0, DateTimeKind.Utc).AddMonths(1);
        var config = new Config
        {
            Logins = logins,
            MaxLogins = logins + DateTime.DaysInMonth(now.Year, now.Month) - now.Day + (isClaimable ? 1 : 0),
            CurrentDayIndex = isClaimable ? logins : logins - 1,
            ExpireTimestamp = isClaimable ? 0 : UITimeUtility.ConvertToUnixTimestamp(nextReward),
        };

        var calendars = tables.DailyLoginCalendarData.Items;
        int current = calendars.FindIndex(calendar => calendar.Id == user.CurrentDailyRewardCalendar);
        config.currentMonth = Math.Max(0, current);
        foreach (var (index, calendar) in calendars.Index())
        {
            config.MonthConfigs.Add(new()
            {
                MonthData = calendar,
                Status = current < 0 || index < current ? MonthStatus.Complete : (MonthStatus)Math.Min(index - current + 1, (int)MonthStatus.Locked),
                DayConfigs = index == current
                    ? CreateDayConfigs(days, config.CurrentDayIndex, config.LastClaimedIndex)
                    : CreateDayConfigs(GetDays(tables, calendar.Id), -1, -1),
            });
        }
        return config;
    }

    private static List<DailyLoginRewardsData> GetDays(GamedataWrapper tables, string? calendar) =>
        tables.DailyLoginRewards.Items.FindAll(day => day.CalendarId == calendar);

    /// <summary>The record keeps the count of the month before until the server begins the new one.</summary>
    private static int CountLogins(User user, DateTime now) =>
        GetLastClaim(user) is var last && (last.Year, last.Month) == (now.Year, now.Month) ? user.MonthlyLogins : 0;

    private static bool IsClaimable(User user, DateTime now, int logins, int days) => logins < days && GetLastClaim(user).Date != now.Date;

    private static DateTime GetLastClaim(User user) => DateTime.UnixEpoch.AddSeconds(user.LastLoginRewardClaimed);

    private static List<DailyLoginCellController.Config> CreateDayConfigs(List<DailyLoginRewardsData> days, int currentDay, int lastClaimed) =>
    [
        .. days.Select((day, index) => new DailyLoginCellController.Config
        {
            DayIndex = index,
            Special = (index + 1) % DAYS_TO_SPECIAL == 0,
            Reward = Consumables.GamedataToConsumables(day.Rewards, null, null).FirstOrDefault(),
            CurrentDayIndex = currentDay,
            LastClaimedIndex = lastClaimed,
        }),
    ];
}
