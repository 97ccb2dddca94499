using Brask.Client.Gamedata;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Events.GameEventsConstants;

namespace Brask.Sarvik.UI;

/// <summary>A place on the campaign map: a chapter, the daily dungeons, or a sign for what is still to come.</summary>
public sealed class MapButtonController : UIComponentBase
{
    public enum State
    {
        SELECTED = 0,
        ON = 1,
        LOCKED = 2,
    }

    public static class MapButtonStateAnimations
    {
        public const string ON = "BtnMapChapterOn";
        public const string LOCKED = "BtnMapChapterLocked";
        public const string HIGHLIGHT = "BtnMapChapterHighlight";
        public const string OFF = "BtnMapChapterOff";
    }

    public const string Normal = "normal";

    private const string COMING_SOON = "comingsoon";
    private const string DAILY_DUNGEON_FEATURE = nameof(SarvikFeatureNavigation.Feature.DailyDungeon);

    // Presses beside the building go through to the map.
    private const float HIT_ALPHA = 0.8f;

    /// <summary>A chapter's id, "timed", "comingsoon", or empty for a button that takes no part.</summary>
    [Stored] private string chapterId = "";
    [Stored] private bool ShineUntilCompleted = false;
    // What it looks like as long as it has levels to win: rays behind it, and an amber sign.
    [Stored] private SceneObject? Shine = null;
    [Stored] private SceneObject? Glow = null;

    /// <summary>The sign of a locked place.</summary>
    [Stored] private SceneObject? Lock = null;

    /// <summary>The sign at all other times.</summary>
    [Stored] private SceneObject? Sign = null;
    [Stored] private SceneObject? ExtraIcon = null;
    [Stored] private Image Image = null!;
    [Stored] private ClipPlayer? StateAnimation = null;

    /// <summary>Holds all that can be seen and pressed, and is inactive until the map reveals the button.</summary>
    [Stored] private ClipPlayer? Entrance = null;

    private MapScrollToItem? ScrollToItem;
    private FeatureUnlockData? _featureUnlockData;
    private bool _lockedByLevel;
    private MapController? _mapController;

    public string ChapterID => chapterId;

    public State campaignState { get; private set; } = State.LOCKED;

    private bool IsTimed => chapterId == Const.DAILY_DUNGEON_CHAPTER_ID;

    public void SetMapButtonController(MapController map, State state, Action? callback)
    {
        _mapController = map;
        SetRevealed(true);
        Entrance.Live()?.Play();
        SetMapButtonState(state, callback);
    }

    /// <param name="callback">Called once the state's clip has ended.</param>
    public void SetMapButtonState(State state, Action? callback)
    {
        bool locked = state == State.LOCKED || _lockedByLevel;
        campaignState = locked ? State.LOCKED : state;
        ShowSign(locked);
        if (campaignState != State.SELECTED)
            ShowExtraIcon(!locked);
        Run(StateAnimation.PlayWithCallback(
            campaignState switch
            {
                State.LOCKED => MapButtonStateAnimations.LOCKED,
                State.ON => MapButtonStateAnimations.ON,
                _ => MapButtonStateAnimations.HIGHLIGHT,
            },
            callback));
    }

    [Handler]
    public void OnClick()
    {
        // The map has not revealed it yet.
        if (Entrance is { Object.Active: false })
            return;
        if (campaignState == State.LOCKED)
            GlobalCalloutsController.ShowCallout(GetRefusal());
        else if (_mapController.Live() is { } map && map.SelectedChapterID != chapterId)
        {
            map.SelectMap(this);
            Select();
        }
    }

    public void Select()
    {
        ScrollToItem?.Scroll();
        campaignState = State.SELECTED;
        StateAnimation.Live()?.Play(MapButtonStateAnimations.HIGHLIGHT);
        Object.SiblingIndex = int.MaxValue;
    }

    public void DeSelect()
    {
        if (campaignState == State.SELECTED)
            StateAnimation.Live()?.Play(MapButtonStateAnimations.ON);
    }

    public void ShowExtraIcon(bool show) => ExtraIcon.SafeSetActive(show);

    /// <summary>The daily dungeons open at a player level, and only while one runs.</summary>
    public void UpdateView()
    {
        _featureUnlockData ??= Gamedata.FeatureUnlock.FindByPK(DAILY_DUNGEON_FEATURE);
        int level = ServiceLocator.Require<IUserStatProvider>().UserStat?.Level ?? 0;
        _lockedByLevel = _featureUnlockData == null || level < _featureUnlockData.LevelRequirement;
        bool isOpen = !_lockedByLevel && ServiceLocator.Require<TimedDungeonsManager>().GetDungeonCount() > 0;
        SetMapButtonState(isOpen ? State.ON : State.LOCKED, null);
    }

    // Not in the template, where naming a place's picture shows all that the picture lies in.
    protected override void OnCreate() => SetRevealed(false);

    protected override void OnStart()
    {
        Image.HitAlpha = HIT_ALPHA;
        ScrollToItem = Get<MapScrollToItem>();
        if (!IsTimed)
            return;
        Listen(USER_STATS_UPDATED, UpdateView);
        UpdateView();
    }

    private void SetRevealed(bool isRevealed)
    {
        Entrance.SafeSetActive(isRevealed);
        Get<Control>()?.Interactable = isRevealed;
    }

    private string GetRefusal() =>
        _lockedByLevel ? LocalizeText("ID_FEATURE_LOCKED_CALLOUT", _featureUnlockData?.LevelRequirement ?? 0)
        : LocalizeText(chapterId == COMING_SOON ? "ID_COMING_SOON" : "ID_CAMPAIGN_LOCKED");

    private void ShowSign(bool locked)
    {
        bool shines = !locked && ShineUntilCompleted && Glow != null && HasUnplayedLevel();
        Shine.SafeSetActive(shines);
        Glow.SafeSetActive(shines);
        Lock.SafeSetActive(locked);
        Sign.SafeSetActive(!locked && !shines);
    }

    private bool HasUnplayedLevel()
    {
        var campaigns = ServiceLocator.Require<CampaignManager>();
        return Gamedata.ChapterLevels.GetLevelForChapterAndDifficulty(chapterId, Normal)
            .Exists(level => campaigns.GetUserCampaignLevel(level.ID) is not { HasBeenPlayed: true });
    }
}
