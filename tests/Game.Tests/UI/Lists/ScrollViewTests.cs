/*
 * Tests the layout, reuse of cells, paging and scrolling of ScrollView. Open puts a copy of the
 * scroll view on the screen at 620 by 400 and sets it up before the first frame; the expected
 * numbers rest on that size and on a template cell twice as wide as high. NumberedCells supplies
 * the entries, writes each index on its cell and notes each filling, so a test sees what was
 * filled and whether a cell shows the right entry. Changes to data or size are taken up in the
 * next Frame. A normalized Y of 0 is the end of the list.
 */
using System.Numerics;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.UI.ScrollViewBase<Brask.Sarvik.UI.IScrollViewDelegate>;

namespace Brask.Tests.UI.Lists;

public sealed class ScrollViewTests : UITest
{
    [Fact]
    public void A_grid_has_cells_for_what_is_in_view_and_uses_them_again()
    {
        var cells = new NumberedCells(500);
        var view = Open(cells, view => (view.LineCount, view.CellMargins, view.Padding) = (3, new(5, 20), new(5, 8, 5, 8)));
        Frame();
        // Three cells and two gaps fill 620 - 10, twice as wide as high like their template.
        Assert.Equal(new(200, 100), view.GetCellByIndex(0)!.Rect.Size);
        Assert.Equal(new(5 + 2 * 205, -8 - 120), view.GetCellByIndex(5)!.Rect.Position);
        // Lines start at 8, 128, 248 and 368, so four of them reach into the 400 in view: 12
        // cells.
        Assert.Equal(Enumerable.Range(0, 12), cells.Filled);

        cells.Filled.Clear();
        view.ScrollArea.Content!.Position = new(0, 8 + 120);
        Frame();
        // At 128 the first line is out of view and the fifth, starting at 488, comes in above the
        // lower edge at 528.
        Assert.Equal([12, 13, 14], cells.Filled);
        Assert.Null(view.GetCellByIndex(2));

        int made = view.ScrollArea.Content!.Object.Children.Count;
        (view.ScrollArea.Velocity, view.ScrollArea.Deceleration) = (new(0, 9000), 1);
        for (int i = 0; i < 200; i++)
        {
            Frame();
            foreach (int shown in Enumerable.Range(0, 500).Where(index => view.GetCellByIndex(index) != null))
                Assert.Equal(shown, NumberedCells.NumberOn(view.GetCellByIndex(shown)!));
        }
        Assert.Equal(0, view.ScrollArea.Normalized.Y);
        Assert.Equal([498, 499], view.GetVisibleCellsIterator().Select(NumberedCells.NumberOn).Order().TakeLast(2));
        // Even after the whole way down, at most one more line of cells has been made.
        Assert.InRange(view.ScrollArea.Content!.Object.Children.Count, made, made + 3);
    }

    [Fact]
    public void A_list_that_changes_while_it_is_filled_is_filled_anew()
    {
        var cells = new NumberedCells(5);
        var view = Open(cells, view => view.LineCount = 3);
        cells.OnFilled = index =>
        {
            // The first filling stops after entry 1 and a new one starts. Without the check of the
            // count, each filling would set off another.
            if (index != 1 || cells.Count == 2)
                return;
            cells.Count = 2;
            view.SetDirty();
        };
        Frame(2);
        Assert.Equal([0, 1, 0, 1], cells.Filled);
    }

    [Fact]
    public void A_wide_view_has_more_cells_side_by_side_instead_of_larger_ones()
    {
        // Five cells need 5 * 110 + 4 * 10 = 590 and six 710, so there are five of (620 - 40) / 5
        // = 116.
        var view = Open(new NumberedCells(50), view => (view.LineCount, view.MaxCellWidth, view.CellMargins) = (3, 110, new(10, 20)));
        Frame();
        // 620 has room for five of 110 with their gaps, and they share what is left.
        Assert.Equal(new(116, 58), view.GetCellByIndex(0)!.Rect.Size);
        Assert.Equal(new(4 * 126, 0), view.GetCellByIndex(4)!.Rect.Position);
        Assert.Equal(new(0, -78), view.GetCellByIndex(5)!.Rect.Position);
    }

