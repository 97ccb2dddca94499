using System.Globalization;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Pellam.UI.News;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The page of a login streak: its picture, the countdown to the next day, and its days in rows.</summary>
public sealed class DailyChallengeEventController : UIComponentBase
{
    private const float COMPLETE_DELAY_SECONDS = 0.5f;

    [Stored] private UIImage? _Image = null;
    [Stored] private Label? _Description = null;
    [Stored] private SceneObject _Parent = null!;
    [Stored] private TimerWidgetController? _TimerWidget = null;
    [Stored] private SceneObject? _NoNextRewardState = null;

    private readonly List<DailyChallengeCellController> rows = [];
    private string eventId = "";
    private UserDailyChallengeEventInfo? info;

    /// <summary>The text id of the event's name.</summary>
    public string EventTextId => info == null ? "" : Const.DAILY_CHALLENGE_HEADER_TEXT + info.GId.ToUpperInvariant();

    private static DailyChallengesEventManager Manager => ServiceLocator.Require<DailyChallengesEventManager>();

    /// <summary>An event that has ended meanwhile is shown as it was.</summary>
    public void Init(string eventId)
    {
        this.eventId = eventId;
        info = Manager.userDailyChallengeEvent?.Events.GetValueOrDefault(eventId) ?? info;
        if (info == null)
            return;
        BuildRows(info);
        if (_Image != null && Gamedata.DailyChallengeEventInfo.FindByPK(info.GId) is { Icon.Length: > 0 } row)
            _Image.asyncSprite = NewsHelper.GetContentURL(row.Icon);
        _Description.SafeSetText(LocalizeText(EventTextId + "_TEXT"));
        ShowNextDay(info);
    }

    /// <summary>Days on which the game was left open have been counted, though they were fetched as days to come.</summary>
    public void ShowCountedDays()
    {
        if (info is not { } fetched || Manager.userDailyChallengeEvent?.Events.GetValueOrDefault(eventId) is not { } current)
            return;
        int today = fetched.GetDay(ServiceLocator.Require<ITimeProvider>().GetUTCDateTime());
        for (int day = 1; day <= today; day++)
            if (fetched.GetState(day) == DailyChallengeDayState.Incomplete && current.GetState(day) == DailyChallengeDayState.Claimed)
                OnDayRestored(day);
    }

    protected override void OnCreate() => Listen<int>(GameEventsConstants.ON_DAY_RESTORED, OnDayRestored);

    /// <summary>The days stand in rows, each of which ends with the day after which the server names a streak.</summary>
    private void BuildRows(UserDailyChallengeEventInfo info)
    {
        UIUtility.ClearChildren(_Parent.Transform);
        rows.Clear();
        DailyChallengeRewardCell? today = null;
        int daysPassed = 0;
        int[] lastDays = info.Streaks.Count > 0
            ? [.. info.Streaks.Keys.Select(day => int.Parse(day, CultureInfo.InvariantCulture)).Order()]
            : [info.Days.Count];
        foreach (int lastDay in lastDays)
        {
            if (UIPrefabsManager.Load<DailyChallengeCellController>(Const.DAILY_CHALLENGE_STREAK_PREFAB) is not { } row)
                continue;
            row.Object.SetParent(_Parent);
            row.Init(new() { UserEventInfo = info, EventId = eventId, DaysPassed = daysPassed, NumberOfDays = lastDay }, cell => today = cell);
            rows.Add(row);
            daysPassed = lastDay;
        }
        if (today != null)
            Run(CelebrateToday(today));
    }

    private static IEnumerator<Wait> CelebrateToday(DailyChallengeRewardCell today)
    {
        yield return Wait.Seconds(COMPLETE_DELAY_SECONDS);
        today.Live()?.PlayCompleteAnimation();
    }

    private void ShowNextDay(UserDailyChallengeEventInfo info)
    {
        var now = ServiceLocator.Require<ITimeProvider>().GetUTCDateTime();
        int today = info.GetDay(now);
        bool isRunning = info.GetState(today) != null;
        _NoNextRewardState.SafeSetActive(!isRunning);
        _TimerWidget.SafeSetActive(isRunning);
        // On the last day only the time is left in which missed days can be bought back.
        string format = LocalizeText(info.GetState(today + 1) != null ? "ID_DAILY_CHALLENGE_NEXT" : "ID_DAILY_CHALLENGE_LAST");
        if (isRunning)
            _TimerWidget?.Init(UITimeUtility.ConvertToUnixTimestamp(now.Date.AddDays(1)), format: format);
    }

    private void OnDayRestored(int day)
    {
        info = Manager.userDailyChallengeEvent?.Events.GetValueOrDefault(eventId) ?? info;
        if (info != null)
            rows.ForEach(row => row.RestoreDay(day, info));
    }
}
