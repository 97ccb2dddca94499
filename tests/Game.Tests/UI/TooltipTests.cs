/*
 * Opens the global tooltip through its manager and checks which request is shown, where it stands
 * and what closes it. Open builds the content and turns a screen place into a world point; the
 * request needs some frames before Shown finds an open tooltip. Taps, scrolling and Escape go in
 * through the input feed, so they take the way of real input.
 */
using System.Numerics;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.UI.GlobalTooltipManager;

namespace Brask.Tests.UI;

public sealed class TooltipTests : UITest
{
    private readonly GlobalTooltipManager tooltips = new();

    private GlobalTooltipController? Shown => tooltips.GetTooltip() is { IsOpen: true } open ? open : null;

    [Fact]
    public void The_newest_request_wins()
    {
        Open("first");
        // No frame passes between the two requests, so the first is replaced before it is ever
        // seen.
        Open("second");
        Frame(3);
        Assert.Contains("second", Texts());
        Assert.DoesNotContain("first", Texts());
        Open("third");
        // A close must also cancel a request that has not appeared yet, and leave no window entry
        // behind.
        tooltips.CloseTooltip();
        Frame(3);
        Assert.Null(Shown);
        Assert.Empty(WindowsManager.Instance!.OrderedConfigs);
    }

    [Theory]
    [InlineData(TooltipPivot.CENTER, 0, 0)]
    [InlineData(TooltipPivot.TOPLEFT, 1, -1)]
    [InlineData(TooltipPivot.BOTTOMCENTER, 0, 1)]
    public void It_stands_beside_its_target(TooltipPivot pivot, float x, float y)
    {
        Open("beside", pivot: pivot);
        Frame(3);
        var rect = Shown!.Object.Rect!;
        // The pivot is the tooltip's point that lies on the target. With TOPLEFT the centre is
        // half a width to the right and half a height below, hence (1, -1).
        Assert.True(Vector2.Distance(rect.Size / 2 * new Vector2(x, y), rect.Position) < 0.1f);
        Assert.InRange(rect.Size.X, 300, 400);
    }

    [Fact]
    public void It_stays_in_view_and_tells_how_far_it_was_pushed()
    {
        Open("edge", place: new(0, 360));
        Frame(3);
        var rect = Shown!.Object.Rect!;
        // The target is on the left edge, 640 left of the centre. A tooltip 320 wide would stand
        // at -480 so that its left side touches the edge, and the offset would be -160, from its
        // centre back to the target.
        Assert.Equal((rect.Size.X - 1280) / 2, rect.Position.X, 1);
        Assert.Equal(-rect.Size.X / 2, tooltips.GetXOffset(), 1);
    }

    [Fact]
    public void A_tap_closes_it_where_that_is_allowed()
    {
        Open("stays", closeOnTooltipTap: false, cancelDelay: 500);
        // Three frames are 50 ms, so the tap outside falls within the delay of 500 and is ignored.
        // The 40 frames further down carry it past the delay.
        Frame(3);
        TapAt(new(10, 10));
        Assert.NotNull(Shown);
        Frame(40);
        // The tooltip is centred here, so this tap hits the tooltip itself, which was told not to
        // close.
        TapAt(Screen.Size / 2);
        Assert.NotNull(Shown);
        TapAt(new(10, 10));
        Assert.Null(Shown);

        Open("goes");
        Frame(3);
        TapAt(Screen.Size / 2);
        Assert.Null(Shown);
    }

    [Fact]
    public void It_does_not_stay_behind_when_a_list_is_scrolled()
    {
        Open("about a card");
        Frame(3);
        InputFeed.Scroll(new(0, -1));
        Frame(1);
        Assert.Null(Shown);
    }

    [Fact]
    public void Escape_closes_it_alone()
    {
        Open("over a window");
        Frame(3);
        // The tooltip uses up the first Escape, so listeners hear only the second.
        Assert.Equal(0, BackPresses());
        Assert.Null(Shown);
        Assert.Equal(1, BackPresses());
    }

    [Fact]
    public void One_that_has_nothing_to_show_takes_no_key()
    {
        tooltips.OpenTooltip(new() { ObjPrefab = "Tests/NoWindow" }, Vector3.Zero);
        Frame(3);
        Assert.Equal(1, BackPresses());
    }

    private static List<string> Texts() => [.. Scenes.All<Label>().Select(label => label.Text)];

    private void TapAt(Vector2 place)
    {
        InputFeed.Click(place);
        Frame(3);
    }

    private void Open(
        string text, Vector2? place = null, TooltipPivot pivot = TooltipPivot.CENTER, bool closeOnTooltipTap = true, int cancelDelay = 0)
    {
        var content = new GlobalTooltipController.TooltipContent
        {
            ObjPrefab = Const.REWARD_ITEM_TOOLTIP_PREFAB,
            ObjConfig = new RewardItemTooltipWidget.Config { HeaderText = text, BodyText = "It has burned since the gate was built." },
            CloseOnTooltipTap = closeOnTooltipTap,
            CancelDelay = cancelDelay,
        };
        var target = WindowsManager.UIScreenToWorldPoint(new(place ?? Screen.Size / 2, 0));
        tooltips.OpenTooltip(content, target, UILayer.DIALOGUE, pivot);
    }
}
