/*
 * Fills its column of buttons from the configuration, then passes the completion callback on to
 * the size copy, if its object has one.
 */
using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A tooltip with buttons: what can be done with a card.</summary>
public sealed class ButtonListTooltipController : UIComponentBase, ITooltipObject
{
    [Stored] private ButtonListWidgetController? _ButtonList = null;
    [Stored] private Vector2 _Offset = default;

    public void Init(ButtonListWidgetController.Config config) => _ButtonList.Live()?.Init(config);

    public void InitTooltipObject(object? config, Action loadCompleted)
    {
        if (config is ButtonListWidgetController.Config buttons)
            Init(buttons);
        // Without a size to copy there is nothing to wait for, so completion is reported at once.
        if (Get<CopyRectComponent>() is { } size)
            size.CopyRect(loadCompleted);
        else
            loadCompleted();
    }

    public Vector2 GetOffsetVector() => _Offset;

    public UIRect GetTooltipRectTransform() => Rect;
}
