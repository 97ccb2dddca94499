/*
 * Lists the tower's floors and keeps the list, the selection and the floor details in step. Init
 * builds the floors from the player's run and the season, lays them out, scrolls to the selected
 * one and shows its details; the leaderboard standing follows when the server answers. Floors are
 * counted from the foot but rows from the top, so GetRow translates wherever the two meet. A click
 * on a cell comes back through SelectCell.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The tower's floors, the lowest at the foot, and the player's standing in the season.</summary>
public sealed class PitOfDespairFloorListController : SarvikTabViewCell, IScrollViewDelegate
{
    private const string DIFFICULTY = "normal";
    private const float CELL_HEIGHT = 107;

    [Stored] private ScrollView ScrollView = null!;
    [Stored] private PitOfDespairFloorInfoController FloorInfoController = null!;
    [Stored] private Label RankText = null!;
    [Stored] private Label FloorText = null!;
    [Stored] private Label OverallTimeText = null!;

    private List<PitFloors.Floor> floors = [];
    private double endTime;
    /// <summary>
    /// Larger than any index, so that the clamp in BuildConfigList turns it into the top floor if
    /// no floor is current: with 10 floors it becomes 9.
    /// </summary>
    private int selectedCell = int.MaxValue;

    private static PODManager Tower => ServiceLocator.Require<PODManager>();

    public override void Init(SarvikWindowController parent, object? tabConfig)
    {
        base.Init(parent, null);
        // Must come first: the alignment needs the number of floors, and the scrolling needs the
        // selection.
        BuildConfigList();
        AlignFloorsToBottom();
        ScrollView.Delegate = this;
        ScrollView.SetDirty();
        ScrollView.ScrollToIndex(GetRow(selectedCell), immediate: true);
        SetFloorInfo();
        Tower.GetLeaderboards(error =>
        {
            // The answer may come after the page is gone; on an error the standing is left as it
            // was.
            if (error == null && !Destroyed)
                SetUpUserPODInfo();
        });
    }

    public int CellCount() => floors.Count;

    public string GetCellPath(int index) => Const.POD_FLOOR_CELL_PREFAB;

    public void SetCell(int index, ScrollViewCell cell)
    {
        // The translation is its own inverse, so it serves both ways: with 10 floors, row 0 is
        // floor 9 and floor 9 is row 0.
        int floor = GetRow(index);
        cell.Get<PitOfDespairFloorCellController>()?.Init(new()
        {
            ButtonIndex = floor,
            LevelData = floors[floor].Level,
            State = floors[floor].State,
            IsCheckpoint = floors[floor].IsCheckpoint,
            IsHighlighted = floor == selectedCell,
            OnClick = SelectCell,
        });
    }

    public void SelectCell(int index)
    {
        if (index == selectedCell)
            return;
        // Highlight works on selectedCell, so the old cell must be cleared before the index
        // changes.
        Highlight(false);
        selectedCell = index;
        Highlight(true);
        SetFloorInfo();
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        // The view's height can change while the page is open; the list is marked dirty only if
        // the padding really changed.
        if (AlignFloorsToBottom())
            ScrollView.SetDirty();
    }

    /// <summary>A few floors fill only the lower part of the view.</summary>
    /// <returns>Whether the floors have to move.</returns>
    private bool AlignFloorsToBottom()
    {
        // Three floors in a view of 600 leave 600 - 321 = 279 free above them; ten need 1070 and
        // get no padding.
        float top = Math.Max(0, ScrollView.Rect.Size.Y - (floors.Count * CELL_HEIGHT));
        if (top == ScrollView.Padding.Y)
            return false;
        ScrollView.Padding = ScrollView.Padding with { Y = top };
        return true;
    }

    /// <summary>The rows run from the top of the tower to its foot.</summary>
    private int GetRow(int floor) => floors.Count - 1 - floor;

    /// <summary>
    /// A floor scrolled out of view may have no cell, and nothing happens then; SetCell gives it
    /// the right highlight when it appears.
    /// </summary>
    private void Highlight(bool isHighlighted) =>
        ScrollView.GetCellByIndex(GetRow(selectedCell))?.Get<PitOfDespairFloorCellController>()?.SetHighlight(isHighlighted);

    private void BuildConfigList()
    {
        // Without a run or a season the list is empty, and SetFloorInfo hides the details.
        if (Tower.GetUserPOD() is not { } run || Gamedata.PitOfDespairs.FindByPK(Tower.GetCurrentPOD()?.GID) is not { } season)
        {
            floors = [];
            return;
        }
        floors = PitFloors.Build(Gamedata.ChapterLevels.GetLevelForChapterAndDifficulty(season.Chapter, DIFFICULTY), run, season.Checkpoints);

        // With all floors won, the run has nothing to lose any more, and the selection stays where it was: at first at the top.
        int current = floors.FindIndex(floor => floor.State == PitOfDespairFloorCellController.CellState.Current);
        // The run's length is given in hours and added as seconds: 48 hours add 172800. An end
        // time of 0 makes the floor details hide the timer.
        endTime = current < 0 ? 0 : run.StartTime + TimeSpan.FromHours(season.RunDuration).TotalSeconds;
        // The inner Max keeps the upper bound at 0 for an empty list, since Clamp throws if it
        // lies below the lower one.
        selectedCell = Math.Clamp(current >= 0 ? current : selectedCell, 0, Math.Max(0, floors.Count - 1));
    }

    private void SetFloorInfo()
    {
        FloorInfoController.SafeSetActive(floors.Count > 0);
        // The selection is a valid index only when there are floors.
        if (floors.Count > 0)
            FloorInfoController.Init(new() { LevelData = floors[selectedCell].Level, State = floors[selectedCell].State, EndTime = endTime });
    }

    private void SetUpUserPODInfo()
    {
        var standing = Tower.UserPODLeaderboardEntry;
        RankText.Text = standing == null ? Const.NO_TIME_IN_POD : $"{standing.Rank}";
        FloorText.Text = standing == null ? Const.NO_TIME_IN_POD : $"{standing.Score}";
        // Timestamp is used here as a length in seconds, not as a date: 125 is shown as 2 and 5,
        // and 0 or no standing as the placeholder.
        int seconds = (int)(standing?.Timestamp ?? 0);
        OverallTimeText.Text = seconds > 0 ? LocalizeText("ID_POD_TIME_FORMAT_TEXT", seconds / 60, seconds % 60) : Const.NO_TIME_IN_POD;
    }
}
