using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// A scroll area inside a paged one: drags along its axis scroll it, and drags across go to the parent. Neither moves
/// during the tutorial.
/// </summary>
public sealed class NestedScrollArea : ScrollArea
{
    private ScrollArea? _parentScrollArea;
    private bool _routeToParent;

    /// <summary>Whether the current drag is routed to the parent area.</summary>
    public bool RouteToParent
    {
        get => _routeToParent && _parentScrollArea.Live() != null;
        set => _routeToParent = value;
    }

    /// <summary>Finds the parent area. Call it again after reparenting.</summary>
    public void Initialize() => _parentScrollArea = Object.Parent?.GetInParents<ScrollArea>();

    public override void OnDragReady(PointerEvent e)
    {
        if (_parentScrollArea.Live() is { } around)
            e.ForwardTo(around.Object);
        base.OnDragReady(e);
    }

    public override void OnBeginDrag(PointerEvent e)
    {
        if (FtueManager.InTutorial)
            return;
        float x = MathF.Abs(e.Delta.X), y = MathF.Abs(e.Delta.Y);
        _routeToParent = (!Horizontal && x > y) || (!Vertical && x < y);
        if (RouteToParent)
            e.ForwardTo(_parentScrollArea!.Object);
        else
            base.OnBeginDrag(e);
    }

    public override void OnDrag(PointerEvent e)
    {
        if (FtueManager.InTutorial)
            return;
        if (RouteToParent)
            e.ForwardTo(_parentScrollArea!.Object);
        else
            base.OnDrag(e);
    }

    // Always end the drag, since it may have begun before the tutorial did.
    public override void OnEndDrag(PointerEvent e)
    {
        if (RouteToParent)
            e.ForwardTo(_parentScrollArea!.Object);
        else
            base.OnEndDrag(e);
        _routeToParent = false;
    }

    protected override void OnStart() => Initialize();
}