    [Theory]
    [InlineData(0, 0, 30)]
    [InlineData(40, 40, 30)]
    [InlineData(50, 10, 50)]
    public void What_fits_stands_in_the_middle_as_one_page(float top, float bottom, float start)
    {
        var pages = new List<int>();
        // The lines stand in the middle of what the padding leaves, even if that is less than
        // their 340: 40 + (320 - 340) / 2 = 30.
        var view = Open(new NumberedCells(7), view =>
        {
            (view.LineCount, view.CenterCells, view.CellMargins, view.Padding) = (3, true, new(10, 20), new(0, top, 0, bottom));
            view.OnPageCountChangeEvent += pages.Add;
        });
        Frame(3);
        // Three lines of 100 with gaps of 20 in 400.
        Assert.Equal([start, start + 120, start + 240], new[] { 0, 3, 6 }.Select(i => -view.GetCellByIndex(i)!.Rect.Position.Y));
        Assert.Equal([1], pages);
        Assert.Equal((1, 0), (view.PageCount, view.CurrentPage));
    }

    [Theory]
    [InlineData(ScrollDirection.Horizontal, -1)]
    [InlineData(ScrollDirection.Vertical, 1)]
    public void A_flick_turns_one_page_and_a_slow_hand_none(ScrollDirection direction, int onwards)
    {
        var view = Open(new NumberedCells(5), view =>
            (view.Direction, view.PagedScrollView, view.ForceFitCells) = (direction, true, false));
        Frame(2);
        Assert.Equal((5, 0), (view.PageCount, view.CurrentPage));
        // Moving the hand left or up leads to the next page; the sign in onwards turns the axis
        // that way.
        var way = (direction == ScrollDirection.Horizontal ? Vector2.UnitX : Vector2.UnitY) * onwards;

        Hand.Fling(view.Rect, way * 150, frames: 5);
        Frame(120);
        Assert.Equal(1, view.CurrentPage);
        Assert.Equal([1], view.GetVisibleCellsIterator().Select(NumberedCells.NumberOn));

        // Held still for 60 frames, the hand has no speed left at release, and 100 isn't far
        // enough to turn the page.
        Hand.Drag(view.Rect, way * 100);
        Frame(60);
        Hand.Release();
        Frame(120);
        Assert.Equal(1, view.CurrentPage);

        Hand.Fling(view.Rect, way * -150, frames: 5);
        view.ScrollToPage(4);
        Frame(5);
        // Caught on its way.
        Hand.Drag(view.Rect, way * -30);
        Assert.NotEqual(4, view.CurrentPage);
        Hand.Release();
        Frame(120);
        Assert.Equal(view.CurrentPage, NumberedCells.NumberOn(Assert.Single(view.GetVisibleCellsIterator())));
    }

    [Fact]
    public void It_scrolls_to_an_entry_and_keeps_hands_off_meanwhile()
    {
        var cells = new NumberedCells(10);
        var view = Open(cells);
        view.ScrollToIndex(9, immediate: false);
        Frame(2);
        // The area is disabled during the animated scroll, so that a hand can't pull against it.
        Assert.False(view.ScrollArea.Enabled);
        Until(() => view.ScrollArea.Enabled);
        Assert.Equal(0, view.ScrollArea.Normalized.Y);

        // New data starts at the top, and nobody sees it empty.
        cells.Count = 4;
        view.SetDirty();
        view.SetDirty();
        Frame();
        Assert.Equal(Vector2.Zero, view.ScrollArea.Content!.Position);
        Assert.Equal(2, view.GetVisibleCellsIterator().Count());
        view.ScrollToIndex(3, immediate: true);
        Assert.Equal(0, view.ScrollArea.Normalized.Y);
        cells.Count = 1;
        view.SetDirty();
        // One entry leaves nothing to scroll; the area must not stay disabled waiting for the end.
        view.ScrollToIndex(0, immediate: false);
        Frame(3);
        Assert.True(view.ScrollArea.Enabled);
    }

