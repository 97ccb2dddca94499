/*
 * Reveals the chapters' buttons one at a time, then brings a place into view and keeps track of
 * the selected chapter. InitMap is a coroutine that gives a button its state, waits for its clip
 * to end and goes on to the next; only then does it set the scrolling, raise _mapLoaded and
 * broadcast that the map is there. A press on a button comes back through SelectMap, which passes
 * the chapter on to the campaign window. The tutorial's popup presses two buttons that InitMap has
 * picked out on its way.
 */
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Events.GameEventsConstants;

namespace Brask.Sarvik.UI;

/// <summary>The chapters' buttons on the campaign map: it reveals them one after the other and knows the selected one.</summary>
public sealed class MapController : UIComponentBase
{
    private const string FIRST_CHAPTER = "ch1";

    [Stored] private List<MapButtonController> _mapButtonControllers = [];
    [Stored] private MapScrollController _mapScrollController = null!;
    [Stored] private SceneObject? _Loader = null;

    private CampaignWindowController _campaignWindowController = null!;
    private MapButtonController? _trainingIslands;
    private MapButtonController? _halvenor;
    /// <summary>
    /// False while InitMap runs, so a PopupFteBranch made in that time waits for the buttons.
    /// </summary>
    private bool _mapLoaded;
    private StepHandle? popupWait;

    /// <summary>Empty when no chapter is selected.</summary>
    public string SelectedChapterID { get; private set; } = "";

    /// <param name="selectChapterId">The chapter that is selected once all buttons are there.</param>
    public IEnumerator<Wait> InitMap(string selectChapterId, Action? onComplete)
    {
        _mapLoaded = false;
        MapButtonController? candidate = null;
        foreach (var button in _mapButtonControllers)
        {
            // A button without an id is never handed to SetMapButtonController, so it stays hidden
            // as its own OnCreate left it.
            if (button.ChapterID.Length == 0)
                continue;
            if (button.ChapterID == Const.TUTORIAL_CHAPTER_ID)
                _trainingIslands = button;
            else if (button.ChapterID == FIRST_CHAPTER)
                _halvenor = button;

            // Declared inside the loop, so a late callback from one button cannot end the wait for
            // the next.
            bool finished = false;
            button.SetMapButtonController(this, GetState(button), () => finished = true);
            while (!finished)
                yield return Wait.Frame;
            if (button.ChapterID == selectChapterId)
                candidate = button;
        }

        _Loader.SafeSetActive(false);
        // Must come before Select or ScrollTo below, because it clears the target that they set.
        _mapScrollController.ResetAndDisable();
        GameEventsManager.Instance.BroadcastMessage(WindowController.WINDOW_INTRO_COMPLETE + "WorldMap");
        if (candidate != null)
        {
            EnableAutoScroll(true);
            // Scrolls and highlights without passing through SelectMap, so SelectedChapterID keeps
            // its value and the campaign window is not called.
            candidate.Select();
        }
        else
        {
            // In a narrow window, it may lie beyond the edge.
            if (_mapButtonControllers.FindLast(button => button.ChapterID.StartsWith("ch", StringComparison.Ordinal) && GetState(button) == MapButtonController.State.ON) is { } newest)
                _mapScrollController.ScrollTo(newest.Rect);
            EnableManualScroll(true);
        }
        _mapLoaded = true;
        GameEventsManager.Instance.BroadcastMessage(CAMPAIGN_MAP_LOADED);
        onComplete?.Invoke();
    }

    /// <summary>Leads to the button's chapter.</summary>
    public void SelectMap(MapButtonController selected)
    {
        foreach (var button in _mapButtonControllers)
            if (button != selected)
                button.DeSelect();
        if (selected.ChapterID.Length == 0)
            return;
        // Set before the window is called, so code reached from there already reads the new
        // chapter.
        SelectedChapterID = selected.ChapterID;
        _campaignWindowController.OnChapterSelectedManually(
            selected.ChapterID == Const.DAILY_DUNGEON_CHAPTER_ID, selected.ChapterID, MapButtonController.Normal);
    }

    public void ResetMap()
    {
        foreach (var button in _mapButtonControllers)
            button.DeSelect();
        // A button ignores a press while its id equals this one; clearing it lets the same chapter
        // be chosen again.
        SelectedChapterID = "";
    }

    /// <summary>The landscape always shows.</summary>
    public void ShowPlaces(bool show)
    {
        // Only the opacity changes, so a button that is not yet revealed stays inactive.
        foreach (var button in _mapButtonControllers)
            button.GetOrAdd<OpacityGroup>().Alpha = show ? 1 : 0;
    }

    public void EnableAutoScroll(bool enable) => _mapScrollController.EnableAutoScroll(enable);

    public void EnableManualScroll(bool enable) => _mapScrollController.EnableManualScroll(enable);

    public void ResetScroll() => _mapScrollController.ResetAndDisable();

    /// <summary>In the tutorial: lets the player choose where to begin, as soon as the map is there.</summary>
    [Handler]
    public void PopupFteBranch()
    {
        if (!FtueManager.InTutorial)
            return;
        // Ends an earlier wait, so that repeated calls do not open several popups.
        popupWait?.Stop();
        popupWait = Run(WaitForMap());

        IEnumerator<Wait> WaitForMap()
        {
            while (!_mapLoaded)
                yield return Wait.Frame;
            DoPopupFteBranch();
        }
    }

    public void DoPopupFteBranch()
    {
        // Tested again because the event leads here directly, and the tutorial may have ended
        // during the wait.
        if (FtueManager.InTutorial)
            WindowsManager.Open<CampaignSelectionPopup>(Const.FTE_CAMPAIGN_BRANCH_PREFAB, UILayer.POPUP)
                ?.Init(() => _trainingIslands?.OnClick(), () => _halvenor?.OnClick());
    }

    protected override void OnCreate()
    {
        _campaignWindowController = GetInParents<CampaignWindowController>()!;
        // Children are searched only when no list is stored. The order of the list is the order of
        // revealing.
        if (_mapButtonControllers.Count == 0)
            Object.GetAllInChildren(_mapButtonControllers, inactive: true);
        _Loader.SafeSetActive(true);
        Listen(ON_SHOW_CAMPAIGN_BRANCH_FTE, DoPopupFteBranch);
    }

    /// <summary>
    /// A selected button stays selected. The player's level is not looked at here: with dungeons
    /// running but the level too low this gives ON, and SetMapButtonState turns it into LOCKED.
    /// </summary>
    private static MapButtonController.State GetState(MapButtonController button)
    {
        if (button.campaignState == MapButtonController.State.SELECTED)
            return MapButtonController.State.SELECTED;
        bool available = button.ChapterID == Const.DAILY_DUNGEON_CHAPTER_ID
            ? ServiceLocator.Require<TimedDungeonsManager>().GetDungeonCount() > 0
            : ServiceLocator.Require<CampaignManager>().IsChapterAvailable(
                button.ChapterID, MapButtonController.Normal, CampaignManager.GAMEMODE_CAMPAIGN);
        return available ? MapButtonController.State.ON : MapButtonController.State.LOCKED;
    }
}
