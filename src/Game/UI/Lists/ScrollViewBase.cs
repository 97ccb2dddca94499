using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// A virtualized list, with cells only for the visible entries. It goes on a scroll area's object. Content positions start
/// at the top left, with negative y downwards.
/// </summary>
public abstract partial class ScrollViewBase<TDelegate> : Component, IBeginDrag, IDrag, IEndDrag
    where TDelegate : class, IScrollViewDelegate
{
    /// <summary>The values are the indices of x and y in a vector.</summary>
    public enum ScrollDirection
    {
        Horizontal = 0,
        Vertical = 1,
    }

    /// <summary>Left, top, right and bottom.</summary>
    public Vector4 Padding;

    /// <summary>Between the cells.</summary>
    public Vector2 CellMargins;

    /// <summary>Cells take the size that fits the list, in place of their template's.</summary>
    public bool ForceFitCells = true;

    public ScrollDirection Direction = ScrollDirection.Horizontal;

    /// <summary>The speed of programmatic scrolling.</summary>
    public float SnapSpeed = 10;

    private static readonly Vector2 unknown = new(float.NaN);

    private protected ScrollSnap _snap = null!;

    private readonly List<Action> _afterLayout = [];
    private ScrollArea _scrollArea = null!;
    private bool _needsLayout = true;
    private Vector2 _layoutSize;
    private int _layoutCount;
    private Vector2 _lastPosition;

    /// <summary>Setting it doesn't reload the list; call <see cref="SetDirty"/>.</summary>
    public TDelegate? Delegate { get; set; }

    public ScrollArea ScrollArea => _scrollArea;

    /// <summary>Called when the player starts and stops dragging.</summary>
    public Action<bool>? IsDragging { get; set; }

    /// <summary>What it shows has changed and is not laid out yet.</summary>
    public bool NeedsLayout => _needsLayout;

    protected int Along => (int)Direction;

    protected int Across => 1 - Along;

    protected float ViewLength => Rect.Size[Along];

    protected UIRect Content => _scrollArea.Content!;

    /// <summary>Reloads everything from the delegate before the next draw.</summary>
    public void SetDirty()
    {
        ReleaseCells();
        _needsLayout = true;
    }

    public virtual void OnBeginDrag(PointerEvent e) => IsDragging?.Invoke(true);

    public virtual void OnDrag(PointerEvent e)
    {
    }

    public virtual void OnEndDrag(PointerEvent e) => IsDragging?.Invoke(false);

    protected override void OnCreate()
    {
        _scrollArea = GetOrAdd<ScrollArea>();
        _scrollArea.Content ??= new SceneObject("Content", Object).Rect;
        _snap = new(_scrollArea);
        SetContent(Vector2.Zero, Vector2.Zero);
    }

    protected override void OnFrame() => _snap.Step(SnapSpeed);

    // Update the cells after anything has moved the content, before drawing.
    protected override void OnLateFrame()
    {
        if (Delegate.Live() != null)
            UpdateCells();
    }

    protected override void OnDestroy()
    {
        _cellPool.Clear();
        Delegate = null;
    }

    /// <summary>Runs the action now, or after the pending layout and before drawing.</summary>
    protected void WhenLaidOut(Action action)
    {
        if (_needsLayout)
            _afterLayout.Add(action);
        else
            action();
    }

    /// <summary>Gives all cells their places and the content its size.</summary>
    protected abstract void Layout();

    /// <summary>Shows the cells between two distances from the content's start.</summary>
    protected abstract void ShowCells(float start, float end);

    /// <summary>Called when the view's size has changed since the last layout.</summary>
    protected virtual void OnResized()
    {
    }

    protected void SetContent(Vector2 size, Vector2 position)
    {
        SetTopLeft(Content);
        (Content.Position, Content.SizeDelta) = (position, Vector2.Max(size, Rect.Size));
        _scrollArea.Horizontal = Direction == ScrollDirection.Horizontal;
        _scrollArea.Vertical = Direction == ScrollDirection.Vertical;
    }

    protected static void SetTopLeft(UIRect rect) => rect.AnchorMin = rect.AnchorMax = rect.Pivot = new(0, 1);

    protected void LayoutNow()
    {
        ReleaseCells();
        if (_layoutSize != Rect.Size)
        {
            // The old cells don't fit any more.
            _cellPool.Clear();
            OnResized();
        }
        int count = Delegate!.CellCount();
        if (count != _layoutCount)
            Pointer.TargetsChanged(Object);
        _needsLayout = false;
        _layoutCount = count;
        _layoutSize = Rect.Size;
        _lastPosition = unknown;
        Layout();
        var actions = _afterLayout.ToArray();
        _afterLayout.Clear();
        foreach (var action in actions)
            action();
    }

    /// <summary>Checks before the next draw which entries are in view, even if nothing has moved.</summary>
    protected void InvalidateVisibleCells() => _lastPosition = unknown;

    /// <summary>How far it is scrolled; below 0 while the content is pulled beyond its start.</summary>
    protected float GetOffset() => Direction == ScrollDirection.Vertical ? Content.Position.Y : -Content.Position.X;

    private void UpdateCells()
    {
        if (_needsLayout)
            LayoutNow();
        else if (_layoutSize != Rect.Size)
            Refit();
        else if (Content.Position == _lastPosition)
            return;
        _lastPosition = Content.Position;
        ShowCells(GetOffset(), GetOffset() + ViewLength);
    }

    /// <summary>Lays out again after a resize, keeping the scroll position.</summary>
    private void Refit()
    {
        var position = _scrollArea.Normalized;
        LayoutNow();
        _scrollArea.Normalized = position;
    }
}
