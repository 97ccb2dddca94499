using System.Globalization;
using Engine;
using static Brask.Sarvik.UI.DailyLoginController;

namespace Brask.Sarvik.UI;

/// <summary>How many logins of the month lead to the next calendar, and how many keep the one that is shown.</summary>
public sealed class LoginTierProgressController : UIComponentBase
{
    [Stored] private Label? _TierText = null;
    [Stored] private SceneObject? _OngoingProgressObject = null;
    [Stored] private ProgressWidgetsController? _OngoingProgressController = null;
    [Stored] private Label? _NextTierText = null;
    [Stored] private SceneObject? _CompletedProgressObject = null;
    [Stored] private ProgressWidgetsController? _CompletedProgressController = null;
    [Stored] private Label? _MaxTierText = null;
    [Stored] private SceneObject? _LockedObject = null;
    [Stored] private Label? _MaintainTierText = null;
    [Stored] private Label? _TierRequiredText = null;

    /// <summary>A picture for each calendar; the last one serves for all that follow.</summary>
    [Stored] private List<Sprite> _Crests = [];
    [Stored] private Image? _Crest = null;

    /// <param name="index">The calendar's position among all of them.</param>
    /// <param name="logins">Of this month.</param>
    /// <param name="maxLogins">What they can still become before it ends.</param>
    public void Init(MonthConfig month, int index, int logins, int maxLogins)
    {
        var calendar = month.MonthData;
        bool isBest = calendar.CalendarToUpgrade == "";
        // The calendar from which the player comes to the one that the panel is about.
        var source = month.Status == MonthStatus.Next ? Gamedata.DailyLoginCalendarData.FindByPK(calendar.CalendarToDowngrade) : calendar;
        bool isLocked = month.Status == MonthStatus.Locked || source == null;
        int needed = source?.UpgradeCount ?? 0;
        bool isCompleted = !isLocked && month.Status switch
        {
            MonthStatus.Current => logins >= needed,
            MonthStatus.Next => logins > needed,
            _ => true,
        };

        if (month.Status >= MonthStatus.Next || isBest)
            ShowTier(index + 1, calendar.Id);
        else
            ShowTier(index + 2, calendar.CalendarToUpgrade);
        ShowProgress(logins, needed, isLocked, isCompleted);
        if (isLocked)
            _TierRequiredText.SafeSetText(LocalizeText("ID_DAILY_LOGIN_TIER_REQUIRED_TEXT", GetCalendarName(calendar.CalendarToDowngrade)));
        string note = month.Status == MonthStatus.Current && maxLogins < (isBest ? calendar.DowngradeCount : needed)
            ? LocalizeText("ID_DAILY_LOGIN_TOO_LATE")
            : GetMaintainText(month, logins, isCompleted && !isBest);
        _MaintainTierText.SafeSetText(note);
        _MaintainTierText.SafeSetActive(note != "");
    }

    /// <param name="isEarned">Whoever has earned the next calendar doesn't need to keep this one.</param>
    private string GetMaintainText(MonthConfig month, int logins, bool isEarned)
    {
        var calendar = month.MonthData;
        bool isCurrent = month.Status == MonthStatus.Current;
        if (month.Status == MonthStatus.Complete || (isCurrent && (isEarned || calendar.DowngradeCount == 0 || calendar.Id == Const.DEFAULT_LOGIN_CALENDAR_ID)))
            return "";
        int counted = isCurrent ? Math.Min(logins, calendar.DowngradeCount) : 0;
        return LocalizeText("ID_DAILY_LOGIN_MAINTAIN_TIER", counted, calendar.DowngradeCount, GetCalendarName(calendar.Id));
    }

    private void ShowTier(int tier, string calendarId)
    {
        string number = tier.ToString(CultureInfo.InvariantCulture);
        _TierText.SafeSetText(LocalizeText("ID_DAILY_LOGIN_TIER_PROGRESS_HEADER", GetCalendarName(calendarId)));
        _NextTierText.SafeSetText(number);
        _MaxTierText.SafeSetText(number);
        _Crest?.Sprite = _Crests[Math.Min(tier, _Crests.Count) - 1];
    }

    /// <summary>Shows a bar that fills, a full one or a lock.</summary>
    private void ShowProgress(int logins, int needed, bool isLocked, bool isCompleted)
    {
        _OngoingProgressObject.SafeSetActive(!isLocked && !isCompleted);
        _OngoingProgressController?.Set((float)logins / Math.Max(1, needed), LocalizeText("ID_DAILY_LOGIN_PROGRESS_COUNTER", logins, needed));
        _CompletedProgressObject.SafeSetActive(isCompleted);
        _CompletedProgressController?.Set(1, LocalizeText("ID_GLOBAL_COMPLETED"));
        _LockedObject.SafeSetActive(isLocked);
        _TierRequiredText.SafeSetActive(isLocked);
    }
}
