using System.Numerics;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>
/// Pages side by side that the player swipes. It sits on the object of a scroll area, whose content holds the pages. All
/// of them stay switched on; those out of view are transparent.
/// </summary>
public sealed partial class ScrollTabView : TabView
{
    public enum ScrollDirection
    {
        Horizontal = 0,
        Vertical = 1,
    }

    // A page that only touches the view's edge is out of it.
    private const float TOUCH = 0.01f;

    [Stored] private ScrollDirection _ScrollDirection = ScrollDirection.Horizontal;
    [Stored] private Vector2 _CellMargins = Vector2.Zero;

    /// <summary>A release faster than this, in units per second, moves to the next page.</summary>
    [Stored] private float _InertiaCutoff = 0;

    [Stored] private float _SnapSpeed = 10;

    // By page: the normalized position at which it fills the view.
    private readonly List<float> _cellPositionCache = [];
    private ScrollArea? _scrollArea;
    private ScrollTabViewDirectionHelper _directionHelper = null!;
    private UIRect _contentUIRect = null!;
    private bool _dirty;

    public ScrollArea ScrollArea => _scrollArea ??= GetOrAdd<ScrollArea>();

    /// <summary>Between the pages.</summary>
    public Vector2 CellMargins => _CellMargins;

    public float NormalizedPosition
    {
        get => _directionHelper.GetNormalizedPosition();
        set => _directionHelper.SetNormalizedPosition(value);
    }

    public override void SelectTab(int index) => SelectTab(index, immediate: false);

    /// <param name="immediate">Jumps there. Otherwise it animates and blocks swiping meanwhile.</param>
    public void SelectTab(int index, bool immediate)
    {
        if (ValidIndex(index) && index != CurrentTab)
            ScrollToIndex(index, immediate);
    }

    public void ScrollToIndex(int index, bool immediate)
    {
        if (!ValidIndex(index))
        {
            LogManager.LogError("Index out of bounds: " + index);
            return;
        }
        if (!immediate)
        {
            _snap.Start((int)_ScrollDirection, _cellPositionCache[index], blocksInput: true);
            return;
        }
        _snap.Stop();
        ScrollArea.StopMoving();
        NormalizedPosition = _cellPositionCache[index];
        _dirty = true;
    }

    /// <summary>Whether the player can swipe.</summary>
    public void ToggleScrollView(bool on) => ScrollArea.Enabled = on;

    public void ForceStartPosition() => _contentUIRect.Position = Vector2.Zero;

    public void OnTabChanged(int previous, int current)
    {
        (_previousTab, _currentTab) = (previous, current);
        TabChanged(previous, current);
    }

    /// <summary>Makes the page visible.</summary>
    public override void ActivateTab(int index)
    {
        if (GetTab(index) is not { CanvasGroup.Alpha: <= 0 } page)
            return;
        page.OnTabWillBecomeActive();
        InternalActivateTab(index);
    }

    public override void DeactivateTab(int index)
    {
        if (GetTab(index) is not { CanvasGroup.Alpha: > 0 } page)
            return;
        page.OnTabWillBecomeInactive();
        InternalDeactivateTab(index);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _contentUIRect = _TabsContainer ?? ScrollArea.Content!;
        _snap = new(ScrollArea);
        _directionHelper = _ScrollDirection == ScrollDirection.Horizontal
            ? new ScrollTabViewHorizontalDirectionHelper(this)
            : new ScrollTabViewVerticalDirectionHelper(this);
    }

    // Update page visibility after anything has moved the pages, before drawing.
    protected override void OnLateFrame()
    {
        if (TabCount == 0)
            return;
        if (_viewSize != Rect.Size)
            Refit();
        if (!_dirty && !_snap.IsRunning && !_dragging)
            return;
        _snap.Step(_SnapSpeed);
        int closest = GetClosestTab();
        if (closest != CurrentTab)
            OnTabChanged(CurrentTab, closest);
        ShowTabsInView();
        _dirty = false;
        if (!_snap.IsRunning && !_dragging && _focusedTab != CurrentTab)
            FocusTab(CurrentTab);
    }

    protected override void Resize()
    {
        _viewSize = Rect.Size;
        _contentSize = _directionHelper.CalculateContentSize();
        AlignTransformTopLeft(_contentUIRect);
        (_contentUIRect.SizeDelta, _contentUIRect.Position) = (_contentSize, Vector2.Zero);
    }

    protected override void SetupTabs()
    {
        for (int i = 0; i < TabCount; i++)
            _tabViewCells[i].Object.SetParent(_contentUIRect.Object);
        PlaceTabs();
        for (int i = 0; i < TabCount; i++)
            DeactivateTab(i);
        ForgetSelection();
    }

    protected override void InternalActivateTab(int index) => _tabViewCells[index].CanvasGroup.Alpha = 1;

    protected override void InternalDeactivateTab(int index) => _tabViewCells[index].CanvasGroup.Alpha = 0;

    private void PlaceTabs()
    {
        _cellPositionCache.Clear();
        for (int i = 0; i < TabCount; i++)
        {
            var page = _tabViewCells[i].UIRect;
            AlignTransformTopLeft(page);
            (page.SizeDelta, page.Position) = (_directionHelper.GetCellSize(), _directionHelper.GetCellPosition(i));
            _cellPositionCache.Add(_directionHelper.GetTarget(i));
        }
    }

    /// <summary>Resizes the pages after a window resize, keeping the current one in view.</summary>
    private void Refit()
    {
        Resize();
        PlaceTabs();
        if (ValidIndex(CurrentTab))
            NormalizedPosition = _cellPositionCache[CurrentTab];
        _dirty = true;
    }

    private void ShowTabsInView()
    {
        float start = Math.Max(0, _directionHelper.GetOffset(_contentUIRect.Position));
        float length = _directionHelper.GetCoordinate(Rect.Size);
        for (int i = 0; i < TabCount; i++)
        {
            float distance = MathF.Abs(_directionHelper.GetCoordinate(_directionHelper.GetCellPosition(i))) - start;
            if (MathF.Abs(distance) < length - TOUCH)
                ActivateTab(i);
            else
                DeactivateTab(i);
        }
    }
}
