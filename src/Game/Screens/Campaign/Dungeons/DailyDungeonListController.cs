/*
 * Keeps a list of timed dungeons beside the levels of the selected one. Rebuild creates the cell
 * and level configs, marks the scroll view dirty and passes the selected dungeon's levels to the
 * CampaignLevelsController. It runs on Configure, on a new difficulty, when a running dungeon's
 * timer ends and when the dungeons are updated. Running dungeons come first in the list, so one
 * index serves both for their cells and for their levels. The selected chapter and the difficulty
 * live in the config and so outlast a rebuild.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>The dungeons that are open for a limited time, those to come, and the levels of the selected one.</summary>
public sealed class DailyDungeonListController : SarvikWindowController, IWindowConfigurable, IScrollViewDelegate
{
    public sealed class Config : WindowConfig
    {
        /// <summary>The dungeon to select; null: the first.</summary>
        public CampaignChapterData? CurrentChapterData;

        /// <summary>Empty means "normal".</summary>
        public string Difficulty = "";
    }

    [Stored] private ScrollView ScrollView = null!;
    [Stored] private CampaignLevelsController LevelsController = null!;

    /// <summary>
    /// Running dungeons first, then the upcoming ones. A config's ButtonIndex is its position here.
    /// </summary>
    private readonly List<DailyDungeonCellController.Config> cellConfigs = [];

    /// <summary>Of the running dungeons, which are the first cells.</summary>
    private readonly List<CampaignLevelsController.Config> levelConfigs = [];
    /// <summary>
    /// The cells on display by index, for moving the highlight without a refresh.
    /// </summary>
    private readonly Dictionary<int, DailyDungeonCellController> listCells = [];
    private Config config = new();
    private DifficultyDropdown? difficulties;
    /// <summary>
    /// An index into cellConfigs and, while any dungeon runs, into levelConfigs too.
    /// </summary>
    private int selectedCell;

    public WindowConfig WinConfig => config;

    private static TimedDungeonsManager Dungeons => ServiceLocator.Require<TimedDungeonsManager>();

    public void Configure(WindowConfig? config)
    {
        // Never null afterwards, so the other methods use it without a check.
        this.config = config as Config ?? new();
        if (this.config.Difficulty.Length == 0)
            this.config.Difficulty = MapButtonController.Normal;
        ScrollView.Delegate = this;
        // Comes before the dropdown, because it may fill in CurrentChapterData, which the dropdown
        // reads.
        Rebuild();
        SetDropdownWidgetOptions();
    }

    /// <summary>
    /// Passes the same config again, which keeps the chosen chapter and difficulty.
    /// </summary>
    public void RefreshList() => Configure(config);

    public int CellCount() => cellConfigs.Count;

    public string GetCellPath(int index) => Const.DAILY_DUNGEON_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell)
    {
        if (cell.Get<DailyDungeonCellController>() is not { } shown)
            return;
        // Set here and not when the config is built, since the selection may have moved before the
        // cell comes into view.
        cellConfigs[index].IsHighlighted = index == selectedCell;
        shown.Init(cellConfigs[index]);
        listCells[index] = shown;
    }

    public void SelectCell(int index)
    {
        // Indexes past the level configs belong to upcoming dungeons: with 2 running and 3
        // upcoming, 2 to 4 are ignored.
        if (index == selectedCell || index >= levelConfigs.Count)
            return;
        // The old highlight has to go while selectedCell still names the old cell.
        SetHighlight(selectedCell, false);
        SetHighlight(index, true);
        selectedCell = index;
        // Remembered as a chapter, because its index may differ after the next rebuild.
        config.CurrentChapterData = levelConfigs[index].ChapterData;
        SetDropdownWidgetOptions();
        SetLevels();
    }

    public override void OnReturn()
    {
        base.OnReturn();
        SetDropdownWidgetOptions();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Listen(GameEventsConstants.ON_TIMED_DUNGEON_UPDATED, RefreshList);
    }

    // Not with the feature, which opens the campaign map first.
    protected override void OnStart()
    {
        base.OnStart();
        FtueManager.CheckAndStartSequence("fte_dailydungeon", isPrefix: true);
    }

    private void OnValueChanged(string difficulty)
    {
        if (difficulty == config.Difficulty)
            return;
        config.Difficulty = difficulty;
        Rebuild();
    }

    /// <summary>
    /// Forgets the selection, so that AddRunning takes the first dungeon still running.
    /// </summary>
    private void OnTimerExpired()
    {
        (selectedCell, config.CurrentChapterData) = (0, null);
        Rebuild();
    }

    private void Rebuild()
    {
        BuildConfigList();
        // The stored cells belong to the old indexes; SetCell enters them again as they are
        // filled.
        listCells.Clear();
        ScrollView.SetDirty();
        SetLevels();
    }

    private void BuildConfigList()
    {
        cellConfigs.Clear();
        levelConfigs.Clear();
        // Added before the upcoming ones, which keeps the indexes of cellConfigs and levelConfigs
        // equal for running dungeons.
        var running = Dungeons.GetTimedDungeons().FindAll(Dungeons.IsDungeonActive);
        foreach (var dungeon in running)
            if (Gamedata.CampaignChapters.FindByPK(dungeon.GID) is { } chapter)
                AddRunning(dungeon, chapter);
        // One that is open every day would stand there twice, once open and once locked.
        foreach (var dungeon in Dungeons.GetUpcomingTimedDungeons().Where(coming => !running.Exists(open => open.GID == coming.GID)))
            if (Gamedata.CampaignChapters.FindByPK(dungeon.GID) is { } chapter)
                cellConfigs.Add(CreateCell(dungeon, chapter));
        // The list may have become shorter than it was when the player selected.
        selectedCell = Math.Clamp(selectedCell, 0, Math.Max(0, levelConfigs.Count - 1));
    }

    private void AddRunning(TimedDungeon dungeon, CampaignChapterData chapter)
    {
        // Without a wanted chapter the first running dungeon becomes the selected one.
        config.CurrentChapterData ??= chapter;
        // The count is the index that this dungeon's cell gets further down, so it must be read
        // before the cell is added.
        if (chapter.ID == config.CurrentChapterData.ID)
            selectedCell = cellConfigs.Count;

        var levels = Gamedata.ChapterLevels.GetLevelForChapterAndDifficulty(chapter.ID, config.Difficulty);
        var campaigns = ServiceLocator.Require<CampaignManager>();
        levelConfigs.Add(new() { ChapterData = chapter, ChapterLevels = levels, Difficulty = config.Difficulty });
        var cell = CreateCell(dungeon, chapter);
        // One level without a record or not yet played is enough to make this false; a list
        // without levels makes it true.
        cell.IsCompleted = levels.TrueForAll(level => campaigns.GetUserCampaignLevel(level.ID) is { HasBeenPlayed: true });
        (cell.IsUpcoming, cell.OnTimerExpired) = (false, OnTimerExpired);
        cellConfigs.Add(cell);
    }

    /// <summary>
    /// Must be called before the cell is added, as the current count becomes its ButtonIndex. Cells
    /// start as upcoming, and AddRunning changes that for open dungeons.
    /// </summary>
    private DailyDungeonCellController.Config CreateCell(TimedDungeon dungeon, CampaignChapterData chapter) => new()
    {
        ButtonIndex = cellConfigs.Count,
        TimedDungeon = dungeon,
        ChapterData = chapter,
        OnClick = SelectCell,
        IsUpcoming = true,
    };

    /// <summary>
    /// Does nothing for an index whose cell hasn't been shown; SetCell gives it the right highlight
    /// later.
    /// </summary>
    private void SetHighlight(int index, bool isHighlighted) => listCells.GetValueOrDefault(index).Live()?.SetHighlight(isHighlighted);

    private void SetLevels()
    {
        // False only when no dungeon is running, since selectedCell is clamped to the level
        // configs.
        if (selectedCell < levelConfigs.Count)
            LevelsController.Init(levelConfigs[selectedCell]);
    }

    private void SetDropdownWidgetOptions()
    {
        // One instance is kept, while its options are set anew for each chapter, difficulty and
        // return to the window.
        difficulties ??= new(LocalizationProvider);
        difficulties.Show(
            _topBar.Live()?.GetWidgetInstance<TopBarDropDownWidget>(WidgetType.Dropdown), config.CurrentChapterData, config.Difficulty, OnValueChanged);
    }
}
