/*
 * Fills the column, shows the arrow that the configuration asks for, and then copies sizes in two
 * steps before completion is reported. CardMenu builds the configuration.
 */
using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A card's menu: a column of buttons, and an arrow to the card.</summary>
public sealed class MercenaryCardTooltipController : UIComponentBase, ITooltipObject
{
    public enum ArrowPosition
    {
        NONE = 0,
        RIGHT = 1,
        /// <summary>
        /// Names the menu's side that the arrow is on: CardMenu picks LEFT when the menu opens to
        /// the right of the card.
        /// </summary>
        LEFT = 2,
        DOWN = 3,
    }

    public sealed class Config
    {
        public ButtonListWidgetController.Config ButtonListConfig = new();
        public ArrowPosition ArrowPos;
    }

    [Stored] private ButtonListWidgetController? _ButtonListWidget = null;
    [Stored] private SceneObject? _LeftArrow = null;
    [Stored] private SceneObject? _RightArrow = null;
    [Stored] private SceneObject? _DownArrow = null;
    [Stored] private CopyRectComponent _TooltipCopyRect = null!;
    [Stored] private CopyRectComponent _LayoutCopyRect = null!;
    [Stored] private Vector2 _Offset = default;

    public void Init(Config config)
    {
        _ButtonListWidget.Live()?.Init(config.ButtonListConfig);
        // All three arrows are set here, so at most one shows, and NONE hides them all.
        _LeftArrow.SafeSetActive(config.ArrowPos == ArrowPosition.LEFT);
        _RightArrow.SafeSetActive(config.ArrowPos == ArrowPosition.RIGHT);
        _DownArrow.SafeSetActive(config.ArrowPos == ArrowPosition.DOWN);
    }

    public void InitTooltipObject(object? config, Action loadCompleted)
    {
        if (config is Config menu)
            Init(menu);
        // The tooltip copies its size only once the layout's copy has reported back; loadCompleted
        // goes to that second copy.
        _LayoutCopyRect.CopyRect(() => _TooltipCopyRect.CopyRect(loadCompleted));
    }

    public Vector2 GetOffsetVector() => _Offset;

    public UIRect GetTooltipRectTransform() => Rect;
}
