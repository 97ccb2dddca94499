/*
 * Shows a timed dungeon in one of two states, running or upcoming, which decides the timer, the
 * banner, the lock and whether the button reacts. DailyDungeonListController builds the config and
 * calls Init. Later it only moves the highlight through SetHighlight, and it gets clicks back as
 * an index.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A daily dungeon with the time until it closes, or until it opens.</summary>
public sealed class DailyDungeonCellController : UIComponentBase
{
    public sealed class Config
    {
        /// <summary>
        /// The cell's position in the list, handed back to OnClick.
        /// </summary>
        public required int ButtonIndex;
        public required TimedDungeon TimedDungeon;
        public required CampaignChapterData ChapterData;
        public Action<int>? OnClick;
        public bool IsHighlighted;

        /// <summary>Every level has been played.</summary>
        public bool IsCompleted;
        public bool IsUpcoming;
        /// <summary>
        /// Filled by the list for running dungeons only.
        /// </summary>
        public Action? OnTimerExpired;
    }

    [Stored] private Image? Icon = null;
    [Stored] private Label? NameText = null;
    [Stored] private SceneObject? CompleteBanner = null;
    [Stored] private SceneObject? UpcomingBanner = null;
    [Stored] private SceneObject? Locked = null;
    [Stored] private TimerWidgetController? TimerWidget = null;
    [Stored] private ButtonBaseController ButtonController = null!;

    private Config? config;

    public void Init(Config config)
    {
        this.config = config;
        SetHighlight(config.IsHighlighted);
        // A chapter without an icon of its own gets the default one.
        Icon?.Sprite = UIPrefabsManager.LoadSpriteOrDefault(Const.CAMPAIGN_ICONS_DIR + config.ChapterData.Icon, Const.DAILY_DUNGEON_CELL_DEFAULT_ICON);
        NameText?.Text = LocalizeText(config.ChapterData.GetLocalizedName());
        ShowTime(config);
        CompleteBanner.SafeSetActive(config.IsCompleted);
        UpcomingBanner.SafeSetActive(config.IsUpcoming);
        Locked.SafeSetActive(config.IsUpcoming);
        // An upcoming dungeon can't be selected, as the list holds no levels for it.
        ButtonController.Interactable = !config.IsUpcoming;
    }

    [Handler]
    public void OnClickedCell() => config?.OnClick?.Invoke(config.ButtonIndex);

    /// <summary>
    /// The highlight is a state of the button, so it can change without filling the cell again.
    /// </summary>
    public void SetHighlight(bool isHighlighted) => ButtonController.SetState(isHighlighted ? ButtonState.SELECTED : ButtonState.ACTIVE);

    private void ShowTime(Config config)
    {
        // Counts to the start for an upcoming dungeon and to the end for a running one, each with
        // its own text.
        double time = config.IsUpcoming ? config.TimedDungeon.AdjustedStartTime : config.TimedDungeon.AdjustedEndTime;
        string format = config.IsUpcoming ? "ID_DAILY_DUNGEON_CELL_UPCOMING_TIME_TEXT_FORMAT" : "ID_DAILY_DUNGEON_CELL_TIME_TEXT_FORMAT";
        // A time of zero or less starts no timer.
        if (time > 0)
            TimerWidget?.Init(time, config.OnTimerExpired, LocalizeText(format));
    }
}
