/*
 * Builds a side bar from the game data rows for its _SideBarName and serves them as cells to the
 * scroll view, which reads _sidebarData by index. On the timed bar OnStart first has outdated
 * daily challenges fetched; then SetUp reads the entries, sizes the bar and reports to the
 * SideBarManager, which starts the slide in. OnNewDay replaces the entries later on.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A vertical bar of feature icons: the main bar on the right, or the bar of timed events on the left.</summary>
public sealed partial class SideBarListController : UIComponentBase, IScrollViewDelegate
{
    private const double SECONDS_PER_DAY = 86_400;

    [Stored] private string _SideBarName = "";
    [Stored] private ScrollView _scrollView = null!;
    [Stored] private ScrollArea _ScrollRect = null!;
    [Stored] private int _MaxBeforeScrolling = 5;
    [Stored] private SceneObject _SideBar = null!;
    [Stored] private SceneObject? _Background = null;
    [Stored] private SceneObject? _Frame = null;
    [Stored] private SideBarManager? _SideBarManager = null;

    /// <summary>The bar grows by this height for each visible entry.</summary>
    [Stored] private float entryHeight = 80;

    private List<SideBarData> _sidebarData = [];
    private DailyChallengesEventManager? _dailyChallengesEventManager;

    private bool IsLiveOps => _SideBarName != Const.MAIN_SIDE_BAR_TEXT;

    public int CellCount() => _sidebarData.Count;

    public string GetCellPath(int index) => Const.HUB_SIDE_BAR_ICON_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<SideBarIcon>()?.Init(new() { Data = _sidebarData[index] });

    /// <summary>Another event may run from today on.</summary>
    [Handler]
    public void OnNewDay()
    {
        // The main bar has no manager, so the pattern fails for it and nothing is fetched.
        if (_dailyChallengesEventManager is not { IsOutdated: true } challenges)
            return;
        challenges.GetUserDailyChallengeEvent(_ =>
        {
            // The answer may come after the bar was destroyed.
            if (Destroyed)
                return;
            _sidebarData = ReadEntries();
            _scrollView.SetDirty();
        });
    }

    protected override void OnStart()
    {
        if (_SideBarName.Length == 0)
            return;

        _dailyChallengesEventManager = IsLiveOps ? ServiceLocator.Require<DailyChallengesEventManager>() : null;
        if (_dailyChallengesEventManager is { IsOutdated: true })
            _dailyChallengesEventManager.GetUserDailyChallengeEvent(_ => SetUp());
        else
            SetUp();
    }

    private void SetUp()
    {
        if (Destroyed)
            return;

        _sidebarData = ReadEntries();
        if (_sidebarData.Count == 0)
            _SideBar.Active = false;
        else
            ShowEntries();

        // An empty bar reports too, or the other one would wait for ever.
        _SideBarManager?.SideBarFinishedLoading(this);
    }

    /// <summary>
    /// CreateEntry returns null for rows that aren't to be shown, and OfType drops them. OrderBy is
    /// stable, so entries of equal priority keep the order of the data.
    /// </summary>
    private List<SideBarData> ReadEntries() =>
        [.. Gamedata.SideBarData.GetDataForSidebarId(_SideBarName).Select(CreateEntry).OfType<SideBarData>().OrderBy(entry => entry.Priority)];

    private SideBarData? CreateEntry(SideBarData row) => row.FeatureType switch
    {
        Const.SIDE_BAR_FEATURE_TEXT => row,
        Const.SIDE_BAR_DAILY_CHALLENGE_TEXT => CreateEventEntry(row),
        _ => null,
    };

    private SideBarData? CreateEventEntry(SideBarData row)
    {
        // The row names an event's GId in Feature. Without a match FirstOrDefault gives an empty
        // pair, which fails the pattern, and the row is left out. The main bar leaves it out too,
        // as its manager is null.
        if (_dailyChallengesEventManager?.userDailyChallengeEvent?.Events.FirstOrDefault(entry => entry.Value.GId == row.Feature) is not (string id, { } challenge))
            return null;

        // The copy leaves the game data as it is. Feature becomes a name that SideBarIcon can
        // parse, and the event's key goes along as its config. A start of 1,000,000 and 7 days
        // give an ExpireTime of 1,604,800.
        return row with
        {
            Feature = nameof(SarvikFeatureNavigation.Feature.DailyChallengeEvent),
            FeatureConfig = id,
            FeatureName = "",
            ExpireTime = challenge.StartTime + SECONDS_PER_DAY * challenge.Days.Count,
        };
    }

    private void ShowEntries()
    {
        // Adds to the present size, so this may run only once. At 80 per entry and a maximum of 5,
        // three entries add 240, and eight add 400 and scroll.
        _SideBar.Rect!.SizeDelta += new System.Numerics.Vector2(0, entryHeight * Math.Min(CellCount(), _MaxBeforeScrolling));
        _scrollView.Delegate = this;
        _scrollView.SetDirty();
        _ScrollRect.Vertical = CellCount() > _MaxBeforeScrolling;
        _Background.SafeSetActive(true);
        _Frame.SafeSetActive(true);
        FollowCamera();
    }
}
