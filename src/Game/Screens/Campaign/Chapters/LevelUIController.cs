/*
 * Lists the active levels of the current campaign and shows details and rewards of the selected
 * one. Configure builds the list and selects a level; a press on a cell selects another through
 * Select, which keeps highlight, details and rewards in step. The fight button loads whatever is
 * selected.
 */
using Brask.Client.Gamedata;
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A chapter's open levels beside the selected one, from where it is fought. The level window has taken its place.</summary>
public sealed class LevelUIController : SarvikWindowController, IWindowConfigurable, IScrollViewDelegate
{
    public sealed class Config : WindowConfig
    {
        public CampaignChapterData? ChapterData;

        /// <summary>The level that is selected at first; null: any.</summary>
        public ChapterLevelData? LevelData;
    }

    [Stored] private ScrollView _ScrollView = null!;
    [Stored] private UILevelDataView? _LevelView = null;
    [Stored] private UIItemRewardListView? _RewardList = null;

    /// <summary>
    /// The cells filled so far, so that Select can move the highlight without rebuilding the list.
    /// </summary>
    private readonly List<LevelCellController> cells = [];
    private List<LevelCellController.Config> levels = [];
    private LevelCellController.Config? selected;
    private Config? _config;

    public WindowConfig? WinConfig => _config;

    public void Configure(WindowConfig? config)
    {
        _config = config as Config;
        // The levels come from CurrentCampaign, not from the config's chapter, so the campaign has
        // to be set before this call. Ids without level data are dropped, and no campaign gives an
        // empty list.
        levels =
        [
            .. (ServiceLocator.Require<CampaignManager>().CurrentCampaign?.ActiveLevelMap ?? [])
                .Select(entry => (Level: Gamedata.ChapterLevels.FindByPK(entry.Key), Record: entry.Value))
                .Where(entry => entry.Level != null)
                .OrderBy(entry => entry.Level!.Level)
                .Select(entry => new LevelCellController.Config { LevelModel = entry.Level!, CampaignLevel = entry.Record }),
        ];
        _ScrollView.Delegate = this;
        _ScrollView.SetDirty();
        // Falls back to the first level if the wanted one is missing or not active. In an empty
        // list this selects null.
        Select(levels.Find(level => level.LevelModel.ID == _config?.LevelData?.ID) ?? levels.FirstOrDefault());
    }

    public int CellCount() => levels.Count;

    public string GetCellPath(int index) => Const.CAMPAIGN_LEVELS_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell)
    {
        if (cell.Get<LevelCellController>() is not { } shown)
            return;
        shown.Init(levels[index], pressed => Select(pressed.LevelConfig));
        // Must follow Init, which sets the highlight from IsHighlighted, and that is never set in
        // this window.
        shown.SetSelectedState(selected?.LevelModel.ID ?? "");
        // The scroll view may hand over the same cell for another index, and it should be kept
        // once.
        if (!cells.Contains(shown))
            cells.Add(shown);
    }

    [Handler]
    public void OnFightButton() => CombatGameManager.LoadBattleLevel(selected?.LevelModel);

    private void Select(LevelCellController.Config? level)
    {
        selected = level;
        cells.ForEach(cell => cell.SetSelectedState(level?.LevelModel.ID ?? ""));
        // With no level the highlights are cleared, but there is nothing to fill the details with.
        if (level == null)
            return;
        _LevelView?.Init(new() { LevelData = level.LevelModel, CampaignLevel = level.CampaignLevel });
        _RewardList?.Init(level.LevelModel.RewardItems);
    }
}
