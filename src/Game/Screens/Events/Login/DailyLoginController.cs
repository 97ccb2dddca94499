/*
 * Shows the login calendars as tabbed pages and claims the reward that is due. StartInit has to
 * run first: it keeps the callback, gets the state from GetConfig and has Init create the pages. A
 * claim or a new day passes a fresh Config to Init, which refills the same pages and turns to
 * another if the player's calendar has changed. RefreshMonthSelectionButtons then sets what
 * depends on the visible page. That page is _currentTab, while config.currentMonth is the player's
 * own calendar; the two differ while the player browses.
 */
using Brask.Client;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The calendars of login rewards, a page for each. On each UTC day the player can claim one reward of the current calendar.</summary>
public sealed partial class DailyLoginController : UIComponentBase, ITabViewDelegate, ITabViewListener
{
    /// <summary>
    /// Counted from day 1: days 6, 12 and 18 are special, which are the indices 5, 11 and 17.
    /// </summary>
    private const int DAYS_TO_SPECIAL = 6;

    [Stored] private ScrollTabView _TabView = null!;
    [Stored] private PagePips? _PipsContainer = null;
    [Stored] private LoginTierProgressController _TierProgressController = null!;
    [Stored] private TimerWidgetController _Timer = null!;
    [Stored] private ButtonBaseController _ClaimButton = null!;
    [Stored] private SceneObject? _ClaimGlow = null;
    [Stored] private SceneObject? _PreviousCalendarButton = null;
    [Stored] private SceneObject? _NextCalendarButton = null;
    [Stored] private SceneObject? _LockedObject = null;
    [Stored] private Label? _LockedText = null;
    [Stored] private SceneObject? _UnlockedObject = null;
    [Stored] private Label? _UnlockedText = null;
    [Stored] private TierRankUpAnimationComponent? _UnlockAnimationWidget = null;

    /// <summary>
    /// In the order of config.MonthConfigs, since RefreshView pairs the two lists by position.
    /// </summary>
    private readonly List<TabViewCell> pages = [];
    private Config config = null!;
    private Action? onMonthChange;
    /// <summary>
    /// An index into config.MonthConfigs; −1 until CreateTabs sets it.
    /// </summary>
    private int _currentTab = -1;

    /// <summary>The logins of this month are enough for the next calendar.</summary>
    private bool _IsCompleted;

    private static UserService Service => ServiceLocator.Require<UserService>();

    private MonthConfig CurrentMonth => config.MonthConfigs[config.currentMonth];

    /// <summary>Whether the hub shows the calendar at login.</summary>
    public static bool HasClaimableReward()
    {
        // This may be asked before the user, the time or the game data is there; if one is
        // missing, the answer is false.
        if (ServiceLocator.Get<IUserProvider>()?.User is not { } user
            || ServiceLocator.Get<ITimeProvider>()?.GetUTCDateTime() is not { } now
            || ServiceLocator.Get<IGamedataProvider>()?.Gamedata is not { } tables)
            return false;
        // GetConfig makes the same check, so both agree: rewards must be left in the calendar, and
        // the last claim must lie on another UTC date. After a claim at 23:50 UTC the next is
        // possible at 00:00.
        return IsClaimable(user, now, CountLogins(user, now), GetDays(tables, user.CurrentDailyRewardCalendar).Count);
    }

    /// <summary>Tells the player what a claim has brought.</summary>
    /// <param name="reward">Null if the game data name an unknown one.</param>
    public static void ShowReceived(IConsumable? reward)
    {
        if (reward != null)
            GlobalCalloutsController.ShowInMiddle(Texts.Localize("ID_DAILY_REWARDS_RECEIVED", reward.GetQuantity(), Texts.Localize(reward.GetLocalizedName())));
    }

    /// <param name="onMonthChange">Called whenever another page is shown.</param>
    public void StartInit(Action onMonthChange)
    {
        this.onMonthChange = onMonthChange;
        Init(GetConfig(), firstInit: true);
    }

