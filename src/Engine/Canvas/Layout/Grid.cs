/*
 * Places the items in equal cells, one axis per call. MeasureItems and Arrange both get their
 * columns and rows from CellsIn, and LengthOf turns such a count into a length with padding. A
 * free grid counts the cells that fit its current size, so with StartAxis X the width has to be
 * settled before the height is measured.
 */
using System.Numerics;

namespace Engine;

/// <summary>Lays out its children in cells of equal size.</summary>
public sealed class Grid : LayoutGroup
{
    [Stored]
    public Vector2 CellSize { get; set => SetAndInvalidate(ref field, value); } = new(100);

    [Stored]
    public Vector2 Spacing { get; set => SetAndInvalidate(ref field, value); }

    /// <summary>Where the first child lies.</summary>
    [Stored]
    public Corner StartCorner { get; set => SetAndInvalidate(ref field, value); }

    /// <summary>The axis that is filled first.</summary>
    [Stored]
    public Axis StartAxis { get; set => SetAndInvalidate(ref field, value); }

    [Stored]
    public GridFit Fit { get; set => SetAndInvalidate(ref field, value); }

    /// <summary>The number of columns or rows, depending on <see cref="Fit"/>.</summary>
    [Stored]
    public int FitCount { get; set => SetAndInvalidate(ref field, value); } = 2;

    protected override LayoutSize MeasureItems(Axis axis)
    {
        int min, preferred;
        // The width of a free grid can't depend on itself, so it needs one column and prefers a
        // near square: 10 items ask for 4 columns.
        if (axis == Axis.Y)
            min = preferred = CellsIn(Items.Count).Rows;
        else if (Fit == GridFit.Free)
            (min, preferred) = (1, (int)MathF.Ceiling(MathF.Sqrt(Items.Count)));
        else
            min = preferred = CellsIn(Items.Count).Columns;
        return new(LengthOf(min, axis), LengthOf(preferred, axis));
    }

    protected override void Arrange(Axis axis)
    {
        int i = (int)axis;
        var (columns, rows) = CellsIn(Items.Count);
        int cells = axis == Axis.X ? columns : rows;
        // Padding is part of both lengths, so their difference is the free space: 350 units with
        // three cells of 100, centred without padding or spacing, start at 25.
        float start = PaddingBefore(axis)
            + (InnerLength(axis) + PaddingAlong(axis) - LengthOf(cells, axis)) * AlignAlong(axis);
        bool fromEnd = axis == Axis.X
            ? StartCorner is Corner.TopRight or Corner.BottomRight
            : StartCorner is Corner.BottomLeft or Corner.BottomRight;
        for (int k = 0; k < Items.Count; k++)
        {
            // The remainder counts along a line and the quotient counts lines: with 3 columns
            // filled along x, item 4 lands in column 1, row 1.
            int cell = axis == StartAxis
                ? k % (StartAxis == Axis.X ? columns : rows)
                : k / (StartAxis == Axis.X ? columns : rows);
            // Mirrors within the full grid, so an incomplete last line still begins at
            // StartCorner's side.
            if (fromEnd)
                cell = cells - 1 - cell;
            Place(Items[k], axis, start + (CellSize[i] + Spacing[i]) * cell, CellSize[i]);
        }
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var grid = (Grid)copy;
        grid.CellSize = CellSize;
        grid.Spacing = Spacing;
        grid.StartCorner = StartCorner;
        grid.StartAxis = StartAxis;
        grid.Fit = Fit;
        grid.FitCount = FitCount;
    }

    private (int Columns, int Rows) CellsIn(int count)
    {
        // Without items, the free branches below would divide by zero.
        if (count == 0)
            return (1, 0);
        if (Fit != GridFit.Free)
        {
            int given = Math.Max(1, FitCount);
            // Rounds up, so 7 items in 3 columns take 3 rows.
            int other = (count + given - 1) / given;
            return Fit == GridFit.Columns ? (Math.Min(given, count), other) : (other, Math.Min(given, count));
        }
        if (StartAxis == Axis.X)
        {
            int columns = Math.Min(count, Fitting(Axis.X));
            return (columns, (count + columns - 1) / columns);
        }
        int rows = Math.Min(count, Fitting(Axis.Y));
        return ((count + rows - 1) / rows, rows);
    }

    private int Fitting(Axis axis)
    {
        int i = (int)axis;
        // The last cell has no spacing after it, so one spacing is added to the room: 320 units
        // hold three cells of 100 with a spacing of 10.
        float step = CellSize[i] + Spacing[i];
        // Add an epsilon, so that a width computed from these cells holds them all.
        return step > 0 ? Math.Max(1, (int)((InnerLength(axis) + Spacing[i] + 0.001f) / step)) : 1;
    }

    private float LengthOf(int cells, Axis axis) =>
        PaddingAlong(axis) + Math.Max(0, cells * (CellSize[(int)axis] + Spacing[(int)axis]) - Spacing[(int)axis]);
}