    [Fact]
    public void Filled_anew_each_entry_keeps_its_cell()
    {
        var view = Open(new NumberedCells(50), view => view.LineCount = 3);
        Frame();
        // Scrolling away and back may hand the cells to other entries than at first, so making
        // them in the same order again wouldn't be enough to pass.
        view.ScrollArea.Content!.Position = new(0, 1000);
        Frame();
        view.ScrollArea.Content!.Position = new(0, 0);
        Frame();
        ScrollViewCell?[] before = [.. Enumerable.Range(0, 9).Select(view.GetCellByIndex)];
        view.SetDirty();
        Frame();
        Assert.Equal(before, Enumerable.Range(0, 9).Select(view.GetCellByIndex));
    }

    [Fact]
    public void Another_window_size_gives_other_cells_at_the_same_place()
    {
        var view = Open(new NumberedCells(100));
        Frame();
        view.ScrollArea.Normalized = new(0, 0.5f);
        Frame();
        view.Rect.SizeDelta = new(310, 400);
        Frame();
        // Cells are half as high now, so the same place means the same share of the way, not the
        // same offset.
        Assert.Equal(0.5f, view.ScrollArea.Normalized.Y, 3);
        Assert.All(view.GetVisibleCellsIterator(), cell => Assert.Equal(new(310, 155), cell.Rect.Size));

        // New data and a new size in one frame: the refill has to use the new size.
        view.SetDirty();
        view.Rect.SizeDelta = new(400, 400);
        Frame();
        Assert.All(view.GetVisibleCellsIterator(), cell => Assert.Equal(new(400, 200), cell.Rect.Size));
    }

    [Fact]
    public void What_no_longer_fits_scrolls_and_does_not_shrink()
    {
        var view = Open(new NumberedCells(3), view =>
        {
            (view.Direction, view.CenterCells) = (ScrollDirection.Horizontal, true);
            view.Rect.SizeDelta = new(620, 100);
        });
        Frame();
        // Three of 200 fit into 620, so the view has turned paging on itself; at 500 they don't,
        // and it goes back to scrolling.
        Assert.True(view.PagedScrollView);
        view.Rect.SizeDelta = new(500, 100);
        Frame();
        Assert.False(view.PagedScrollView);
        Assert.All(view.GetVisibleCellsIterator(), cell => Assert.Equal(new(200, 100), cell.Rect.Size));
    }

    [Fact]
    public void An_emptied_bag_has_one_page()
    {
        var cells = new NumberedCells(5);
        var view = Open(cells, view => view.PagedScrollView = true);
        Frame(2);
        cells.Count = 0;
        view.SetDirty();
        Frame(2);
        // No entries still count as one page, so CurrentPage 0 stays valid.
        Assert.Equal((1, 0), (view.PageCount, view.CurrentPage));
    }

    [Fact]
    public void Lines_without_cells_are_a_mistake()
    {
        var view = Open(new NumberedCells(5), view => view.LineCount = 0);
        // Neither this call nor the frame may throw, and the mistake is reported once.
        view.ScrollToIndex(3, immediate: true);
        Frame();
        Assert.Equal(["LineCount has to be 1 or more!"], Errors);
    }

    private static ScrollView Open(IScrollViewDelegate cells, Action<ScrollView>? setUp = null)
    {
        var opened = Assets.Load<SceneObject>("elements/scrollview")!.Copy();
        WindowsManager.AddToCanvas(opened, UILayer.SCREEN);
        opened.Rect!.SizeDelta = new(620, 400);
        var view = opened.Get<ScrollView>()!;
        view.Delegate = cells;
        setUp?.Invoke(view);
        return view;
    }
}
