using System.Numerics;
using Brask.Events;
using Brask.Pellam;

namespace Brask.Sarvik.UI;

/// <summary>A virtualized list or grid of equal cells, with optional paging.</summary>
public sealed partial class ScrollView : ScrollViewBase<IScrollViewDelegate>
{
    public const string WINDOW_SCROLL_VIEW_INITIALIZED = "WINDOW_SCROLL_VIEW_INITIALIZED";

    /// <summary>The content's position after every layout.</summary>
    public Vector3 InitialPosition;

    /// <summary>Centres the cells if they all fit in the view.</summary>
    public bool CenterCells = true;

    /// <summary>How many cells stand side by side.</summary>
    public int LineCount = 1;

    /// <summary>Where a wide view would stretch the cells beyond this width, more than <see cref="LineCount"/> stand side by side. 0 stretches them.</summary>
    public float MaxCellWidth;

    private bool firstUpdateEventDone;

    protected override void OnFrame()
    {
        base.OnFrame();
        TrackPage();
    }

    protected override void Layout()
    {
        int count = Delegate!.CellCount();
        var size = Rect.Size;
        size[Along] = Padding[Along] + Padding[Along + 2];
        if (count > 0)
        {
            if (CellsPerLine < 1)
            {
                LogManager.LogError("LineCount has to be 1 or more!");
                return;
            }
            int lines = (count + CellsPerLine - 1) / CellsPerLine;
            if (CenterCells)
                CenterIfItFits(lines);
            if (PagedScrollView)
            {
                LayoutPages(count);
                size[Along] = ViewLength * PageCount;
            }
            else
                size[Along] += LineStep * lines - CellMargins[Along];
        }
        else if (PagedScrollView)
            PageCount = 1;
        SetContent(size, new(InitialPosition.X, InitialPosition.Y));
        SetPagePoints();
    }

    protected override void ShowCells(float start, float end)
    {
        int count = Delegate!.CellCount();
        // A view that has no size yet shows nothing.
        if (count > 0 && CellsPerLine > 0 && LineStep > 0)
        {
            var (first, last) = PagedScrollView ? FindOnPages(start, end) : FindInLines(start, end);
            ShowRange(first, Math.Min(last, count - 1));
        }
        if (firstUpdateEventDone)
            return;
        firstUpdateEventDone = true;
        GameEventsManager.Instance.BroadcastMessage(WINDOW_SCROLL_VIEW_INITIALIZED);
    }

    protected override Vector2 GetPlace(int index) =>
        PagedScrollView
            ? _pagedCellPositions[index]
            : PlaceInLine(index % CellsPerLine, Padding[Along] + LineStep * (index / CellsPerLine));

    private (int First, int Last) FindInLines(float start, float end)
    {
        int firstLine = (int)((start - Padding[Along]) / LineStep), lastLine = (int)((end - Padding[Along]) / LineStep);
        return (Math.Max(0, CellsPerLine * firstLine), CellsPerLine * lastLine + CellsPerLine - 1);
    }

    /// <param name="slot">Its index within its line.</param>
    /// <param name="distance">How far the line is from the start of the content.</param>
    private Vector2 PlaceInLine(int slot, float distance)
    {
        var place = new Vector2(Padding.X, Padding.Y) + (GetCellSize() + CellMargins) * slot;
        place[Along] = distance;
        return new(place.X, -place.Y);
    }
}
