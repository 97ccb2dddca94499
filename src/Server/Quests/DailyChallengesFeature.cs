/*
 * Keeps a player's login streaks in his ChallengesByRow state, with one entry for each table row.
 * A day turns from Incomplete to Completed when a request arrives on it, and to Claimed when its
 * reward is taken; a missed day can be bought while the streak still runs. BeforeRequest mails
 * what ended streaks still owe and completes today, and List starts the next streak when none is
 * running. Rewards are collected through TakeReward, which marks the day before anything is
 * granted, so that a day doesn't pay twice.
 */
using System.Globalization;
using static Brask.Client.Model.DailyChallengeDayState;

namespace Brask.Server;

/// <summary>The login streaks. One of them always runs: it starts for a player on the day when he first asks, and after its last day the next one does.</summary>
public sealed class DailyChallengesFeature : ServerFeature
{
    /// <summary>
    /// Only List checks this, and since List is what starts a player's next streak, the other steps
    /// find nothing to do until then.
    /// </summary>
    private const string Unlock = "DailyChallengeEvent";

    public override void MapRoutes(Routes routes)
    {
        routes.Add("/user-daily-challenges", List, storeAnswer: false);
        routes.Add("/user-daily-challenges/claim-all", ClaimAll);
        routes.Add("/user-daily-challenges/claim-expired", ClaimExpired);
    }

    /// <summary>The veteran is on the fourth day and has missed the third.</summary>
    public override void SetUpPlayer(Player player, PlayerPreset preset)
    {
        if (preset != PlayerPreset.Veteran)
            return;
        // Starting three midnights back makes today day 4. Days 1 and 2 are set as claimed, and
        // day 3 stays Incomplete, which on a past day means missed.
        var info = Start(player, player.Call.Tables.DailyChallengeEventInfo.Items[0].Id, daysAgo: 3);
        info.Days[Key(1)] = info.Days[Key(2)] = Claimed;
    }

    /// <summary>A streak that would start later starts today, unless an earlier one still runs.</summary>
    public override void LimitTimes(Player player)
    {
        var challenges = player.State<ChallengesByRow>();
        bool IsAhead(UserDailyChallengeEventInfo info) => info.StartTime > player.Call.NowSeconds;
        // The copy made by ToList is needed because the loop removes entries from the dictionary.
        foreach (var (row, info) in challenges.Where(entry => IsAhead(entry.Value)).ToList())
        {
            // Running also includes streaks that lie ahead, as it only checks the end. So this
            // holds while no streak has begun. Of two that lie ahead, the first is moved to today
            // and is no longer ahead, so the second is removed.
            if (Running(player).All(IsAhead))
                info.StartTime = GetToday(player.Call);
            else
                challenges.Remove(row);
        }
    }

    public override void BeforeRequest(PlayerCall call)
    {
        PayEnded(call.Player);
        CompleteToday(call.Player);
    }

    private static string Key(int day) => day.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Not stored, but derived each time from the row, the start and the end. GetRunning compares
    /// the client's id with the same derivation.
    /// </summary>
    private static string GetId(UserDailyChallengeEventInfo info) => new Season("challenge", info.GId, info.StartTime, GetEnd(info)).Id;

    /// <summary>
    /// The end is exclusive: seven days from a midnight end at the midnight seven days later.
    /// Running takes the time before it and PayEnded the time from it on, so a streak is in just
    /// one of them.
    /// </summary>
    private static long GetEnd(UserDailyChallengeEventInfo info) => info.StartTime + info.Days.Count * SeasonCalendar.SecondsPerDay;

    /// <returns>The last midnight in UTC.</returns>
    private static long GetToday(ServerCall call) => (long)call.NowSeconds / SeasonCalendar.SecondsPerDay * SeasonCalendar.SecondsPerDay;

    private static IEnumerable<UserDailyChallengeEventInfo> Running(Player player) =>
        player.State<ChallengesByRow>().Values.Where(info => player.Call.NowSeconds < GetEnd(info));

    private static UserDailyChallengeEventInfo GetRunning(Player player, string eventId) =>
        Running(player).FirstOrDefault(info => GetId(info) == eventId) ?? throw new Refusal("ID_ERROR_EVENT_OVER");

    /// <summary>
    /// Replaces what the row held from an earlier run, including rewards still due. PayEnded must
    /// therefore have run before, which BeforeRequest sees to.
    /// </summary>
    private static UserDailyChallengeEventInfo Start(Player player, string rowId, int daysAgo = 0)
    {
        var tables = player.Call.Tables;
        return player.State<ChallengesByRow>()[rowId] = new()
        {
            GId = rowId,
            StartTime = GetToday(player.Call) - daysAgo * SeasonCalendar.SecondsPerDay,
            Days = tables.DailyChallengeEventSetup.GetEventSetups(rowId).ToDictionary(day => Key(day.Day), _ => Incomplete),
            Streaks = tables.DailyChallengeEventStreakRewards.Items.Where(streak => streak.Id == rowId).ToDictionary(streak => Key(streak.Streak), _ => Incomplete),
        };
    }

    private static void StartNext(Player player)
    {
        var rows = player.Call.Tables.DailyChallengeEventInfo.Items;
        var last = player.State<ChallengesByRow>().Values.MaxBy(info => info.StartTime);
        // Goes round the rows in table order: after index 2 of three, (2 + 1) % 3 gives 0. For a
        // player without any streak, or whose last row has left the table, FindIndex gives -1 and
        // the first row starts.
        Start(player, rows[(rows.FindIndex(row => row.Id == last?.GId) + 1) % rows.Count].Id);
    }

