/*
 * Keeps one list of achievements and shows the part of it that belongs to the current tab. OnStart
 * fills the list, sets up the tabs and then asks the provider for fresh data. Refresh rebuilds the
 * list, whereas a single claim only removes its row. Both end in OnTabChange, which filters by
 * reset period, hands the rows to the page, updates the top bar and announces readiness after a
 * delay.
 */
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.AchievementFullCellContoller;
using static Brask.Sarvik.UI.AchievementListTabController;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>The achievements of the day, of the week and for life, with their rewards.</summary>
public sealed class AchievementListController : SarvikWindowController
{
    private const string CLAIM_ALL_SOUND = "ui_enhance";
    private const float READY_DELAY_SECONDS = 0.5f;

    [Stored] private AchievementListTabController AchievementTabs = null!;
    [Stored] private TabName DefaultTab = TabName.Daily;

    /// <summary>
    /// Holds the rows of all three tabs, claimable ones first and then by priority; FindAll keeps
    /// that order on each page.
    /// </summary>
    private List<Config> listed = [];
    private TabName currentTab;
    /// <summary>
    /// False between OnLeave and OnReturn, so that a refresh arriving meanwhile leaves the top bar
    /// alone.
    /// </summary>
    private bool isInFront = true;

    protected override bool BackLeadsToHub => true;

    private static IAchievementProvider Provider => ServiceLocator.Require<IAchievementProvider>();

    [SampleScreen(Player = "Veteran")]
    public static void Achievements() => SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Achievements);

    [SampleScreen(Player = "Veteran")]
    public static void AchievementsForLife() => OpenAt(TabName.Once);

    [SampleScreen(Player = "Veteran")]
    public static void AchievementsAllDone()
    {
        Provider.ClaimAchievements(ListedAchievements.Get().FindAll(row => row.Type == "NEVER").ConvertAll(row => row.UserAchievement), null);
        OpenAt(TabName.Once);
    }

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        ShowTabInTopBar();
    }

    public override void OnLeave()
    {
        isInFront = false;
        base.OnLeave();
    }

    public override void OnReturn()
    {
        isInFront = true;
        base.OnReturn();
    }

    public override void Refresh()
    {
        // A reply or a broadcast can arrive when the window is already closing or gone.
        if (Destroyed || IsClosing)
            return;
        listed = ListedAchievements.Get(this);
        OnTabChange(currentTab);
    }

    /// <summary>Takes a claimed achievement off its page.</summary>
    public void ClaimedAchievement(Config claimed)
    {
        // Config is a record, so Remove compares field values and also finds an equal row that
        // Refresh has built since the claim was sent.
        listed.Remove(claimed);
        OnTabChange(currentTab);
    }

    public void ClaimAllAchievements()
    {
        // Searches the whole list, not just the open page: with the daily tab in view, a claimable
        // weekly achievement is claimed too.
        var claimable = listed.FindAll(row => row.IsClaimable).ConvertAll(row => row.UserAchievement);
        if (claimable.Count == 0)
            return;
        CallServer(done => Provider.ClaimAchievements(claimable, done), () =>
        {
            UISounds.Play(CLAIM_ALL_SOUND);
            Refresh();
        });
    }

    /// <summary>
    /// On an error the rows already shown stay as they are.
    /// </summary>
    [Handler]
    public void OnNewDay() => Provider.GetAchievements(error =>
    {
        if (error == null)
            Refresh();
    });

    protected override void OnCreate()
    {
        base.OnCreate();
        Listen(GameEventsConstants.ON_ACHIEVEMENT_COMPLETED, Refresh);
    }

    protected override void OnStart()
    {
        base.OnStart();
        // A ready event still buffered from earlier would announce rows that are not laid out yet.
        FtueManager.ClearBufferedEvents(GameEventsConstants.ON_ACHIEVEMENT_SCREEN_READY);
        listed = ListedAchievements.Get(this);
        // Needs the filled list, since the tabs report their changes to OnTabChange, which filters
        // it.
        AchievementTabs.Init(OnTabChange, DefaultTab);
        OnNewDay();
    }

    /// <summary>
    /// OnStart reads DefaultTab, so it has to be set on the opened window before that runs.
    /// </summary>
    private static void OpenAt(TabName tab) =>
        WindowsManager.Open<AchievementListController>(Const.ACHIEVEMENT_SIMPLE_LIST_SCREEN_PREFAB, UILayer.POPUP)?.DefaultTab = tab;

    private void OnTabChange(TabName tab)
    {
        currentTab = tab;
        // GetQuestType gives WEEKLY for anything but Daily, so Once has to be mapped here. Daily
        // becomes "DAILY" and Once becomes "NEVER", the values that row.Type is compared with.
        string resetFrequency = tab == TabName.Once ? "NEVER" : GetQuestType(tab).ToString();
        AchievementTabs.SetTab(tab, listed.FindAll(row => row.Type == resetFrequency));
        ShowTabInTopBar();
        // Started by each tab change, refresh and single claim, so the event can be sent several
        // times while the screen is open.
        Run(AnnounceReady());
    }

    private void ShowTabInTopBar()
    {
        if (!isInFront || _topBar.Live() is not { } bar)
            return;
        bar.SetWidgetText(WidgetType.Title, LocalizeText("ID_HEADER_ACHIEVEMENTS_" + currentTab.ToString().ToUpperInvariant()));
        if (bar.GetWidgetInstance<TopBarTimer>(WidgetType.Timer) is { } timer)
        {
            timer.Object.Active = currentTab != TabName.Once;
            if (currentTab != TabName.Once)
                timer.ShowNextReset(GetQuestType(currentTab));
        }
        if (bar.GetWidgetInstance<TopBarGenericButtonWidget>(WidgetType.GenericButton) is { } claimAll)
        {
            claimAll.Init(ClaimAllAchievements, LocalizeText("ID_ACHIEVEMENTS_CLAIM_ALL_BUTTON"));
            claimAll.SetButtonState(Provider.HasClaimableAchievements() ? ButtonState.SELECTED : ButtonState.DISABLED);
        }
    }

    /// <summary>The tutorial points at a row, which has to be laid out first.</summary>
    private static IEnumerator<Wait> AnnounceReady()
    {
        yield return Wait.RealSeconds(READY_DELAY_SECONDS);
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_ACHIEVEMENT_SCREEN_READY);
    }
}