    public void Init(Config config, bool firstInit)
    {
        bool isCompleted = config.Logins >= config.MonthConfigs[config.currentMonth].MonthData.UpgradeCount;
        // This compares with the flag from the last Init, so it has to come before the assignment
        // below. If 20 logins are needed, the step from 19 to 20 celebrates, while 21 finds the
        // flag already set.
        if (!firstInit && isCompleted && !_IsCompleted)
            ShowNextCalendarEarned();
        // Also read before the assignment, which overwrites the old month. On the first call
        // this.config is still null, and firstInit keeps it from being touched.
        bool hasTurned = !firstInit && config.currentMonth != this.config.currentMonth;
        (this.config, _IsCompleted) = (config, isCompleted);
        // The pages get their new state before the view turns to one of them. Without a change of
        // calendar the player stays on the page they were looking at.
        RefreshView(firstInit);
        if (hasTurned)
            _TabView.SelectTab(config.currentMonth);
    }

    /// <summary>
    /// With 4 logins and a reward due, the indices are 3 and 4; after the claim both are 4 and the
    /// answer is false.
    /// </summary>
    public bool CanClaimReward() => config.LastClaimedIndex < config.CurrentDayIndex;

    /// <summary>
    /// The invariant upper case keeps the text key the same in every culture; Turkish rules, for
    /// instance, would turn "i" into a dotted capital.
    /// </summary>
    internal static string GetCalendarName(string id) => Texts.Localize("ID_" + id.ToUpperInvariant());

    public string GetRewardsHeaderText()
    {
        // Works only after StartInit, since config is null and _currentTab is −1 before it.
        var month = config.MonthConfigs[_currentTab];
        string name = GetCalendarName(month.MonthData.Id);
        if (month.Status == MonthStatus.Locked)
            return LocalizeText("ID_DAILY_LOGIN_TIER_LOCKED_NAME", name);
        var today = ServiceLocator.Require<ITimeProvider>().GetUTCDateTime();
        // The month named is today's, whichever unlocked calendar is on view. Without a culture a
        // general heading takes its place.
        return LocalizeText("ID_DAILY_LOGIN_TIER_NAME", name) + " " + (ServiceLocator.Get<ICultureProvider>()?.GetCultureInfo() is { } culture
            ? LocalizeText("ID_DAILY_REWARDS_MONTH_FORMAT", today.ToString("MMMM", culture))
            : LocalizeText("ID_DAILY_REWARDS"));
    }

    public List<TabViewCell> GetTabs() => pages;

    public int GetDefaultTab() => config.currentMonth;

    public void OnTabsSetup() => _TabView.SelectTab(config.currentMonth, immediate: true);

    public void OnTabChange(int previousTab, int currentTab)
    {
        _currentTab = currentTab;
        _PipsContainer?.Select(currentTab);
        RefreshMonthSelectionButtons();
    }

    [Handler]
    public void OnClickPreviousMonth() => _TabView.SelectTab(_currentTab - 1);

    [Handler]
    public void OnClickNextMonth() => _TabView.SelectTab(_currentTab + 1);

    [Handler]
    public void OnClickInfo() => Alert.Show(new()
    {
        Title = LocalizeText("ID_DAILY_REWARDS_INFO_HEADER"),
        Message = LocalizeText("ID_DAILY_REWARDS_INFO_DESC"),
        UILayer = UILayer.POPUP,
        ShowClose = false,
        ButtonConfigs = [Alert.GetGenericButton("ID_BUTTON_CONTINUE", 0)],
    });

    [Handler]
    public void OnClickClaim()
    {
        // Taken before the request, because the Init in the callback replaces config and with it
        // the current day.
        var reward = CurrentMonth.DayConfigs[config.CurrentDayIndex].Reward;
        CallServer<CheckLoginRewardResponse>(
            Service.CheckLoginRewards,
            result =>
            {
                // The message depends on the drops in the answer, but names the reward from the
                // calendar.
                if (result.Drops is { Count: > 0 })
                    ShowReceived(reward);
                NotificationsManager.Instance.RemoveNotification(NotificationType.DAILY_REWARDS, Const.DAILY_REWARD_NOTIFICATION_KEY);
                Init(GetConfig(), firstInit: false);
            },
            error => LogManager.LogError("Error claiming daily login: " + error.message, LogChannel.GENERAL));
    }