    private static void CompleteToday(Player player)
    {
        foreach (var info in Running(player))
        {
            // Changes only an Incomplete day, so that a claimed one doesn't become due again.
            // Today's number must be a key of Days, so the table has to number the days from 1
            // without gaps.
            if (Key(info.GetDay(player.Call.Now)) is var today && info.Days[today] == Incomplete)
                info.Days[today] = Completed;
        }
    }

    /// <summary>Whoever had the game open until the end has not opened the last days' window. What they brought comes by post.</summary>
    private static void PayEnded(Player player)
    {
        foreach (var info in player.State<ChallengesByRow>().Values.Where(info => GetEnd(info) <= player.Call.NowSeconds))
        {
            // Taking marks the days as claimed, so the next request finds nothing and sends no
            // second gift. Days that were missed bring nothing.
            if (TakeDueRewards(player, info) is [_, ..] rewards)
                player.SendGift("ID_LTDLOGINSTREAK_" + info.GId.ToUpperInvariant(), "ID_MAIL_FROM_HERALD", "ID_MAIL_STREAK_REST", rewards);
        }
    }

    private static GetDailyChallengesResponse List(PlayerCall call)
    {
        // The hub asks at every sign-in; the days must not run before the player can open their window.
        if (!call.Player.HasFeature(Unlock))
            return new();
        if (!Running(call.Player).Any())
            StartNext(call.Player);
        // BeforeRequest has already done this for older streaks, but one that has just been
        // started still needs its first day completed.
        CompleteToday(call.Player);
        var running = Running(call.Player).ToList();
        return new()
        {
            dailyChallengeEvents = running.ConvertAll(info => new DailyChallengeEvent { Id = GetId(info), GId = info.GId, StartTime = info.StartTime, EndTime = GetEnd(info) }),
            userDailyChallengeEvent = new() { Events = running.ToDictionary(GetId) },
        };
    }

    /// <summary>With nothing due it still succeeds: the screen claims whenever it opens.</summary>
    private static GetDailyChallengesResponse ClaimAll(PlayerCall call, string eventId)
    {
        // GetRunning comes first, so a streak that is over is refused before any day is marked.
        call.Player.Grant(TakeDueRewards(call.Player, GetRunning(call.Player, eventId)));
        return List(call);
    }

    private static GetDailyChallengesResponse ClaimExpired(PlayerCall call, string eventId, int day)
    {
        var info = GetRunning(call.Player, eventId);
        var row = call.Tables.DailyChallengeEventSetup.GetEventSetups(info.GId).Find(setup => setup.Day == day);
        // Only a day before today can be bought, and only if it has a cost and is still
        // Incomplete. An unknown day gives no row and is refused too.
        Refusal.Unless(row is { Cost.Count: > 0 } && day < info.GetDay(call.Now) && info.GetState(day) == Incomplete, "ID_ERROR_DAY_NOT_MISSED");
        // Comes before TakeReward, so that an exception from the payment leaves the day unmarked.
        call.Player.Pay(row.Cost);
        call.Player.Grant(TakeReward(call.Player, info, row));
        return List(call);
    }

    /// <summary>
    /// The days are marked one by one while the list is built. With days 1 to 3 completed and a
    /// streak of 3, the streak's reward joins only with day 3, when the other two are already
    /// claimed.
    /// </summary>
    private static List<GamedataKeyValueStringInteger> TakeDueRewards(Player player, UserDailyChallengeEventInfo info) =>
    [
        .. player.Call.Tables.DailyChallengeEventSetup.GetEventSetups(info.GId).Where(day => info.GetState(day.Day) == Completed)
            .SelectMany(day => TakeReward(player, info, day)),
    ];

    /// <returns>The day's reward, and that of the streak which it completes. A streak is the days after the one before it.</returns>
    private static List<GamedataKeyValueStringInteger> TakeReward(Player player, UserDailyChallengeEventInfo info, DailyChallengeEventSetup day)
    {
        // Must come before the check below, which counts this day among the claimed ones.
        info.Days[Key(day.Day)] = Claimed;
        var streaks = player.Call.Tables.DailyChallengeEventStreakRewards.Items.FindAll(streak => streak.Id == info.GId);
        // With streaks at 3 and 7, day 5 gives before = 3 and own = 7, so days 4 to 7 must all be
        // claimed. Day 3 itself belongs to the first streak, with before = 0. The search relies on
        // the table listing a row's streaks in ascending order. A day after the last streak brings
        // only its own reward.
        int before = streaks.FindLast(streak => streak.Streak < day.Day)?.Streak ?? 0;
        if (streaks.Find(streak => streak.Streak >= day.Day) is not { } own
            || !Enumerable.Range(before + 1, own.Streak - before).All(number => info.GetState(number) == Claimed))
        {
            return day.Rewards;
        }
        // Reached by the day that fills the last gap, whichever it is: a missed day bought later
        // can complete the streak as well.
        info.Streaks[Key(own.Streak)] = Claimed;
        return [.. day.Rewards, .. own.Reward];
    }

    private sealed class ChallengesByRow : Dictionary<string, UserDailyChallengeEventInfo>;
}
