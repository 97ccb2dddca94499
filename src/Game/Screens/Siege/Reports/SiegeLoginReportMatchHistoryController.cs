/*
 * Lists the battles that SiegeLoginReportController passes on, as rows of the defense history.
 * Init converts them with the helper of SiegeHistoryListController, and the scroll view then asks
 * this window for the count, prefab and content of its rows.
 */
using Brask.Client.Model;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The attacks that the report at login has counted.</summary>
public sealed class SiegeLoginReportMatchHistoryController : SarvikWindowController, IScrollViewDelegate
{
    [Stored] private ScrollView ScrollView = null!;

    private List<SiegeHistoryCellController.Config> matchInfoConfigs = [];

    public void Init(List<Battle<SiegeBattlePayload>> battles)
    {
        matchInfoConfigs = SiegeHistoryListController.GetConfigsFromHistory(SiegeHistoryListController.HistoryType.Defense, battles);
        // Comes after the configs are built, so the scroll view can't ask for rows before they
        // exist.
        ScrollView.Delegate = this;
        ScrollView.SetDirty();
        FtueManager.CheckAndStartSequence("fte_siege_history", isPrefix: true);
    }

    public int CellCount() => matchInfoConfigs.Count;

    public string GetCellPath(int index) => Const.SIEGE_MATCH_HISTORY_CELL_CONTAINER_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<SiegeHistoryCellController>()?.Init(matchInfoConfigs[index]);
}
