/*
 * Runs the campaign map from the request for its data to the opened chapter. Configure, or
 * OnReturn if the opener had put a level's window on top, calls FetchAndBuildMap, which waits for
 * three answers and then calls BuildMap. If the config still names a level, BuildMap goes on
 * through LoadLevel to OnChapterSelected, where a press on the map ends up too. A filled LevelID
 * marks this journey, during which the back button is ignored, and openMapChapterId keeps the
 * chapter to select until the map is built.
 */
using Brask.Client;
using Brask.Client.Gamedata;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The campaign map. A chapter's button leads to its levels, the cellar's to the daily dungeons.</summary>
public sealed partial class CampaignWindowController : SarvikWindowController, IWindowConfigurable
{
    private const string TimeDungeon = "timedungeon";

    [Stored] private MapController mapController = null!;

    /// <summary>
    /// This and the dungeon list are both cleared at each selection, so at most one of them is set
    /// afterwards.
    /// </summary>
    private CampaignLevelsWindowController? campaignScreen;
    private DailyDungeonListController? timedDungeonScreen;
    private Config? _config;
    private string openMapChapterId = "";

    /// <summary>
    /// Set by the map's own callback; it ends the hiding of the places if no chapter or dungeon
    /// screen has opened.
    /// </summary>
    private bool isMapComplete;
    private ButtonBaseController? _menuButton;
    private ButtonBaseController? _backButton;
    private LoadingHold? inputBlock;

    public WindowConfig? WinConfig => _config;

    private static TimedDungeonsManager TimedDungeons => ServiceLocator.Require<TimedDungeonsManager>();

    /// <summary>
    /// LoadLevel empties the LevelID, and from then on the back button works again.
    /// </summary>
    private bool IsOnTheWayToLevel => !string.IsNullOrEmpty(_config?.LevelID);

    private static CampaignManager Campaigns => ServiceLocator.Require<CampaignManager>();

