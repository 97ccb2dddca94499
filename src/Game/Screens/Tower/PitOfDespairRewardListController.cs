/*
 * Lists the reward bands of the current season, one cell for each band. Init looks them up by the
 * season's GID and marks the scroll view dirty, which then asks for the count, the prefab and the
 * content of its cells. Bands must therefore be set before SetDirty, as SetCell indexes straight
 * into them.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>What the season pays for which ranks.</summary>
public sealed class PitOfDespairRewardListController : SarvikTabViewCell, IScrollViewDelegate
{
    [Stored] private ScrollView ScrollView = null!;

    private IReadOnlyList<LeaderboardRewardsData> bands = [];

    public override void Init(SarvikWindowController parent, object? tabConfig)
    {
        base.Init(parent, null);
        bands = Gamedata.PitOfDespairPayout.FindMultipleByPK(ServiceLocator.Require<PODManager>().GetCurrentPOD()?.GID);
        ScrollView.Delegate = this;
        ScrollView.SetDirty();
    }

    public int CellCount() => bands.Count;

    public string GetCellPath(int index) => Const.POD_REWARDS_LIST_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<PitOfDespairRewardsListCellController>()?.Init(new() { RankingData = bands[index] });
}