    /// <summary>With a new month the server may have changed the calendar, which its answer tells.</summary>
    [Handler]
    public void OnNewDay() => Service.GetUserStat(error =>
    {
        // The answer can arrive after this component is destroyed, when there are no pages left to
        // refill.
        if (error == null && !Destroyed)
            Init(GetConfig(), firstInit: false);
    });

    internal void ShowNextCalendarEarned()
    {
        _UnlockAnimationWidget.SafeSetActive(true);
        // Init calls this before it stores the new config, so currentMonth is still the calendar
        // in which the logins were earned, and + 1 is the one after it.
        _UnlockAnimationWidget?.ShowRankUpAnimation(config.currentMonth + 1);
    }

    private void RefreshView(bool firstInit)
    {
        if (firstInit)
            CreateTabs();
        else
        {
            foreach (var (page, month) in pages.Zip(config.MonthConfigs))
                ((DailyLoginMonthController)page).Init(month, config.CurrentDayIndex);
        }
        // A timestamp of 0 means that a reward is waiting; the timer is then left alone here and
        // hidden below.
        if (config.ExpireTimestamp > 0)
            _Timer.Init(config.ExpireTimestamp, format: LocalizeText("ID_DAILY_REWARDS_TIMER_FORMAT"));
        RefreshMonthSelectionButtons();
    }

    private void CreateTabs()
    {
        foreach (var month in config.MonthConfigs)
        {
            if (UIPrefabsManager.Load<DailyLoginMonthController>(Const.DAILY_LOGIN_MONTH_LIST) is not { } page)
                continue;
            page.Init(month, config.CurrentDayIndex);
            pages.Add(page);
        }
        _PipsContainer?.Create(pages.Count);
        // RefreshView goes on to RefreshMonthSelectionButtons, which uses this as an index and
        // would fail on −1.
        _currentTab = config.currentMonth;
        // The pages, the delegate and the listener are in place before Init, so the view can ask
        // for its tabs and report changes from then on.
        _TabView.TabViewDelegate = this;
        _TabView.AddListener(this);
        _TabView.Init();
    }

    /// <summary>Only the page of the current calendar has the button. The others tell when their calendar opens.</summary>
    private void RefreshMonthSelectionButtons()
    {
        var month = config.MonthConfigs[_currentTab];
        _PreviousCalendarButton.SafeSetActive(_currentTab > 0);
        _NextCalendarButton.SafeSetActive(_currentTab < config.MonthConfigs.Count - 1);

        bool isCurrent = month.Status == MonthStatus.Current;
        _ClaimButton.Object.Active = isCurrent;
        _ClaimButton.SetState(CanClaimReward() ? ButtonState.ACTIVE : ButtonState.DISABLED);
        _ClaimGlow.SafeSetActive(isCurrent && CanClaimReward());
        _Timer.Object.Active = isCurrent && config.ExpireTimestamp > 0;

        // At most one calendar has the status Next, the one right after the player's own. Until
        // the logins suffice, it shows the locked text like those beyond it.
        bool opensNextMonth = month.Status == MonthStatus.Next && _IsCompleted;
        _UnlockedObject.SafeSetActive(opensNextMonth);
        _UnlockedText.SafeSetText(LocalizeText("ID_DAILY_LOGIN_TIER_UNLOCKED", GetCalendarName(month.MonthData.Id)));
        // Relies on the order of MonthStatus, in which Next and Locked are the highest values.
        _LockedObject.SafeSetActive(month.Status >= MonthStatus.Next && !opensNextMonth);
        _LockedText.SafeSetText(LocalizeText("ID_DAILY_LOGIN_TIER_LOCKED", GetCalendarName(month.MonthData.Id)));

        _TierProgressController.Init(month, _currentTab, config.Logins, config.MaxLogins);
        // Comes last, when the page state is settled. It also runs after a claim or a new day with
        // the page unchanged, so the callback has to bear repeated calls.
        onMonthChange?.Invoke();
    }
}
