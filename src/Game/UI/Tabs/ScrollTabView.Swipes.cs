using Engine;

namespace Brask.Sarvik.UI;

// The player's finger turns the pages.
public sealed partial class ScrollTabView : IBeginDrag, IDrag, IEndDrag, IWheel
{
    private const float TOUCH = 0.01f;

    private ScrollSnap _snap = null!;
    private bool _dragging;
    private int _dragStartPage;

    public bool Dragging => _dragging;

    public void OnBeginDrag(PointerEvent e)
    {
        (_dragging, _dragStartPage) = (true, CurrentTab);
        if (!_snap.IsRunning)
            return;
        // A page on its way can be caught.
        _snap.Stop();
        ScrollArea.OnBeginDrag(e);
    }

    public void OnDrag(PointerEvent e) => _snap.Stop();

    public void OnEndDrag(PointerEvent e)
    {
        _dragging = false;
        // The view looks once more which page it rests at.
        _dirty = true;
        if (TabCount == 0 || NormalizedPosition is <= 0 or >= 1)
            return;
        int target = GetClosestTab();
        var velocity = ScrollArea.Velocity;
        if (target == CurrentTab && velocity.Length() > _InertiaCutoff)
            target += _ScrollDirection == ScrollDirection.Horizontal ? -MathF.Sign(velocity.X) : MathF.Sign(velocity.Y);
        target = Math.Clamp(Math.Clamp(target, _dragStartPage - 1, _dragStartPage + 1), 0, TabCount - 1);
        _snap.Start((int)_ScrollDirection, _cellPositionCache[target], blocksHand: false);
    }

    /// <summary>A notch turns a page: pages don't rest between two.</summary>
    public void OnWheel(PointerEvent e)
    {
        ScrollArea.StopMoving();
        if (!_snap.IsRunning)
            SelectTab(CurrentTab - MathF.Sign(e.Wheel.Y != 0 ? e.Wheel.Y : -e.Wheel.X));
    }

    private int GetClosestTab()
    {
        float position = NormalizedPosition;
        int closest = 0;
        for (int i = 1; i < _cellPositionCache.Count; i++)
            if (MathF.Abs(_cellPositionCache[i] - position) < MathF.Abs(_cellPositionCache[closest] - position))
                closest = i;
        return closest;
    }
}
