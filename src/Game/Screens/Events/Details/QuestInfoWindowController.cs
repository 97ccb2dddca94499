/*
 * Shows a contest in a window with tabs, whose pages all read the same Config. Init first fetches
 * the rankings, and only a successful answer sets up the tabs, so the pages find the leaderboards
 * in place. Each change of tab goes through OnTabChange, which adapts the top bar and then shows
 * the page. Config also serves QuestInfoController, which shares its loading and its notification.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;
using static Brask.Sarvik.UI.SarvikTabController;

namespace Brask.Sarvik.UI;

/// <summary>A contest: what counts in it, its rankings and its rewards.</summary>
public sealed class QuestInfoWindowController : SarvikWindowController, IWindowConfigurable
{
    /// <summary>Also what its pages show.</summary>
    public sealed class Config : WindowConfig
    {
        public required QuestListCell.Config Contest;
        public TabName DefaultTab;

        // Fetched when the window opens.
        public UserContestEventLeaderboard? UserLeaderboard;
        public GuildContestEventLeaderboard? GuildLeaderboard;
        /// <summary>
        /// Set by an answer without an error, even if that answer holds no leaderboard.
        /// </summary>
        public bool HasRankings;

        public override void ClearCallback() => Contest.TimerCallback = null;

        /// <param name="onAnswer">Is told whether the rankings are there.</param>
        public void LoadLeaderboards(Action<bool> onAnswer) =>
            ServiceLocator.Require<QuestEventsManager>().GetAllQuestLeaderboardsWithoutCache(Contest.Quest.ID, (error, answer) =>
            {
                if (error == null)
                {
                    HasRankings = true;
                    // A missing answer or an empty list gives null, which readers have to expect
                    // even when HasRankings is true.
                    UserLeaderboard = answer?.UserContestEventLeaderboards.FirstOrDefault();
                    GuildLeaderboard = answer?.GuildContestEventLeaderboards.FirstOrDefault();
                }
                // Called after the fields are set, since the receiver reads them at once. On an
                // error they keep their earlier values.
                onAnswer(error == null);
            });

        /// <summary>Tells whether the player is ranked.</summary>
        /// <param name="onlyIfNeeded">Only while he can still earn what he lacks.</param>
        public void ShowNotification(OverlayController? bar, bool onlyIfNeeded)
        {
            if (bar.Live()?.GetWidgetInstance<TopBarNotificationWidget>(WidgetType.Notification) is not { } notification)
                return;
            // With onlyIfNeeded, 20 missing points in a running contest show it, while 0 missing
            // points or a contest whose time is Previous hide it. Without onlyIfNeeded it shows in
            // each case.
            notification.Object.Active = !onlyIfNeeded || Contest is { PointsNeeded: > 0, QuestTime: not QuestEvent.QuestTime.Previous };
            notification.ShowRanking(Contest.PointsNeeded < 1, Contest.Row.MinimumPoints, Const.INLINE_ICON_STAR);
        }
    }

    private const string QUEST_TABS_NAME_FORMAT = Const.QUESTS_DIR + "QuestTabs/14.1_Quest{0}";

    [Stored] private SarvikTabController TabGroup = null!;

    /// <summary>Active until the server has answered.</summary>
    [Stored] private SceneObject? Loading = null;
    [Stored] private WidgetType TitleType = WidgetType.Title;

    private Config? config;
    private TabName currentTab;

    public WindowConfig? WinConfig => config;

    public void Init(Config config)
    {
        this.config = config;
        // Refreshed before anything is shown, because the notification and the pages depend on
        // QuestTime.
        config.Contest.UpdateTime();
        LoadLeaderboards();
    }

    public void Configure(WindowConfig? config)
    {
        if (config is Config contest)
            Init(contest);
    }

    public override void OnReturn()
    {
        base.OnReturn();
        (TabGroup.CurrentPage as QuestInfoTab)?.OnWindowReturn();
    }

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        // The base class has set the bar up anew, so the title and widgets of the current tab are
        // applied again.
        SetTitle(currentTab);
    }

    /// <summary>The pages come once the rankings are there.</summary>
    private void LoadLeaderboards() => config!.LoadLeaderboards(isLoaded =>
    {
        // The player may have closed the window while the request was running.
        if (Destroyed || IsClosing)
            return;
        // The loading sign goes on a failure too; the tabs need a success.
        Loading.SafeSetActive(false);
        if (isLoaded)
            InitTabs();
    });

    private void InitTabs()
    {
        TabGroup.Init(OnTabChange, QUEST_TABS_NAME_FORMAT, config!.DefaultTab);
        // Only a global contest has a button for the leaderboard page.
        TabGroup.SetTabButtonActive(TabName.Leaderboard, config.Contest.Quest.EventType == QuestEvent.Type.Global);
    }

    private void OnTabChange(TabName tab)
    {
        // Remembered for SetTopBarConfig, which has to restore the bar without a change of tab.
        currentTab = tab;
        SetTitle(tab);
        TabGroup.SetTab(tab, this, config);
    }

    /// <summary>The other pages bring tabs, and say more about the ranking.</summary>
    private void SetTitle(TabName tab)
    {
        if (_topBar.Live() is not { } bar)
            return;
        bar.SetWidgetText(TitleType, LocalizeText(GetTitle(tab)));
        bar.GetWidgetInstance<Component>(WidgetType.SoftCurrency).SafeSetActive(tab == TabName.MainTab);
        bar.GetWidgetInstance<Component>(WidgetType.Tabs).SafeSetActive(false);
        // Hidden first, then ShowNotification decides anew. On the leaderboard tab it always asks
        // for it; on the others only while points are missing and can still be earned.
        bar.GetWidgetInstance<Component>(WidgetType.Notification).SafeSetActive(false);
        config?.ShowNotification(bar, onlyIfNeeded: tab != TabName.Leaderboard);
    }
}
