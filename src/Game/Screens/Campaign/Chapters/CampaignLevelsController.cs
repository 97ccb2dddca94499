/*
 * Shows one chapter's levels twice, as cards in a scroll view and as lanterns on the chapter's
 * map. Init joins the levels with the player's records, marks one as next, and hands the same
 * config objects to both displays. The scroll view then pulls its cards through CellCount,
 * GetCellPath and SetCell. A press on a card or on a lantern ends in OpenLevel.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The list of a chapter's levels. It begins at the level that comes next.</summary>
public sealed class CampaignLevelsController : UIComponentBase, IScrollViewDelegate
{
    public sealed class Config
    {
        public required CampaignChapterData ChapterData;
        public required List<ChapterLevelData> ChapterLevels;
        public required string Difficulty;
    }

    [Stored] private Label? _ChapterText = null;
    [Stored] private ScrollView? _ScrollView = null;

    /// <summary>Shows the levels as lanterns on a picture of the chapter.</summary>
    [Stored] private ChapterMapController? _Map = null;

    private List<LevelCellController.Config> _cellConfigs = [];
    private Config? _config;

    /// <summary>Opens the window of a level, from where it is fought.</summary>
    public static void OpenLevel(LevelCellController.Config level) =>
        WindowsManager.Open<LevelInfoController>(
            level.LevelModel.ChapterID == Const.TUTORIAL_CHAPTER_ID ? Const.TRAINING_ISLAND_LEVEL_INFO_SCREEN_PREFAB : Const.LEVEL_INFO_SCREEN_PREFAB,
            UILayer.POPUP)
        ?.Configure(new LevelInfoController.Config
        {
            LevelData = level.LevelModel,
            CampaignLevel = level.CampaignLevel,
            PartyProvider = ServiceLocator.Require<PartyManager>(),
            MultipleParties = true,
        });

    public void Init(Config config)
    {
        _config = config;
        _ChapterText?.Text = LocalizeText(config.ChapterData.GetLocalizedName());
        // Filled before the scroll view is marked dirty, because the view reads its count and
        // cells from this list.
        _cellConfigs = CreateCells(config.ChapterLevels);
        _ScrollView?.Delegate = this;
        _ScrollView?.SetDirty();
        int highlighted = FindHighlighted(_cellConfigs);
        if (highlighted >= 0)
        {
            // Set before _Map.Show, since each lantern reads IsHighlighted as soon as it is shown.
            _cellConfigs[highlighted].IsHighlighted = true;
            _ScrollView?.ScrollToIndex(highlighted, immediate: false);
        }
        _Map?.Show(config.ChapterData, config.Difficulty, _cellConfigs, OpenLevel);
    }

    public int CellCount() => _cellConfigs.Count;

    public string GetCellPath(int index) => _config?.ChapterData.gameMode == "timedungeon"
        ? Const.DAILY_DUNGEON_LEVEL_CELL_PREFAB
        : Const.CAMPAIGN_LEVELS_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<LevelCellController>()?.Init(_cellConfigs[index], OnLevelSelected);

    /// <summary>
    /// LevelConfig can't be null here: a cell reports a click only when it holds an unlocked
    /// config.
    /// </summary>
    public void OnLevelSelected(LevelCellController cell) => OpenLevel(cell.LevelConfig!);

    [Handler]
    public void OnRewardClick()
    {
        if (_config != null)
            WindowsManager.Open<ChapterRewardsController>(Const.POSSIBLE_REWARDS_SCREEN_PREFAB, UILayer.POPUP)
                ?.Configure(new ChapterRewardsController.Config { chapterData = _config.ChapterData, difficulty = _config.Difficulty });
    }

    /// <summary>
    /// The last open level before the first locked one. When all are open it is the last, and once that has a star, the
    /// first again.
    /// </summary>
    /// <returns>-1 when there is no level.</returns>
    public static int FindHighlighted(List<LevelCellController.Config> levels)
    {
        // The search skips the first level, so a hit always has a level before it: open, open,
        // locked gives 2 and returns 1. Min keeps the start index valid for an empty list.
        int locked = levels.FindIndex(Math.Min(1, levels.Count), level => !level.Unlocked);
        if (locked > 0)
            return locked - 1;
        // Reached when nothing after the first level is locked. An empty list fails the pattern
        // and gives 0 - 1 = -1, which Init takes as nothing to highlight.
        return levels is [.., { CampaignLevel: { } record }] && record.HasAStar() ? 0 : levels.Count - 1;
    }

    private static List<LevelCellController.Config> CreateCells(List<ChapterLevelData> levels)
    {
        var campaigns = ServiceLocator.Require<CampaignManager>();
        // Sorted by level number because FindHighlighted treats neighbours in the list as
        // consecutive levels. A null record marks the level as locked.
        return [.. levels.OrderBy(level => level.Level).Select(level => new LevelCellController.Config
        {
            LevelModel = level,
            CampaignLevel = campaigns.GetUserCampaignLevel(level.ID),
        })];
    }
}
