/*
 * Fills a list button from the Config given to Init and, on a click, hands that config's
 * ButtonIndex to its callback, so that the receiver can tell which achievement was chosen.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>An achievement as a button in a list.</summary>
public sealed class AchievementCellContoller : UIComponentBase
{
    public sealed class Config
    {
        public int ButtonIndex;
        public required Achievement UserAchievement;
        public required AchievementData AchievementInfo;
        public Action<int>? OnClick;
        public bool IsHighlighted;
    }

    [Stored] private ButtonBaseController _Button = null!;
    [Stored] private Image _Icon = null!;
    [Stored] private Label _Title = null!;
    [Stored] private ProgressWidgetsController _ProgressBar = null!;

    private Config? config;

    public void Init(Config config)
    {
        this.config = config;
        // Highlighting is done through the button's state, so a row that is not highlighted must
        // be set back to ACTIVE.
        _Button.SetState(config.IsHighlighted ? ButtonState.SELECTED : ButtonState.ACTIVE);
        _Icon.Sprite = UIPrefabsManager.LoadSpriteOrDefault(Const.CAMPAIGN_ICONS_DIR + config.AchievementInfo.Icon, Const.DAILY_DUNGEON_CELL_DEFAULT_ICON);
        _Title.Text = LocalizeText(config.AchievementInfo.Title);
        _ProgressBar.Set(0, 0);
    }

    /// <summary>
    /// Does nothing before Init has run or when the config has no callback.
    /// </summary>
    [Handler]
    public void OnClick() => config?.OnClick?.Invoke(config.ButtonIndex);
}
