/*
 * Checks that the top bar's arrow closes one screen per tap, newest first. Two screens are stacked
 * and given a second each to settle, then the arrow is tapped while enabled, disabled and enabled
 * again. Once no screen is left, the arrow ends up inactive and its controller is no longer
 * registered.
 */
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.TopBar;

public sealed class GlobalBackButtonTests : UITest
{
    [Fact]
    public void It_closes_the_screen_in_front()
    {
        var arrow = UIPrefabsManager.Load("Sarvik/0.0_Global/TopBar/TopBarWidget_BtnBack")!;
        Assert.False(arrow.Active);
        // The top bar shows it.
        WindowsManager.AddToCanvas(arrow, UILayer.TOPBAR);
        arrow.Active = true;
        var first = WindowsManager.Open<WindowController>("Tests/Heroes", UILayer.SCREEN)!;
        Frame(60);
        var second = WindowsManager.Open<WindowController>("Tests/Heroes", UILayer.SCREEN)!;
        Frame(60);
        Hand.Tap(arrow.Rect!);
        Until(() => second.Live() == null);
        Assert.NotNull(first.Live());

        var back = ServiceLocator.Get<GlobalBackButtonController>()!;
        back.SetEnabled(false);
        // A disabled controller ignores the tap; the second of frames gives a wrongly started
        // close time to show.
        Hand.Tap(arrow.Rect!);
        Frame(60);
        Assert.NotNull(first.Live());
        back.SetEnabled(true);
        Hand.Tap(arrow.Rect!);
        Until(() => first.Live() == null);
        Hand.Tap(arrow.Rect!);
        Assert.False(arrow.Active);
        Assert.Null(ServiceLocator.Get<GlobalBackButtonController>());
    }
}
