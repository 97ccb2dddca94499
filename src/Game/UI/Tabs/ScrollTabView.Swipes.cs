/*
 * Turns drags and wheel steps into page changes. A release picks a target page and starts a snap
 * towards it. OnLateFrame steps that snap and updates the current page, for as long as _dragging,
 * _dirty or a running snap calls for it.
 */
using Engine;

namespace Brask.Sarvik.UI;

// Swiping between pages.
public sealed partial class ScrollTabView : IBeginDrag, IDrag, IEndDrag, IWheel
{
    private ScrollSnap _snap = null!;
    private bool _dragging;
    private int _dragStartPage;

    public bool Dragging => _dragging;

    public void OnBeginDrag(PointerEvent e)
    {
        (_dragging, _dragStartPage) = (true, CurrentTab);
        if (!_snap.IsRunning)
            return;
        // A drag interrupts a snap in progress.
        _snap.Stop();
        ScrollArea.OnBeginDrag(e);
    }

    public void OnDrag(PointerEvent e) => _snap.Stop();

    public void OnEndDrag(PointerEvent e)
    {
        _dragging = false;
        // Check again which page is in view.
        _dirty = true;
        if (TabCount == 0 || NormalizedPosition is <= 0 or >= 1)
            return;
        int target = GetClosestTab();
        // No other page is closer, so the speed of the release decides whether to turn.
        if (target == CurrentTab)
            target += ScrollPages.GetFlick(ScrollArea, (int)_ScrollDirection, _InertiaCutoff);
        // At most one page from where the drag began: from page 2, a target of 4 becomes 3.
        target = Math.Clamp(Math.Clamp(target, _dragStartPage - 1, _dragStartPage + 1), 0, TabCount - 1);
        _snap.Start((int)_ScrollDirection, _cellPositionCache[target], blocksInput: false);
    }

    public void OnWheel(PointerEvent e)
    {
        ScrollArea.StopMoving();
        // SelectTab ignores an index past either end.
        if (ScrollArea.Enabled && !_snap.IsRunning)
            SelectTab(CurrentTab + ScrollPages.GetTurn(e));
    }

    private int GetClosestTab() => ScrollPages.GetClosest(_cellPositionCache, NormalizedPosition);
}
