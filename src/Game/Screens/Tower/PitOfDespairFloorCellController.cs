/*
 * Draws one floor of the tower as a step of a slanted stair. Init takes everything from a Config:
 * texts, costs, the background for the state, the best times and the highlight. A click only
 * passes the config's index on, and the owner answers by calling SetHighlight on the cells
 * concerned. OnLateFrame shifts the step sideways according to the cell's height in the view, so
 * the stair keeps its slant while the list scrolls.
 */
using Brask.Client.Gamedata;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A floor of the tower in the list.</summary>
public sealed class PitOfDespairFloorCellController : UIComponentBase
{
    /// <summary>
    /// PitFloors.Build gives Current to one floor at most, the lowest that is not won; the floors
    /// above it are Locked.
    /// </summary>
    public enum CellState
    {
        Locked = 0,
        Current = 1,
        Completed = 2,
    }

    public sealed class Config
    {
        /// <summary>Handed to <see cref="OnClick"/>.</summary>
        public int ButtonIndex;
        public required ChapterLevelData LevelData;
        public CellState State;
        public bool IsCheckpoint;
        public bool IsHighlighted;
        public Action<int>? OnClick;
    }

    /// <summary>How far the stair moves to the right for each pixel upwards.</summary>
    private const float SLANT = 20 / 107f;

    [Stored] private UIRect Step = null!;
    [Stored] private Image Icon = null!;
    [Stored] private Label NameText = null!;
    [Stored] private Label MightText = null!;
    [Stored] private Label UserTimeText = null!;
    [Stored] private Label WorldRecordTimeText = null!;
    [Stored] private Label LevelCostText = null!;
    [Stored] private SceneObject CheckpointBanner = null!;
    [Stored] private List<SceneObject> LockedBg = [];
    [Stored] private List<SceneObject> CurrentBg = [];
    [Stored] private List<SceneObject> CompletedBg = [];
    [Stored] private SceneObject ChosenBg = null!;
    [Stored] private ButtonBaseController ButtonController = null!;

    private Config? config;

    public static Sprite? LoadIcon(ChapterLevelData level) =>
        UIPrefabsManager.LoadSpriteOrDefault(Const.CAMPAIGN_ICONS_DIR + level.Icon, Const.POD_FLOOR_CELL_DEFAULT_ICON);

    public void Init(Config config)
    {
        this.config = config;
        var level = config.LevelData;
        Icon.Sprite = LoadIcon(level);
        NameText.Text = LocalizeText(level.LocalizationName, level.Level);
        MightText.Text = LocalizeText("ID_RECOMMENDED_MIGHT", MightUtility.CalculateRecommendedMight(level, forceCalc: false));
        // GetEnergyText is empty for a floor without an energy cost, and TrimEnd then removes the
        // space left behind.
        LevelCostText.Text = $"{GameCurrency.BuildCostString(level.AdditionalCost, 1)} {PitFloors.GetEnergyText(level)}".TrimEnd();
        CheckpointBanner.Active = config.IsCheckpoint;
        UIUtility.ToggleObjects(LockedBg, config.State == CellState.Locked);
        UIUtility.ToggleObjects(CurrentBg, config.State == CellState.Current);
        UIUtility.ToggleObjects(CompletedBg, config.State == CellState.Completed);
        ShowTimes(level);
        SetHighlight(config.IsHighlighted);
    }

    [Handler]
    public void OnClickedCell() => config?.OnClick?.Invoke(config.ButtonIndex);

    public void SetHighlight(bool isHighlighted)
    {
        ButtonController.SetState(isHighlighted ? ButtonState.SELECTED : ButtonState.ACTIVE);
        ChosenBg.Active = isHighlighted;
        NameText.Color = UserTimeText.Color = LevelCostText.Color = Palette.Get(isHighlighted ? "bark" : "cream");
        MightText.Color = WorldRecordTimeText.Color = Palette.Get(isHighlighted ? "wood" : "quiet");
    }

    /// <summary>
    /// Worked out anew in each frame, because scrolling moves the content and resizing changes the
    /// view.
    /// </summary>
    protected override void OnLateFrame()
    {
        if (Object.Parent?.Rect is not { Object.Parent.Rect: { } view } content)
            return;
        // In a tall window the stair is steeper, so that its top is in view too.
        float rise = view.Size.Y - Rect.Size.Y;
        // The slant shrinks when the full one would push the top step out of the cell. With a rise
        // of 493 and 80 of spare width, 80 / 493 = 0.162 is used instead of 0.187. The 1 keeps a
        // view no taller than the cell from dividing by zero or a negative number.
        float slant = Math.Min(SLANT, (Rect.Size.X - Step.Size.X) / Math.Max(1, rise));
        // The sum in brackets is the height above the lowest place in the view. With a rise of 493
        // and the full slant, positions that add up to 0 give X = 92, and one cell of 107 lower
        // gives 72.
        Step.Position = Step.Position with { X = (rise + Rect.Position.Y + content.Position.Y) * slant };
    }

    private void ShowTimes(ChapterLevelData level)
    {
        var tower = ServiceLocator.Require<PODManager>();
        // A missing record becomes 0, which shows the text for no time; 125 is shown as 2 and 5.
        int record = tower.ActivePodStat?.TimeScoreMap.GetValueOrDefault(level.ID)?.TimeSpent ?? 0;
        WorldRecordTimeText.Text = record > 0 ? LocalizeText("ID_POD_BESTTIME", record / 60, record % 60) : LocalizeText("ID_POD_BESTTIME_NONE");
        int own = (int)(tower.GetUserPOD()?.BattleTimeMap.GetValueOrDefault(level.ID) ?? 0);
        // Needs config to be set, which Init does before it calls this method.
        UserTimeText.Object.Active = config!.State != CellState.Locked;
        UserTimeText.Text = own > 0 ? LocalizeText("ID_POD_FLOOR_CELL_TIME_TEXT", own / 60, own % 60) : LocalizeText("ID_POD_FLOOR_NO_TIME_TEXT");
    }
}
