using System.Numerics;
using Engine;

namespace Brask.Pellam.UI;

/// <summary>
/// Places tiles of different sizes on a grid of four columns and two rows, each on the first place where it fits. Tiles that
/// find none, and those without a size, are not shown.
/// </summary>
public sealed class StoreGrid : LayoutGroup
{
    /// <summary>The values are the numbers of grid cells that a tile covers.</summary>
    public enum Size
    {
        NONE = 0,
        S = 1,
        M = 2,
        L = 4,
        XL = 8,
    }

    private const int COLUMNS = 4;
    private const int ROWS = 2;

    private readonly bool[,] taken = new bool[COLUMNS, ROWS];
    private readonly List<(int X, int Y)> starts = [];

    [Stored]
    public Vector2 CellSpacing { get; set => SetAndInvalidate(ref field, value); }

    protected override LayoutSize MeasureItems(Axis axis) => new(0, 0);

    protected override void Arrange(Axis axis)
    {
        if (axis == Axis.X)
            FindPlaces();
        for (int i = 0; i < Items.Count; i++)
        {
            var (columns, rows) = GetCells(SizeOf(Items[i]));
            if (starts[i].X < 0)
                Place(Items[i], axis, 0, 0);
            else if (axis == Axis.X)
                PlaceBetween(Items[i], axis, starts[i].X, starts[i].X + columns, COLUMNS);
            else
                PlaceBetween(Items[i], axis, starts[i].Y, starts[i].Y + rows, ROWS);
        }
    }

    protected override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        ((StoreGrid)copy).CellSpacing = CellSpacing;
    }

    private static Size SizeOf(UIRect item) => item.Object.Get<StoreGridChild>()?.Size ?? Size.S;

    private static (int Columns, int Rows) GetCells(Size size) => size switch
    {
        Size.M => (2, 1),
        Size.L => (2, 2),
        Size.XL => (4, 2),
        _ => (1, 1),
    };

    /// <summary>Tiles keep half the spacing from inner grid lines, and the padding from the outer ones.</summary>
    private void PlaceBetween(UIRect item, Axis axis, int start, int end, int count)
    {
        float length = Object.Rect!.Size[(int)axis], gap = CellSpacing[(int)axis] / 2;
        float from = length * start / count + (start > 0 ? gap : PaddingBefore(axis));
        float to = length * end / count - (end < count ? gap : PaddingAlong(axis) - PaddingBefore(axis));
        Place(item, axis, from, to - from);
    }

    private void FindPlaces()
    {
        Array.Clear(taken);
        starts.Clear();
        for (int i = 0; i < Items.Count; i++)
            starts.Add(TakePlace(SizeOf(Items[i])));
    }

    private (int X, int Y) TakePlace(Size size)
    {
        var (columns, rows) = GetCells(size);
        for (int y = 0; size != Size.NONE && y + rows <= ROWS; y++)
        {
            for (int x = 0; x + columns <= COLUMNS; x++)
            {
                if (!IsFree(x, y, columns, rows))
                    continue;
                for (int cell = 0; cell < columns * rows; cell++)
                    taken[x + cell % columns, y + cell / columns] = true;
                return (x, y);
            }
        }

        return (-1, -1);
    }

    private bool IsFree(int x, int y, int columns, int rows)
    {
        for (int cell = 0; cell < columns * rows; cell++)
            if (taken[x + cell % columns, y + cell / columns])
                return false;
        return true;
    }
}
