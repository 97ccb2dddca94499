using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>The home of all sieges: the search for an opponent, the rankings, the leagues' rewards and the past battles.</summary>
public sealed class SiegeMainTabsController : SarvikWindowController, IWindowConfigurable, IButtonBaseToggleGroupDelegate, IAsyncTabViewDelegate, ITabViewListener
{
    public sealed class Config : WindowConfig
    {
        /// <inheritdoc cref="GoTo"/>
        public string Tab = "";
    }

    /// <summary>The values are the indices of page and button.</summary>
    public enum TabName
    {
        Overview = 0,
        Leaderboards = 1,
        Rewards = 2,
        History = 3,
    }

    [Stored] private ButtonBaseToggleGroup NavBar = null!;
    [Stored] private AsyncTabView TabContainer = null!;
    [Stored] private TabName defaultTab = TabName.Overview;

    /// <summary>Kept for the screen that opens after a siege: its back button leads to where the player came from.</summary>
    private static bool backToCastleMainMenu = true;

    private string selectedSubTab = "";
    private int currentTab;

    public WindowConfig WinConfig => new Config { Tab = $"{(TabName)currentTab}" };

    private static SiegeManager Sieges => ServiceLocator.Require<SiegeManager>();

    /// <param name="backToCastleMainMenu">Otherwise the back button leads to the hub.</param>
    public void Init(bool backToCastleMainMenu)
    {
        SiegeMainTabsController.backToCastleMainMenu = backToCastleMainMenu;
        EngineHost.OnReset(static () => SiegeMainTabsController.backToCastleMainMenu = true);
    }

    public void Configure(WindowConfig? config) => GoTo((config as Config)?.Tab);

    /// <param name="config">The name of a tab. Behind a colon it may name a list on it: "Leaderboards:Previous".</param>
    public void GoTo(object? config)
    {
        if (config is not string { Length: > 0 } target)
            return;
        string[] names = target.Split(':');
        if (Enum.GetNames<TabName>().Contains(names[0]))
            defaultTab = Enum.Parse<TabName>(names[0]);
        selectedSubTab = names.ElementAtOrDefault(1) ?? selectedSubTab;
        NavBar.ClickButton((int)defaultTab);
    }

    public List<string> GetTabs() => [.. Enum.GetNames<TabName>().Select(name => $"{Const.CASTLE_SIEGE_TABS_DIR}3.5_Siege{name}Tab")];

    public int GetDefaultTab() => (int)defaultTab;

    public void OnTabsSetup() => NavBar.Init(this, GetDefaultTab());

    public bool ValidateSelection(int index, ButtonBaseController button) => true;

    public void OnButtonSelected(int index, ButtonBaseController button) => TabContainer.SelectTab(index);

    public void OnTabChange(int previousTab, int currentTab)
    {
        this.currentTab = currentTab;
        // A page may arrive while another window is in front.
        if (TopMostWindow)
            SetTopBarConfig();
    }

    public override void SetTopBarConfig()
    {
        var page = TabContainer.GetTab(currentTab);
        SetTopBarConfig(page?.Get<OverlayControllerConfigComponent>()?.OverlayConfig ?? OverlayConfig);
        SetupHelpButton();
        if (_topBar.Live() is not { } bar || page == null)
            return;
        page.Get<SiegeController>()?.SetRefreshWidget(bar.GetWidgetInstance<TopBarRefreshWidgetController>(WidgetType.RefreshNotification), RefreshSiegeStats);
        page.Get<SiegeLeaderboardListController>()?.SetTabsWidget(bar.GetWidgetInstance<TopBarTabWidgetController>(WidgetType.Tabs), selectedSubTab);
        page.Get<SiegeHistoryListController>()?.SetTabsWidget(bar.GetWidgetInstance<TopBarTabWidgetController>(WidgetType.Tabs), selectedSubTab);
        selectedSubTab = "";
    }

    public override void OnReturn()
    {
        base.OnReturn();
        if (Sieges.SeasonEndTime <= ServiceLocator.Require<ITimeProvider>().GetUTCTime())
            FollowSeason();
    }

    public override void OnBackButton()
    {
        if (IsClosing)
            return;
        base.OnBackButton();
        SarvikFeatureNavigation.GoToFeature(
            backToCastleMainMenu ? SarvikFeatureNavigation.Feature.CastleMenu : SarvikFeatureNavigation.Feature.Hub, null, closeAllWindows: true);
    }

    /// <summary>The pages appear once the state of the siege is there. After a failure they show what is known.</summary>
    protected override void OnStart()
    {
        base.OnStart();
        Listen(SiegeManager.SEASON_END_EVENT_ID, FollowSeason);
        NavBar.Object.Active = TabContainer.Object.Active = false;
        CallServer<Siege>(Sieges.CreateEmptySiege, _ => ShowTabs(), _ => ShowTabs());
        NotificationsManager.Instance.RemoveAllNotifications(NotificationType.SIEGE);
    }

    private static void RefreshSiegeStats() => Sieges.CreateEmptySiege(null);

    /// <summary>Asks for the new season. An opponent in front would be lost by that, so it waits until he is gone.</summary>
    private void FollowSeason()
    {
        if (TopMostWindow)
            RefreshSiegeStats();
    }

    private void ShowTabs()
    {
        NavBar.Object.Active = TabContainer.Object.Active = true;
        TabContainer.AsyncTabViewDelegate = this;
        TabContainer.AddListener(this);
        TabContainer.Init();
    }
}
