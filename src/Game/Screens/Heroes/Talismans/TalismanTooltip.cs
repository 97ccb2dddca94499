/*
 * Passes the talisman from its config to a stat summary and reports back when the tooltip is
 * filled.
 */
using System.Numerics;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The tooltip that describes a talisman.</summary>
public sealed class TalismanTooltip : UIComponentBase, ITooltipObject
{
    public sealed class Config
    {
        public Talisman? Talisman;
    }

    [Stored] private Vector2 _TooltipOffset = default;
    [Stored] private TalismanStatSummaryWidget? _TalismanStatSummaryWidget = null;

    public void InitTooltipObject(object? config, Action loadCompleted)
    {
        // A missing config, or one of another type, gives the summary a null talisman instead of
        // throwing.
        _TalismanStatSummaryWidget?.Init(new() { Talisman = (config as Config)?.Talisman });
        // A CopyRectComponent is handed the callback; without one it is called at once.
        if (Get<CopyRectComponent>() is { } size)
            size.CopyRect(loadCompleted);
        else
            loadCompleted();
    }

    public Vector2 GetOffsetVector() => _TooltipOffset;

    public UIRect GetTooltipRectTransform() => Rect;
}
