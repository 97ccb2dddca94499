using System.Numerics;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.Tabs;

public sealed class ScrollTabViewTests : UITest, ITabViewDelegate
{
    private readonly ScrollTabView view;
    private readonly NestedScrollArea list;

    public ScrollTabViewTests()
    {
        view = Place<ScrollTabView>("Tests/Pages");
        view.TabViewDelegate = this;
        Frame(2);
        view.SelectTab(0, immediate: true);
        Frame(5);
        list = view.GetTab(0)!.GetInChildren<NestedScrollArea>()!;
    }

    List<TabViewCell> ITabViewDelegate.GetTabs() => [.. Scenes.All<TabViewCell>()];

    int ITabViewDelegate.GetDefaultTab() => 0;

    [Fact]
    public void A_swipe_turns_one_page_and_a_drag_scrolls_the_list_on_it()
    {
        Assert.Equal([1, 0, 0], Opacities());
        Hand.Fling(list.Rect, new(-200, 10), frames: 5);
        Frame(60);
        Assert.Equal((1, 0), (view.CurrentTab, list.Content!.Position.Y));
        Assert.Equal([0, 1, 0], Opacities());

        view.SelectTab(0);
        Frame(2);
        Assert.False(view.ScrollArea.Enabled);
        Until(() => view.ScrollArea.Enabled);
        Hand.Fling(list.Rect, new(10, 100));
        Assert.Equal(0, view.CurrentTab);
        Assert.True(list.Content!.Position.Y > 50);
    }

    [Fact]
    public void A_new_size_leaves_the_current_page_in_its_place()
    {
        view.SelectTab(1, immediate: true);
        Frame(2);
        view.Rect.SizeDelta -= new Vector2(200, 0);
        Frame(3);
        Assert.Equal((1, 0), (view.CurrentTab, MathF.Round(view.GetTab(1)!.UIRect.Position.X + view.ScrollArea.Content!.Position.X)));
    }

    [Fact]
    public void Pages_that_a_screen_holds_stay_held()
    {
        view.SelectTab(1, immediate: true);
        Frame(2);
        view.ToggleScrollView(false);
        Hand.Fling(list.Rect, new(-200, 0), frames: 5);
        InputFeed.Scroll(new(0, -1));
        Frame(60);
        Assert.Equal((1, false), (view.CurrentTab, view.ScrollArea.Enabled));
        view.SelectTab(2);
        Until(() => view.CurrentTab == 2);
        Frame(60);
        Assert.False(view.ScrollArea.Enabled);
    }

    [Fact]
    public void Pages_can_be_replaced_while_they_turn()
    {
        var pages = Enumerable.Range(0, 3).Select(i => view.GetTab(i)!).ToList();
        view.SelectTab(2);
        Frame(3);
        pages[1].Object.Destroy();
        pages[2].Object.Destroy();
        Frame(3);
        var added = new SceneObject("Added", view.Object, rect: true).Add<TabViewCell>();
        view.CreateTabs([pages[0], added]);
        view.SelectTab(1, immediate: true);
        Frame(60);
        Assert.Equal((1, 0, 1), (view.CurrentTab, pages[0].CanvasGroup.Alpha, added.CanvasGroup.Alpha));
    }

    [Fact]
    public void Each_page_of_a_bag_has_its_mark()
    {
        WindowsManager.AddToCanvas(UIPrefabsManager.Load("Tests/Bag")!, UILayer.SCREEN);
        var pips = Scenes.All<PagedScrollViewPips>().Single();
        var bag = Scenes.All<ScrollView>().Single();
        bag.Delegate = new Lists.NumberedCells(12);
        Frame(5);
        Assert.Equal(bag.PageCount, pips.Object.Children.Count);
        bag.ScrollToPage(2);
        Until(() => bag.CurrentPage == 2);
        Assert.Equal([2], Enumerable.Range(0, bag.PageCount).Where(page => pips.Object.Child(page).Get<CheckboxWidgetController>()!.Checked));
    }

    private IEnumerable<float> Opacities() => Enumerable.Range(0, 3).Select(page => view.GetTab(page)!.CanvasGroup.Alpha);
}
