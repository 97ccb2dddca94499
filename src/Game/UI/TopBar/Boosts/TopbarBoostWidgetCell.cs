/*
 * Fills one row of the boost tooltip from an IModifier: title, description, icon and remaining
 * time. The tooltip calls Init first and then reads DescriptionLineCount to choose the row's
 * height.
 */
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>One active boost: what it does and how long it lasts.</summary>
public sealed class TopbarBoostWidgetCell : UIComponentBase
{
    public sealed class Config
    {
        public required IModifier Modifier;

        /// <summary>Called when the boost ends.</summary>
        public Action? OnComplete;
    }

    private const string TIMER_FORMAT = " " + Const.INLINE_ICON_TIME + " {0}";

    [Stored] private Label? _Title = null;
    [Stored] private Label? _Description = null;
    [Stored] private TimerWidgetController? _Timer = null;
    [Stored] private Image? _Image = null;

    /// <summary>
    /// Depends on the text that Init sets, so read it afterwards. Without a description label it is
    /// 1.
    /// </summary>
    public int DescriptionLineCount => _Description?.LineCount ?? 1;

    public void Init(Config? config, Action? onLoadingComplete = null)
    {
        if (config?.Modifier is not { } boost)
            return;
        _Title.SafeSetText(LocalizeText(boost.Title));
        // The conditions are described one by one, joined with spaces and passed as an argument to
        // the boost's own description.
        _Description.SafeSetText(LocalizeText(boost.Description, string.Join(' ', boost.Condition.Select(Describe))));
        _Image?.Sprite = UIPrefabsManager.LoadSprite(Const.GLOBAL_MODIFIERS_ICONS_DIR + boost.Icon);
        _Timer?.Init(boost.EndTime, config.OnComplete, TIMER_FORMAT);
        onLoadingComplete?.Invoke();
    }

    private string Describe(ModifierCondition condition)
    {
        // Parameters "a" and "b" become "a, b."; an empty list gives an empty string without the
        // full stop.
        string parameters = string.Join(", ", condition.Paramaters.Select(LocalizeText));
        return LocalizeText(condition.Description, condition.Paramaters.Count > 0 ? parameters + "." : "");
    }
}
