/*
 * Tests the life of callouts shown through GlobalCalloutsController: how they end, replace each
 * other, choose a layer and stay in view. The onComplete callbacks write into ended, so the list
 * gives the order in which callouts finished. Tests also look at CurrentCallout and at the windows
 * WindowsManager still holds.
 */
using System.Numerics;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.UI.GlobalCalloutsController;

namespace Brask.Tests.UI;

public sealed class CalloutTests : UITest
{
    private readonly List<string> ended = [];

    [Fact]
    public void A_callout_goes_by_itself_and_makes_way_for_the_next()
    {
        ShowCallout("first", onComplete: () => ended.Add("first"));
        ShowCallout("second", onComplete: () => ended.Add("second"));
        Assert.Equal(["first"], ended);
        CurrentCallout!.ForceComplete();
        ShowCallout("third", closePrevious: false, allowMultiple: true, onComplete: () => ended.Add("third"));
        // The third is left alone by the fourth: only two have ended here, and the other two run
        // out by themselves.
        ShowCallout("fourth", onComplete: () => ended.Add("fourth"));
        Assert.Equal(["first", "second"], ended);
        Until(() => ended.Count == 4);
        Assert.Null(CurrentCallout);
        Assert.Empty(WindowsManager.Instance!.OrderedConfigs);
    }

    [Fact]
    public void A_callout_goes_while_the_battle_stands_still()
    {
        Clock.Scale = 0;
        ShowCallout("not now", onComplete: () => ended.Add("gone"));
        Until(() => ended.Count == 1);
    }

    [Fact]
    public void A_callout_stays_longer_for_its_letters_but_not_for_its_icons()
    {
        ShowCallout(Const.INLINE_ICON_ARROW_UP + Const.INLINE_ICON_ARROW_UP + "Brave", onComplete: () => ended.Add("gone"));
        // The icons' markup must not add to the time, so three seconds have to be enough.
        Frame(90, 1.0 / 30);
        Assert.Single(ended);
    }

    [Fact]
    public void Another_layer_is_for_one_callout_only()
    {
        SetCanvasLayerOverride(UILayer.BATTLE);
        ShowCallout("in the battle");
        // The override is spent on the first callout, so this one is back on DIALOGUE.
        ShowCallout("over everything");
        Assert.Equal(UILayer.DIALOGUE, Assert.Single(WindowsManager.Instance!.OrderedConfigs).Layer);
    }

    [Fact]
    public void A_callout_stays_in_view()
    {
        ShowCallout("far out", new Vector2(5000, -5000));
        var view = WindowsManager.Instance!.ViewSize;
        var rect = CurrentCallout!.RectTransform;
        // Positions count from the middle, so the limit is half the free room: 540 for a callout
        // 200 wide in a view of 1280.
        Assert.Equal((view - rect.Size) / 2 * new Vector2(1, -1), rect.Position);
        Assert.True(rect.Size.X > 100);
    }

    [Fact]
    public void Whoever_waits_for_a_callout_hears_of_its_end_in_any_case()
    {
        // A callout that can't be loaded logs an error and still calls onComplete.
        ShowCallout("missing", path: "Nowhere", onComplete: () => ended.Add("never shown"));
        ShowCallout("swept away", onComplete: () => ended.Add("swept away"));
        WindowsManager.CloseAllOnLayer(UILayer.DIALOGUE);
        Frame();
        Assert.Equal(["never shown", "swept away"], ended);
        Assert.Null(CurrentCallout);
        Assert.NotEmpty(Errors);
    }

    [Fact]
    public void A_callout_that_was_swept_away_does_not_come_back()
    {
        ShowCallout("swept away");
        WindowsManager.CloseAllOnLayer(UILayer.DIALOGUE);
        ShowCallout("in its place");
        Frame();
        for (int i = 0; i < 2; i++)
        {
            ShowCallout("later");
            Assert.Equal("later", CurrentCallout?.Text);
        }
    }
}
