/*
 * Checks where layout groups, size fitters and aspect fitters put their rectangles and how large
 * they make them. A test builds a group with Group, fills it with Item, runs a frame so that the
 * layout takes place, and compares corners and sizes through Expect. Later steps change one thing
 * and run another frame, which shows that the change alone brings about a new layout.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class LayoutTests : IDisposable
{
    private readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(Align.TopLeft, 10, 70)]
    [InlineData(Align.Center, 60, 40)]
    [InlineData(Align.BottomRight, 110, 10)]
    public void A_row_aligns_its_items_and_keeps_their_sizes(Align align, float left, float bottom)
    {
        var row = Group<Row>(200, 100);
        (row.Padding, row.Spacing, row.Align) = (new(10), 20, align);
        var first = Item(row, 30, 20);
        var second = Item(row, 30, 20);
        stage.Frame();
        // The items take 30 + 20 + 30 = 80 of the 180 inside the padding. Centred they start at 10
        // + 50 = 60, at the right at 190 - 80 = 110. The height works alike: 70, 40 or 10.
        Expect(first, left, bottom, 30, 20);
        Expect(second, left + 50, bottom, 30, 20);
    }

    [Fact]
    public void Spare_width_goes_to_flexible_items_and_missing_width_is_shared()
    {
        var row = Group<Row>(300, 40);
        (row.ControlWidth, row.ControlHeight, row.ExpandHeight) = (true, true, true);
        var stiff = Item(row, 0, 0, item => item.Preferred = new(100, -1));
        var loose = Item(row, 0, 0, item => (item.Min, item.Preferred, item.Flexible) = (new(20, -1), new(60, -1), new(1, -1)));
        stage.Frame();
        Expect(stiff, 0, 0, 100, 40);
        // The preferred widths are 100 and 60; the spare 140 goes to loose, the one with a
        // flexible width.
        Expect(loose, 100, 0, 200, 40);

        row.Rect.SizeDelta = new(90, 40);
        stage.Frame();
        // The minimums add up to 20 and the preferred widths to 160. A width of 90 is halfway
        // between, so each item gets half of its own range: 0 to 100 gives 50, and 20 to 60 gives
        // 40.
        Expect(stiff, 0, 0, 50, 40);
        Expect(loose, 50, 0, 40, 40);
    }

    [Fact]
    public void A_fitted_column_grows_with_its_content()
    {
        var column = Group<Column>(100, 0);
        column.Spacing = 5;
        column.Object.Add<SizeFitter>().Height = FitMode.Preferred;
        Item(column, 100, 30);
        var inner = Item(column, 100, 0).Object.Add<Column>();
        inner.Object.Add<SizeFitter>().Height = FitMode.Preferred;
        Item(inner, 100, 20);
        var last = Item(inner, 100, 20);
        stage.Frame();
        // 30 for the item, 5 for the spacing and 40 for the inner column, which must be fitted
        // before the outer one can add it up.
        Assert.Equal(75, column.Rect.Size.Y);

        // An inactive item takes no room: 30 + 5 + 20 = 55.
        last.Object.Active = false;
        stage.Frame();
        Assert.Equal(55, column.Rect.Size.Y);

        last.Object.Active = true;
        last.SizeDelta = new(100, 50);
        // Lays out at once, nested column included, without a frame: 30 + 5 + 20 + 50 = 105.
        Canvas.LayoutNow(column.Rect);
        Assert.Equal(105, column.Rect.Size.Y);
    }

    [Theory]
    [InlineData(Corner.TopLeft, Axis.X, GridFit.Free, 0, 60, 50, 30)]
    [InlineData(Corner.TopLeft, Axis.Y, GridFit.Rows, 0, 60, 100, 60)]
    [InlineData(Corner.BottomRight, Axis.X, GridFit.Columns, 50, 0, 50, 60)]
    public void A_grid_starts_at_its_corner(Corner corner, Axis axis, GridFit fit, float x0, float y0, float x4, float y4)
    {
        var grid = Group<Grid>(160, 90);
        (grid.CellSize, grid.Spacing) = (new(40, 30), new(10, 0));
        (grid.StartCorner, grid.StartAxis, grid.Fit) = (corner, axis, fit);
        // The items' own size of 1 by 1 must give way to the cell size.
        var items = Enumerable.Range(0, 5).Select(_ => Item(grid, 1, 1)).ToArray();
        stage.Frame();
        Expect(items[0], x0, y0, 40, 30);
        // Free fits three columns into 160, so the fifth item is second in the second row, at (50,
        // 30). With two rows filled downwards it starts the third column, at 100. With two columns
        // from the bottom right it starts the third row, at height 60.
        Expect(items[4], x4, y4, 40, 30);
    }

    [Fact]
    public void An_aspect_fitter_follows_one_side_or_the_parent()
    {
        var parent = stage.Rect("Parent", 0, 0, 300, 100);
        var fitted = stage.Child("Fitted", parent);
        var fitter = fitted.Object.Add<AspectFitter>();
        (fitter.Ratio, fitter.Mode) = (2, AspectMode.FitInParent);
        stage.Frame();
        // A ratio of 2 at the full width of 300 would be 150 high, so the height of 100 decides.
        // Covering takes the larger of the two sizes instead.
        Assert.Equal(new(200, 100), fitted.Size);

        fitter.Mode = AspectMode.CoverParent;
        stage.Frame();
        Assert.Equal(new(300, 150), fitted.Size);

        parent.SizeDelta = new(100, 100);
        stage.Frame();
        Assert.Equal(new(200, 100), fitted.Size);
        float middle = fitted.Position.X;
        fitter.Focus = new(0, 0.5f);
        stage.Frame();
        // The picture is 200 wide over a parent of 100. Moving the focus from the middle to the
        // left edge shifts it by half of the overhang, 50, to the right.
        Assert.Equal(middle + 50, fitted.Position.X);

        fitter.Mode = AspectMode.LimitWidth;
        stage.Frame();
        // The width may be at most twice the height, 200, but the parent has just 100; once it is
        // 300 wide, the limit of 200 applies.
        Assert.Equal(new(100, 100), fitted.Size);
        parent.SizeDelta = new(300, 100);
        stage.Frame();
        Assert.Equal(new(200, 100), fitted.Size);

        fitter.Mode = AspectMode.WidthControlsHeight;
        fitted.SizeDelta = new(80, 0);
        stage.Frame();
        Assert.Equal(new(80, 40), fitted.Size);
    }

    [Fact]
    public void Enabling_a_layout_group_arranges_its_items_again()
    {
        var row = Group<Row>(200, 100);
        var item = Item(row, 30, 100);
        stage.Frame();
        row.Enabled = false;
        item.Position = new(99, 0);
        stage.Frame();
        // A disabled group leaves its items where they are put.
        Assert.Equal(99, item.Position.X);
        row.Enabled = true;
        // Nothing but the enabling has changed, so that alone must ask for a new layout.
        stage.Frame();
        Expect(item, 0, 0, 30, 100);
    }

    private T Group<T>(float width, float height) where T : LayoutGroup, new() =>
        stage.Rect("Group", 0, 0, width, height).Object.Add<T>();

    private UIRect Item(LayoutGroup group, float width, float height, Action<LayoutItem>? wants = null)
    {
        var rect = stage.Rect("Item", 0, 0, width, height, group.Rect);
        // Without wants, no LayoutItem is added either, as the null check skips the whole call
        // with its argument.
        wants?.Invoke(rect.Object.Add<LayoutItem>());
        return rect;
    }

    private static void Expect(UIRect item, float left, float bottom, float width, float height)
    {
        // LocalPosition is that of the pivot, so adding the area's minimum gives the lower left
        // corner whatever pivot the layout works with.
        var corner = item.LocalPosition + new Vector3(item.Area.Min, 0);
        Assert.Equal((left, bottom, width, height), (corner.X, corner.Y, item.Size.X, item.Size.Y));
    }
}
