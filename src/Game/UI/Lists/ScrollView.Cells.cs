using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

// What the cells are made of, and how large they are.
public sealed partial class ScrollView
{
    private readonly Dictionary<string, SceneObject> _cellTemplates = [];

    // Taken from the first cell and used for all.
    private Vector2 _cellSize;

    private int CellsPerLine => MaxCellWidth > 0
        ? Math.Max(LineCount, (int)((RoomForOne(Across, 1) + CellMargins[Across]) / (MaxCellWidth + CellMargins[Across])))
        : LineCount;

    private float LineStep => GetCellSize()[Along] + CellMargins[Along];

    /// <summary>Instantiates cells of that path from this template instead of the asset.</summary>
    public void SetTemplateCell(string path, SceneObject template) => _cellTemplates[path] = template;

    protected override void OnResized()
    {
        _cellSize = default;
        // It was one page because all cells fitted. The next layout looks whether they still do.
        if (CenterCells && PageCount > 0)
            PagedScrollView = false;
    }

    protected override SceneObject? FindTemplate(string path) => _cellTemplates.GetValueOrDefault(path).Live() ?? base.FindTemplate(path);

    protected override void Prepare(ScrollViewCell cell, int index, bool isNew)
    {
        if (!isNew)
            return;
        SetTopLeft(cell.UIRect);
        if (ForceFitCells)
            cell.UIRect.SizeDelta = GetCellSize();
    }

    private Vector2 GetCellSize()
    {
        if (_cellSize == default)
            _cellSize = ForceFitCells ? FitCell(MeasureCell()) : MeasureCell();
        return _cellSize;
    }

    private Vector2 MeasureCell()
    {
        var template = FindTemplate(Delegate!.GetCellPath(0));
        return template?.Get<AspectFitter>() is { } fitter
            ? new(fitter.Ratio, 1)
            : template?.Rect?.Size ?? WindowsManager.Instance?.ViewSize ?? Rect.Size;
    }

    /// <summary>Scales a cell so that a line fills the view's cross axis and a page holds its lines.</summary>
    private Vector2 FitCell(Vector2 size)
    {
        float across = RoomForOne(Across, CellsPerLine);
        // A template that is stretched over its parent has no width of its own: it keeps its height.
        var fitted = size[Across] > 0 ? size * (across / size[Across]) : size;
        fitted[Across] = across;
        if (PagedScrollView && Direction == ScrollDirection.Horizontal)
            fitted *= Math.Min(1, RoomForOne(Along, GroupsPerPage) / fitted.X);
        return fitted;
    }

    private float RoomForOne(int axis, int cells) =>
        (Rect.Size[axis] - Padding[axis] - Padding[axis + 2] - CellMargins[axis] * (cells - 1)) / cells;
}
