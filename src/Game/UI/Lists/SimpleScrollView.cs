/*
 * Lays out a scrolling list whose cells differ in size, and shows just those near the view. Layout
 * starts over and Append continues, both through AddCells, which fills _cellPosByIndex and
 * _cellSizes in step and moves _end along. ShowCells then searches the stored positions for the
 * range to show, and GetPlace and Prepare give each cell its place and size. _directionHelper
 * hides which axis scrolls.
 */
using System.Numerics;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A list whose entries each have their own size, such as messages.</summary>
public sealed partial class SimpleScrollView : ScrollViewBase<SimpleScrollView.ISimpleScrollViewDelegate>
{
    public interface ISimpleScrollViewDelegate : IScrollViewDelegate
    {
        /// <returns>Zero leaves it to the template.</returns>
        Vector2 GetCellSize(int index);
    }

    private static readonly Vector2 nowhere = new(-100);

    private readonly List<Vector2> _cellPosByIndex = [];
    private readonly List<Vector2> _cellSizes = [];
    private ScrollViewDirectionHelper _directionHelper = null!;
    private bool _errorLogged;

    /// <summary>Where the next entry would begin.</summary>
    private Vector2 _end;

    /// <summary>Whether the layout is complete.</summary>
    public bool Ready => !NeedsLayout;

    /// <returns>Where it was laid out; (−100, −100) for what was not.</returns>
    public Vector2 GetCellPosition(int index) => IsLaidOut(index) ? _cellPosByIndex[index] : nowhere;

    protected override void OnCreate()
    {
        base.OnCreate();
        _directionHelper = Direction == ScrollDirection.Vertical
            ? new VerticalScrollViewHelper(ScrollArea)
            : new HorizontalScrollViewHelper(ScrollArea);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        bool isMissing = Delegate.Live() == null;
        if (isMissing && !_errorLogged)
            LogManager.LogError("ScrollView delegate not set!");
        // Cleared once a delegate is set, so each stretch without one is logged once and not on
        // every frame.
        _errorLogged = isMissing;
    }

    /// <summary>Takes in entries that were added at the end. The others keep their cells, and the list its position.</summary>
    public void Append()
    {
        // The pending layout measures every entry anyway, the new ones included.
        if (NeedsLayout)
            return;
        Content.SizeDelta = Vector2.Max(AddCells(), Rect.Size);
        InvalidateVisibleCells();
    }

    protected override void Layout()
    {
        // AddCells goes on from the number of stored positions, so both lists must be empty for
        // every entry to be measured again.
        _cellPosByIndex.Clear();
        _cellSizes.Clear();
        _end = _directionHelper.AddCoordinate(Vector2.Zero, new(Padding.X, Padding.Y));
        SetContent(AddCells(), Vector2.Zero);
    }

    /// <summary>
    /// A cell that begins before the start may still reach into view, so the range begins one
    /// earlier. With cells at 10, 65 and 100 and a start of 70, FindFrom gives 2 and the range
    /// begins with cell 1. FindFrom may also return the count, hence the cap at the last index.
    /// </summary>
    protected override void ShowCells(float start, float end)
    {
        int last = _cellPosByIndex.Count - 1;
        if (last < 0)
            return;
        // If all content fits, keep every cell however far it is dragged.
        if (Content.Size[Along] <= ViewLength)
            ShowRange(0, last);
        else
            ShowRange(Math.Max(0, FindFrom(start) - 1), Math.Min(last, FindFrom(end)));
    }

    /// <summary>
    /// Unlike GetCellPosition this doesn't check the index, which must be laid out.
    /// </summary>
    protected override Vector2 GetPlace(int index) => _cellPosByIndex[index];

    protected override void Prepare(ScrollViewCell cell, int index, bool isNew)
    {
        SetTopLeft(cell.UIRect);
        if (ForceFitCells)
            cell.UIRect.SizeDelta = _cellSizes[index];
        cell.Object.SiblingIndex = 0;
    }

    /// <returns>The size of the whole content.</returns>
    private Vector2 AddCells()
    {
        var lead = new Vector2(Padding.X, Padding.Y);
        int count = Delegate!.CellCount();
        for (int i = _cellPosByIndex.Count; i < count; i++)
        {
            var size = MeasureCell(i);
            _cellSizes.Add(size);
            // _end counts downwards while y points up: in a vertical list, an _end.Y of 65 becomes
            // a y of −65, and the lead gives the x.
            _cellPosByIndex.Add(_directionHelper.SetOffCoordinate(new(_end.X, -_end.Y), lead));
            _end = _directionHelper.AddCoordinate(_end, size + CellMargins);
        }
        // The loop adds a margin after the last cell too, which is taken back here. Without cells
        // there is none.
        var end = count > 0 ? _directionHelper.AddCoordinate(_end, -CellMargins) : _end;
        return _directionHelper.AddCoordinate(end, new(Padding.Z, Padding.W));
    }

    /// <summary>
    /// Only exactly (0, 0) falls back to the template; a size with a single zero is used as it is.
    /// </summary>
    private Vector2 MeasureCell(int index) =>
        Delegate!.GetCellSize(index) is var size && size != Vector2.Zero ? size : MeasureTemplate(Delegate.GetCellPath(index));

    private Vector2 MeasureTemplate(string path)
    {
        var template = FindTemplate(path);
        var room = Rect.Size - new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W);
        var inner = new Vector2(room.X, -room.Y);
        var size = template?.Rect?.Size ?? Vector2.Zero;
        if (template?.Get<AspectFitter>() is not { } fitter)
            return _directionHelper.SetOffCoordinate(size, inner);
        // The fitter derives one side from the other, so the side across the list must be the
        // available room. In a vertical list 300 wide, a ratio of 1.5 then gives a height of 200
        // if the width controls.
        if (ForceFitCells)
            size = _directionHelper.SetOffCoordinate(Vector2.Zero, inner);
        return fitter.Mode == AspectMode.HeightControlsWidth
            ? new(fitter.Ratio * size.Y, size.Y)
            : new(size.X, size.X / fitter.Ratio);
    }

    /// <returns>The first cell that begins there or further on, or how many there are.</returns>
    private int FindFrom(float distance)
    {
        // A binary search, which needs distances in ascending order. Cells before low begin before
        // the distance, those from high on don't.
        int low = 0, high = _cellPosByIndex.Count;
        while (low < high)
        {
            int middle = (low + high) / 2;
            if (DistanceOf(_cellPosByIndex[middle]) < distance)
                low = middle + 1;
            else
                high = middle;
        }
        return low;
    }

    private bool IsLaidOut(int index) => index >= 0 && index < _cellPosByIndex.Count;

    /// <summary>
    /// Places in a vertical list have a negative y, so the sign is dropped to compare them with
    /// scroll distances.
    /// </summary>
    private float DistanceOf(Vector2 place) => MathF.Abs(_directionHelper.GetCoordinate(place));
}
