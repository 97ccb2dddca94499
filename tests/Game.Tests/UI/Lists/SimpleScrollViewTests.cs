using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.Lists;

public sealed class SimpleScrollViewTests : UITest
{
    private readonly List<string> told = [];

    [Fact]
    public void Entries_stand_below_each_other_by_their_own_sizes()
    {
        var view = Open(new NumberedCells(3) { HeightOf = i => new[] { 100, 300, 50 }[i] }, view =>
            (view.Padding, view.CellMargins) = (new(4, 20, 6, 30), new(0, 10)));
        Frame();
        Assert.Equal([new(4, -20), new(4, -130), new(4, -440)], Enumerable.Range(0, 3).Select(view.GetCellPosition));
        Assert.Equal(520, view.ScrollArea.Content!.Size.Y);
        Assert.Equal(new(-100), view.GetCellPosition(3));
        Assert.Equal(new(200, 300), view.GetCellByIndex(1)!.Rect.Size);
        Assert.Equal((true, true, false), (view.IsCellInView(0), view.IsRangeVisible(new(0, -20), new(0, -400)), view.IsCellInView(2)));
    }

    [Fact]
    public void Templates_without_a_size_of_their_own_fill_the_width()
    {
        var view = Open(new NumberedCells(2), view => view.Padding = new(10, 0, 10, 0));
        Frame();
        Assert.Equal(new(380, 100), view.GetCellByIndex(1)!.Rect.Size);
    }

    [Fact]
    public void A_jump_through_5000_messages_shows_the_right_ones()
    {
        var cells = new NumberedCells(5000) { HeightOf = i => 40 + i % 7 * 10 };
        var view = Open(cells);
        Frame();
        foreach (int target in new[] { 4999, 2500, 3, 4998, 0 })
        {
            view.ScrollToIndex(target, immediate: target != 4998, center: true, () => told.Add($"{target}"));
            Until(() => told.Contains($"{target}"));
            Frame();
            Assert.True(view.IsCellInView(target), $"{target} is out of view");
            Assert.All(
                Enumerable.Range(0, 5000).Where(view.IsCellInView),
                shown => Assert.Equal(shown, NumberedCells.NumberOn(view.GetCellByIndex(shown)!)));
        }
        // 400 high, the smallest 40: what is in view and one more at each end.
        Assert.InRange(view.ScrollArea.Content!.Object.Children.Count, 6, 14);
        view.ScrollToIndex(5000, immediate: true, onComplete: () => told.Add("never"));
        Assert.DoesNotContain("never", told);
        Assert.Equal(["Index out of bounds: 5000"], Errors);
    }

    [Fact]
    public void New_messages_leave_the_reader_his_place()
    {
        var cells = new NumberedCells(20) { HeightOf = _ => 100 };
        var view = Open(cells);
        // At the newest from the first picture on.
        view.ScrollToBottom(immediate: true, () => told.Add("there"));
        Frame();
        Assert.Equal(["there"], told);
        Assert.True(view.IsCellInView(19));

        view.ScrollToPosition(730, immediate: false, () => told.Add("read"));
        Until(() => told.Contains("read"));
        cells.Count = 25;
        view.Sort(view.GetMinVisibleBound(), wait: false);
        Frame();
        Assert.Equal((730, 1130), (view.GetMinVisibleBound(), view.GetMaxVisibleBound()));
        Assert.Equal("8", view.GetCellByIndex(8)!.GetInChildren<Label>()!.Text);

        view.ScrollToRange(view.GetCellPosition(9), view.GetCellPosition(11), immediate: true);
        Assert.Equal(730, view.GetMinVisibleBound());
        view.ScrollToRange(view.GetCellPosition(13), view.GetCellPosition(14), immediate: true);
        Assert.Equal(1400, view.GetMaxVisibleBound());
        view.ScrollToPosition(99999, immediate: true);
        Assert.Equal(2500, view.GetMaxVisibleBound());
    }

    [Fact]
    public void An_appended_message_shows_in_a_list_that_is_not_full_yet()
    {
        var cells = new NumberedCells(1) { HeightOf = _ => 100 };
        var view = Open(cells);
        Frame();
        cells.Count = 2;
        view.Append();
        view.ScrollToBottom(immediate: true);
        Frame();
        Assert.Equal("1", view.GetCellByIndex(1)?.GetInChildren<Label>()?.Text);
        Assert.Equal([0, 1], cells.Filled);
    }

    [Fact]
    public void Messages_that_come_while_the_list_is_hidden_are_there_when_it_is_seen_again()
    {
        var cells = new NumberedCells(20) { HeightOf = _ => 100 };
        var view = Open(cells);
        Frame();
        view.ScrollToPosition(900, immediate: false, () => told.Add("read"));
        Frame();
        view.Object.Active = false;
        cells.Count = 25;
        view.Sort(730, wait: false);
        Frame();
        view.Object.Active = true;
        Frame();
        Assert.Equal((730, 2500), (view.GetMinVisibleBound(), view.ScrollArea.Content!.Size.Y));
        Assert.Equal(["read"], told);
    }

    [Fact]
    public void A_flat_list_scrolls_from_its_left_end()
    {
        var view = Open(new NumberedCells(30), view => view.Direction = SimpleScrollView.ScrollDirection.Horizontal);
        Frame();
        view.ScrollToBottom(immediate: true);
        Frame();
        Assert.Equal((1, 6000), (view.ScrollArea.Normalized.X, view.GetMaxVisibleBound()));
        Assert.True(view.IsCellInView(29));
        Assert.Equal(29, NumberedCells.NumberOn(view.GetCellByIndex(29)!));
    }

    [Fact]
    public void Without_a_source_it_complains_once()
    {
        Open(null!);
        Frame(5);
        Assert.Equal(["ScrollView delegate not set!"], Errors);
    }

    private static SimpleScrollView Open(SimpleScrollView.ISimpleScrollViewDelegate cells, Action<SimpleScrollView>? setUp = null)
    {
        var template = Assets.Load<SceneObject>("elements/simplescrollview")!;
        template.Rect!.SizeDelta = new(400, 400);
        setUp?.Invoke(template.Get<SimpleScrollView>()!);
        var opened = template.Copy();
        WindowsManager.AddToCanvas(opened, UILayer.SCREEN);
        var view = opened.Get<SimpleScrollView>()!;
        view.Delegate = cells;
        return view;
    }
}