    public static IEnumerator<Wait> TestFteBranch()
    {
        yield return Wait.Seconds(5);
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_SHOW_CAMPAIGN_BRANCH_FTE);
    }

    public void Configure(WindowConfig? config)
    {
        _config = config as Config;
        if (_config == null)
            return;
        // The buttons are looked up once and kept, also if the window is configured again.
        _menuButton ??= _topBar.Live()?.GetWidgetInstance<ButtonBaseController>(OverlayWidgetConfig.WidgetType.MenuButton);
        _backButton ??= _topBar.Live()?.GetWidgetInstance<ButtonBaseController>(OverlayWidgetConfig.WidgetType.BackButton);
        // During the tutorial the top bar's buttons stay disabled until the map is complete.
        if (FtueManager.InTutorial)
            SetTopbarButtonsActive(false);
        if (!_config.OpenLevelOnReturn)
            FetchAndBuildMap();

        if (_config.LevelID == Const.DAILY_DUNGEON_CHAPTER_ID)
        {
            openMapChapterId = Const.DAILY_DUNGEON_CHAPTER_ID;
            NotificationsManager.Instance.RemoveAllNotifications(NotificationType.DAILY_DUNGEON);
        }
        else if (FindLevel(_config.LevelID)?.GameMode == TimeDungeon)
            openMapChapterId = Const.DAILY_DUNGEON_CHAPTER_ID;
        // A chapter named by the opener wins over the one that follows from the level.
        if (!string.IsNullOrEmpty(_config.OpenMapChapterId))
            openMapChapterId = _config.OpenMapChapterId;
        if (openMapChapterId != "" && !_config.OpenLevelOnReturn)
            Run(HidePlacesUntilPassed());
    }

    /// <summary>The player has pressed a button on the map.</summary>
    public void OnChapterSelectedManually(bool isTimed, string chapterId, string difficulty)
    {
        // The player has chosen for himself, so the next OnReturn must not follow the opener's
        // level any more.
        _config?.OpenLevelOnReturn = false;
        OnChapterSelected(isTimed, chapterId, difficulty);
    }

    public void OnChapterSelected(bool isTimed, string chapterId, string difficulty)
    {
        SetInputBlockActive(true);
        // The old screens are closed and forgotten before a new one opens. The check for an open
        // screen further down relies on these fields being null if nothing opens.
        campaignScreen.Live()?.Close();
        timedDungeonScreen.Live()?.Close(null);
        (campaignScreen, timedDungeonScreen) = (null, null);
        UISounds.Play("ui_selectchapter", usePool: true);

        var chapter = Gamedata.CampaignChapters.FindByPK(chapterId);
        if (isTimed)
            OpenTimedDungeons(chapter, difficulty);
        else
            OpenChapter(chapter, difficulty);
        // With nothing open, the same button must answer again.
        if (campaignScreen == null && timedDungeonScreen == null)
            mapController.ResetMap();
        SetInputBlockActive(false);
    }

    public void LoadLevel(bool isTimed, string levelId)
    {
        // Cleared before anything opens. The id arrives as an argument, so the search below still
        // has it.
        _config?.LevelID = null;
        if (isTimed)
            OnChapterSelected(true, "", "normal");
        else if (FindLevel(levelId) is { ChapterID.Length: > 0 } level)
            OnChapterSelected(
                BattleManager.ConvertStringToCombatModeTypes(level.GameMode) == CombatModeTypes.TIMEDUNGEON, level.ChapterID, level.Difficulty);
    }

    public void SetInputBlockActive(bool active)
    {
        // The old hold is released before a new one is taken, so this window has at most one and
        // repeated calls do not pile up.
        inputBlock?.Dispose();
        inputBlock = active ? WindowsManager.HoldLoading(LoadingViewType.INVISIBLE) : null;
    }

    public void SetTopbarButtonsActive(bool active)
    {
        var state = active ? ButtonState.ACTIVE : ButtonState.DISABLED;
        _backButton.Live()?.SetState(state);
        _menuButton.Live()?.SetState(state);
    }

    public override void OnLeave()
    {
        // A hold that was left in place would also block the window that now lies on top.
        SetInputBlockActive(false);
        mapController.EnableAutoScroll(true);
        mapController.EnableManualScroll(false);
        base.OnLeave();
    }

    public override void OnReturn()
    {
        mapController.ResetMap();
        mapController.ResetScroll();
        mapController.EnableManualScroll(true);
        mapController.EnableAutoScroll(true);
        if (_config is { OpenLevelOnReturn: true })
        {
            // The flag is used up here; otherwise each later return would fetch and build the map
            // again.
            _config.OpenLevelOnReturn = false;
            var level = FindLevel(_config.LevelID);
            // Timed levels are selected under the daily dungeon's button, not under their own
            // chapter. An unknown level selects nothing.
            openMapChapterId = level?.GameMode == TimeDungeon ? Const.DAILY_DUNGEON_CHAPTER_ID : level?.ChapterID ?? "";
            FetchAndBuildMap();
            Run(HidePlacesUntilPassed());
        }
        else if (IsOnTheWayToLevel)
        {
            // OnLeave has released the hold, but the level is still to be opened, so input is
            // blocked again until BuildMap is done.
            SetInputBlockActive(true);
        }
        base.OnReturn();
    }

    /// <summary>Ignored while a level is about to open.</summary>
    public override void OnBackButton()
    {
        if (IsOnTheWayToLevel)
            return;
        base.OnBackButton();
        HubMode.ShowHubMode(new());
    }

    public override void Close(Action<WindowController>? onComplete)
    {
        SetInputBlockActive(false);
        base.Close(onComplete);
    }

    protected override void OnDestroy()
    {
        SetInputBlockActive(false);
        // The window may go before the map is complete, and the buttons must not stay disabled
        // after it.
        SetTopbarButtonsActive(true);
        base.OnDestroy();
    }

    private ChapterLevelData? FindLevel(string? id) => Gamedata.ChapterLevels.FindByPK(id);

    /// <summary>After a failure the map shows what is known already, so that the player can go on or back.</summary>
    private void FetchAndBuildMap()
    {
        // What the player opened meanwhile would lie over the level that he is on the way to.
        SetInputBlockActive(IsOnTheWayToLevel);
        // The answers may come in any order, and each counts whatever it says: 3 goes to 2, 1 and
        // 0, and the last one builds the map. Another request needs this number raised, or the map
        // is built too early.
        int awaited = 3;
        TimedDungeons.GetActiveDungeons((_, _) => OnAnswer());
        Campaigns.GetCampaigns(CampaignManager.GAMEMODE_CAMPAIGN, (_, _) => OnAnswer());
        TimedDungeons.GetUpcomingDungeons((_, _) => OnAnswer());

        void OnAnswer()
        {
            if (--awaited == 0)
                BuildMap();
        }
    }

    private void BuildMap()
    {
        // The answers can arrive after the player has left; there is then no map to build.
        if (Destroyed || IsClosing || mapController.Live() == null)
            return;
        Run(mapController.InitMap(openMapChapterId, () =>
        {
            isMapComplete = true;
            SetTopbarButtonsActive(true);
        }));
        // The map has been given the value already, so clearing it keeps a later build from
        // selecting the same chapter again.
        openMapChapterId = "";
        if (IsOnTheWayToLevel)
            LoadLevel(_config!.LevelID == Const.DAILY_DUNGEON_CHAPTER_ID, _config.LevelID!);
        // Releases the hold that FetchAndBuildMap or OnReturn took, whether or not a level was on
        // the way.
        SetInputBlockActive(false);
    }

    /// <summary>On the way to a chapter, the places would only flash up.</summary>
    private IEnumerator<Wait> HidePlacesUntilPassed()
    {
        mapController.ShowPlaces(false);
        // The condition looks up the screens anew at each check, so one that opens later still
        // counts. An open screen has to finish its intro, even if the map is already complete.
        yield return Wait.Until(() =>
            (campaignScreen.Live() ?? (WindowController?)timedDungeonScreen.Live()) is { } screen ? screen.IsIntroComplete : isMapComplete);
        mapController.ShowPlaces(true);
    }

    private void OpenChapter(CampaignChapterData? chapter, string difficulty)
    {
        // The chapter is checked first because its id is needed for the call. If either is
        // missing, the player sees the callout, no screen opens and OnChapterSelected resets the
        // map.
        if (chapter == null || Campaigns.SetCurrentCampaign(CampaignManager.GAMEMODE_CAMPAIGN, difficulty, chapter.ID) == null)
        {
            GlobalCalloutsController.ShowCallout(LocalizeText("ID_CAMPAIGN_LOCKED"));
            return;
        }
        campaignScreen = WindowsManager.Open<CampaignLevelsWindowController>(Const.CAMPAIGN_LEVELS_SCREEN_PREFAB, UILayer.SCREEN);
        campaignScreen?.Configure(new CampaignLevelsWindowController.Config { ChapterData = chapter, Difficulty = difficulty });
    }

    private void OpenTimedDungeons(CampaignChapterData? chapter, string difficulty)
    {
        // With no dungeons the field stays null, which makes OnChapterSelected reset the map.
        if (TimedDungeons.GetDungeonCount() == 0)
            return;
        timedDungeonScreen = WindowsManager.Open<DailyDungeonListController>(Const.DAILY_DUNGEON_LIST_SCREEN_PREFAB, UILayer.SCREEN);
        timedDungeonScreen?.Configure(new DailyDungeonListController.Config { CurrentChapterData = chapter, Difficulty = difficulty });
    }
}
