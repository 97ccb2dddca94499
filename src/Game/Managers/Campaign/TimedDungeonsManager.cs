/*
 * Keeps the running and the coming dungeons from the server's last answers and plans what has to
 * happen when their times are reached. Storing the running ones schedules a refresh for after the
 * last of them has ended; storing the coming ones schedules a badge for the start of the first.
 * RefreshActiveDungeons renews both lists, and so both schedules. Dispose has to be called when
 * the manager is dropped, as it owns the two scheduled tasks.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;
using static Brask.Events.GameEventsConstants;

namespace Brask.Sarvik.Managers;

/// <summary>The dungeons that are open for a limited time: those that run now and those to come.</summary>
public sealed class TimedDungeonsManager : IDisposable
{
    // Scheduled tasks wait this much longer, so that the server's clock has certainly passed the time too.
    private const int CLOCK_MARGIN_SECONDS = 3;

    private readonly ScheduledRefresh task;
    private readonly ScheduledRefresh _notificationTask;

    public TimedDungeonsManager()
    {
        // Neither task has a time yet; StoreActive and StoreUpcoming set it with each answer.
        task = new(ON_SHOULD_UPDATE_TIMED_DUNGEONS, RefreshActiveDungeons);
        _notificationTask = new(ON_NEW_TIMED_DUNGEON, SetNotification);
    }

    public List<TimedDungeon> TimedDungeons { get; } = [];

    /// <summary>Earliest first.</summary>
    public List<TimedDungeon> UpcomingTimedDungeons { get; private set; } = [];

    /// <summary>All dungeons of the last answer about the running ones, also those that have ended.</summary>
    public Dictionary<string, TimedDungeon> TimedDungeonsIndex { get; } = [];

    private static TimedDungeonService Service => ServiceLocator.Require<TimedDungeonService>();

    private static double Now => ServiceLocator.Require<ITimeProvider>().GetUTCTime();

    public void GetActiveDungeons(Action<ResponseError?, List<TimedDungeon>?>? callback) =>
        Service.GetActiveDungeons(ManagerRequests.Completion<List<TimedDungeon>>(null, StoreActive, (error, dungeons) =>
        {
            // The caller is served before the listeners of the event. After a failure only the
            // caller hears of it.
            callback?.Invoke(error, dungeons);
            if (error == null)
                GameEventsManager.Instance.BroadcastMessage(ON_TIMED_DUNGEON_UPDATED);
        }));

    public void GetUpcomingDungeons(Action<ResponseError?, List<TimedDungeon>?>? callback) =>
        Service.GetUpcomingDungeons(ManagerRequests.Completion(null, StoreUpcoming, callback));

    /// <summary>Fetches the campaigns, the coming dungeons and the running ones in turn. A failure ends the chain.</summary>
    public void RefreshActiveDungeons() => ServiceLocator.Require<CampaignManager>().GetCampaigns(CampaignManager.GAMEMODE_CAMPAIGN, (error, _) =>
    {
        if (error != null)
            return;
        GetUpcomingDungeons((upcomingError, _) =>
        {
            // Needs no callback, because the broadcast in GetActiveDungeons announces the new
            // list.
            if (upcomingError == null)
                GetActiveDungeons(null);
        });
    });

    public List<TimedDungeon> GetTimedDungeons() => TimedDungeons;

    public List<TimedDungeon> GetUpcomingTimedDungeons() => UpcomingTimedDungeons;

    /// <summary>
    /// Counts ended dungeons too, so it can be larger than the number in TimedDungeons.
    /// </summary>
    public int GetDungeonCount() => TimedDungeonsIndex.Count;

    /// <summary>
    /// Searches by ShortID and only in the last answer about running dungeons, so one known solely
    /// from the upcoming list gives null.
    /// </summary>
    public TimedDungeon? GetDungeonByID(string dungeonID) => TimedDungeonsIndex.GetValueOrDefault(dungeonID);

    public bool IsDungeonActive(string dungeonID) => GetDungeonByID(dungeonID) is { } dungeon && IsDungeonActive(dungeon);

    /// <summary>
    /// Both ends are included: with a start of 100 and an end of 200, the dungeon is active at 100
    /// and at 200. StoreActive is stricter and no longer lists it at 200.
    /// </summary>
    public bool IsDungeonActive(TimedDungeon dungeon) => dungeon.AdjustedStartTime <= Now && Now <= dungeon.AdjustedEndTime;

    public void SetNotification()
    {
        // Clearing first keeps a single badge, however often the task fires.
        NotificationsManager.Instance.RemoveAllNotifications(NotificationType.DAILY_DUNGEON);
        NotificationsManager.Instance.StoreNewNotification(NotificationType.DAILY_DUNGEON, "dailyDungeon", null);
    }

    public void Dispose()
    {
        task.Dispose();
        _notificationTask.Dispose();
    }

    private void StoreActive(List<TimedDungeon> dungeons)
    {
        TimedDungeons.Clear();
        // Only the end is tested, so a dungeon in the answer that has yet to start is listed as
        // well. Use IsDungeonActive to test both times.
        TimedDungeons.AddRange(dungeons.Where(dungeon => Now < dungeon.AdjustedEndTime));
        TimedDungeonsIndex.Clear();
        // The indexer lets a later dungeon with the same ShortID replace an earlier one, where Add
        // would throw.
        foreach (var dungeon in dungeons)
            TimedDungeonsIndex[dungeon.ShortID] = dungeon;
        ScheduleRefresh();
    }

    private void ScheduleRefresh()
    {
        // Waits for the latest end, not the next one: ends of 1000 and 1600 schedule the refresh
        // for 1603. The count is checked because Max throws on an empty list.
        if (TimedDungeons.Count > 0)
            task.ScheduleAt(TimedDungeons.Max(dungeon => dungeon.AdjustedEndTime) + CLOCK_MARGIN_SECONDS);
        else
            task.Cancel();
    }

    private void StoreUpcoming(List<TimedDungeon> dungeons)
    {
        // Sorts the list of the answer in place and then keeps that same list, so nobody else
        // should change it. The order is what makes the first entry below the next to start.
        dungeons.Sort((first, second) => first.AdjustedStartTime.CompareTo(second.AdjustedStartTime));
        UpcomingTimedDungeons = dungeons;
        if (dungeons is [var next, ..])
            _notificationTask.ScheduleAt(next.AdjustedStartTime + CLOCK_MARGIN_SECONDS);
        else
            _notificationTask.Cancel();
    }
}
