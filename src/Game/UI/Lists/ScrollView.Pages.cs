using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

// Paging: lines are centred on their page, and scrolling stops only at pages.
public sealed partial class ScrollView : IWheel
{
    public delegate void OnPageCountChange(int pageCount);

    public delegate void OnCurrentPageChange(int currentPage);

    public bool PagedScrollView;

    /// <summary>How many lines a page holds.</summary>
    public int GroupsPerPage = 1;

    /// <summary>A release faster than this, in units per second, moves to the next page.</summary>
    public float InertiaCutoff = 800;

    private readonly List<Vector2> _pagedCellPositions = [];

    // Normalized positions, in the order of the pages.
    private float[] _pagePoints = [];

    private int _pageMargin;
    private int _closestPage;
    private bool _dragEnded = true;

    public event OnPageCountChange? OnPageCountChangeEvent;

    public event OnCurrentPageChange? OnCurrentPageChangeEvent;

    /// <summary>−1 before the first layout.</summary>
    public int PageCount
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            OnPageCountChangeEvent?.Invoke(value);
        }
    } = -1;

    /// <summary>The first page is the leftmost or topmost.</summary>
    public int CurrentPage
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            OnCurrentPageChangeEvent?.Invoke(value);
        }
    } = -1;

    /// <summary>Does nothing for a page that isn't there.</summary>
    public void ScrollToPage(int page)
    {
        if (page >= 0 && page < Math.Min(PageCount, _pagePoints.Length))
            _snap.Start(Along, _pagePoints[page], blocksInput: false);
    }

    public override void OnBeginDrag(PointerEvent e)
    {
        base.OnBeginDrag(e);
        if (!PagedScrollView || !_snap.IsRunning)
            return;
        // A drag interrupts a snap in progress.
        _snap.Stop();
        ScrollArea.OnBeginDrag(e);
    }

    public override void OnDrag(PointerEvent e)
    {
        if (!PagedScrollView)
            return;
        _snap.Stop();
        if (_dragEnded)
            _closestPage = GetClosestPage();
        _dragEnded = false;
    }

    public override void OnEndDrag(PointerEvent e)
    {
        base.OnEndDrag(e);
        _dragEnded = true;
        float position = ScrollArea.Normalized[Along];
        if (!PagedScrollView || position is <= 0 or >= 1)
            return;
        int page = GetClosestPage();
        if (page == _closestPage)
            page += ScrollPages.GetFlick(ScrollArea, Along, InertiaCutoff);
        ScrollToPage(Math.Clamp(page, 0, _pagePoints.Length - 1));
    }

    public void OnWheel(PointerEvent e)
    {
        if (!PagedScrollView)
            return;
        ScrollArea.StopMoving();
        if (ScrollArea.Enabled && !_snap.IsRunning)
            ScrollToPage(CurrentPage + ScrollPages.GetTurn(e));
    }

    private void TrackPage()
    {
        if (PagedScrollView && _pagePoints.Length > 0)
            CurrentPage = GetClosestPage();
    }

    private int GetClosestPage() => ScrollPages.GetClosest(_pagePoints, ScrollArea.Normalized[Along]);

    /// <summary>All lines on one page, if the view holds them.</summary>
    private void CenterIfItFits(int lines)
    {
        PagedScrollView = ViewLength > LineStep * lines;
        if (PagedScrollView)
            GroupsPerPage = lines;
    }

    private void LayoutPages(int count)
    {
        float length = GetCellSize()[Along];
        // In the middle between the paddings, so equal ones don't move the lines.
        float spare = ViewLength - LineStep * GroupsPerPage + CellMargins[Along] + Padding[Along] - Padding[Along + 2];
        _pageMargin = Math.Max(0, (int)spare / 2);
        _pagedCellPositions.Clear();
        float distance = _pageMargin;
        int page = 0, linesOnPage = 0;
        for (int i = 0; i < count; i += CellsPerLine)
        {
            // A line that ends just where the page does still belongs to it.
            bool isFull = linesOnPage == GroupsPerPage || distance + length >= ViewLength * (page + 1) + 1;
            if (isFull && linesOnPage > 0)
            {
                page++;
                linesOnPage = 0;
                distance = ViewLength * page + _pageMargin;
            }
            linesOnPage++;
            for (int slot = 0; slot < CellsPerLine; slot++)
                _pagedCellPositions.Add(PlaceInLine(slot, distance));
            distance += LineStep;
        }
        PageCount = page + 1;
    }

    private void SetPagePoints()
    {
        if (!PagedScrollView)
            return;
        _pagePoints = new float[Math.Max(1, PageCount)];
        for (int i = 1; i < _pagePoints.Length; i++)
            _pagePoints[i] = i / (_pagePoints.Length - 1f);
        // Normalized positions count from the foot, pages from the top.
        if (Direction == ScrollDirection.Vertical)
            Array.Reverse(_pagePoints);
    }

    private (int First, int Last) FindOnPages(float start, float end)
    {
        float length = GetCellSize()[Along];
        int first = 0, last = _pagedCellPositions.Count - 1;
        while (first < last && DistanceOf(first) + length < start)
            first++;
        while (last > first && DistanceOf(last) >= end)
            last--;
        return (first, last);
    }

    private int GetPageOf(int index) =>
        Math.Clamp((int)(DistanceOf(Math.Clamp(index, 0, _pagedCellPositions.Count - 1)) / ViewLength), 0, _pagePoints.Length - 1);

    private float DistanceOf(int index) => MathF.Abs(_pagedCellPositions[index][Along]);
}
