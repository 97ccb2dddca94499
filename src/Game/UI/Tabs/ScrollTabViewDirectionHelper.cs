using System.Numerics;

namespace Brask.Sarvik.UI;

/// <summary>Where the pages of a tab view stand, along the axis on which they are turned.</summary>
internal abstract class ScrollTabViewDirectionHelper(ScrollTabView view, int axis)
{
    protected ScrollTabView View => view;

    public Vector2 CalculateContentSize()
    {
        var size = GetCellSize();
        size[axis] = Math.Max(0, GetCellDimension() * view.TabCount - view.CellMargins[axis]);
        return size;
    }

    /// <summary>From the start of one page to the start of the next.</summary>
    public float GetCellDimension() => GetCellSize()[axis] + view.CellMargins[axis];

    public Vector2 GetCellSize() => view.Rect.Size;

    /// <summary>Seen from the upper left corner of the content.</summary>
    public abstract Vector2 GetCellPosition(int index);

    /// <summary>The normalized position at which the page fills the view.</summary>
    public abstract float GetTarget(int index);

    /// <summary>How far the content is scrolled from its start.</summary>
    public abstract float GetOffset(Vector2 contentPosition);

    public float GetNormalizedPosition() => view.ScrollArea.Normalized[axis];

    public void SetNormalizedPosition(float f)
    {
        var position = view.ScrollArea.Normalized;
        position[axis] = f;
        view.ScrollArea.Normalized = position;
    }

    public float GetCoordinate(Vector2 v) => v[axis];

    protected float GetScrollFraction(int index) => view.TabCount > 1 ? index / (view.TabCount - 1f) : 0;
}
