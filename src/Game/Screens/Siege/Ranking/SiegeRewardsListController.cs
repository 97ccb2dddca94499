/*
 * Builds a config for each siege league, marks the one that the player's influence and rank lead
 * to, and hands them to the rows as the scroll view's delegate. Init runs at the start and again
 * when a season ends, replacing the whole list each time.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The siege leagues from the highest to the lowest, as a page of the siege home and in a popup.</summary>
public sealed class SiegeRewardsListController : UIComponentBase, IScrollViewDelegate
{
    [Stored] private ScrollView ScrollView = null!;

    /// <summary>Scrolls to the player's league.</summary>
    [Stored] private bool AnimateToPlayerRank = false;

    private List<SiegeRewardsListCellController.Config> configs = [];

    public int CellCount() => configs.Count;

    public string GetCellPath(int index) => Const.SIEGE_REWARDS_LIST_CELL_SMALL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => (cell as SiegeRewardsListCellController)?.Init(configs[index]);

    protected override void OnCreate()
    {
        ScrollView.Delegate = this;
        Listen(SiegeManager.SEASON_END_EVENT_ID, Init);
    }

    protected override void OnStart() => Init();

    private void Init()
    {
        var leagues = Gamedata.CastleSiegeRankings;
        int influence = ServiceLocator.Require<IUserStatProvider>().UserStat?.Influences ?? 0;
        var own = leagues.GetLeagueForScores(influence, ServiceLocator.Require<SiegeManager>().Rank);
        // AsEnumerable selects LINQ's Reverse, which yields a new sequence and leaves the shared
        // league table in its order. Without a league of the player's own, no row is highlighted.
        configs = [.. leagues.Items.AsEnumerable().Reverse().Select(league =>
            new SiegeRewardsListCellController.Config { RankingData = league, Highlight = league.ID == own?.ID })];
        ScrollView.SetDirty();
        // FindIndex gives -1 when no row is highlighted, and Max turns that into 0, the top row.
        if (AnimateToPlayerRank)
            ScrollView.ScrollToIndex(Math.Max(0, configs.FindIndex(league => league.Highlight)), immediate: false);
    }
}
