/*
 * Checks how screens share the top bar and how they close. A screen that comes to the front
 * becomes the handler of the back button and sets the help entry, and the one beneath takes both
 * back when it closes. The other tests cover the intro event, going back during a close and
 * finding the window behind a WindowConfig. Closing takes several frames, so the tests wait with
 * Until for the window to disappear.
 */
using Brask.Events;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.Windows;

public sealed class ScreenTests : UITest
{
    private const string HUB = "Tests/Hub", HEROES = "Tests/Heroes";

    [Fact]
    public void The_screen_in_front_has_the_top_bar()
    {
        var topBar = WidgetScreens.GetTopBar();
        var hub = Open(HUB);
        // The bar is checked only after a frame has passed since the screen opened.
        Frame();
        var back = topBar.GetWidgetInstance<GlobalBackButtonController>(OverlayWidgetConfig.WidgetType.BackButton)!;
        var help = topBar.GetWidgetInstance<TopBarHelpButton>(OverlayWidgetConfig.WidgetType.HelpButton)!;
        Assert.Same(hub, back.Handler);
        var heroes = Open(HEROES);
        Frame();
        Assert.Same(heroes, back.Handler);
        Assert.Equal("heroes", help.HelpEntry);

        var closed = new List<WindowController>();
        heroes.Init(closed.Add);
        back.Handler!.OnBackButton();
        // A second close while the first is under way. The callback must still come once, and the
        // window must still count as closed by the back button.
        heroes.Close();
        Until(() => heroes.Live() == null);
        Assert.Equal([heroes], closed);
        Assert.True(heroes.IsClosedViaBackButton);
        Assert.Same(hub, back.Handler);
        Assert.Equal("hub", help.HelpEntry);

        // Dialogues cover no screen, but may have emptied the bar.
        var film = WindowsManager.Open<SarvikWindowController>(HEROES, UILayer.DIALOGUE)!;
        Frame();
        film.Close();
        Until(() => film.Live() == null);
        Assert.Same(hub, back.Handler);
        Assert.Equal("hub", help.HelpEntry);
    }

    [Fact]
    public void A_screen_whose_question_closed_while_the_top_bar_was_hidden_has_the_back_arrow()
    {
        var topBar = WidgetScreens.GetTopBar();
        var hub = Open(HUB);
        Frame();
        var question = Open(HEROES);
        Frame();
        // The bar is hidden before the question closes, so the hub returns to the front while no
        // bar is shown. Showing it again must still make the hub the handler.
        hub.SetTopBarVisible(false);
        question.Close();
        Until(() => question.Live() == null);

        hub.SetTopBarVisible(true);
        Assert.Same(hub, topBar.GetWidgetInstance<GlobalBackButtonController>(OverlayWidgetConfig.WidgetType.BackButton)!.Handler);
    }

    [Fact]
    public void Whoever_waits_for_a_window_hears_when_it_has_moved_in()
    {
        int arrived = 0;
        void Count() => arrived++;
        // The event's name ends with the window's path, so the listener hears of this window only.
        GameEventsManager.Instance.RegisterListener(WindowController.WINDOW_INTRO_COMPLETE + HUB, Count);
        Open(HUB);
        Frame(5);
        // Five frames after opening the window is still moving in, so the event must not come with
        // the opening itself.
        Assert.Equal(0, arrived);
        Until(() => arrived == 1);
        GameEventsManager.Instance.UnregisterListener(WindowController.WINDOW_INTRO_COMPLETE + HUB, Count);
    }

    [Fact]
    public void Going_back_from_a_screen_that_closes_already_changes_nothing()
    {
        var heroes = Open(HEROES);
        Frame();
        // Stays null until the close callback has run, which tells "not closed yet" from "closed,
        // but not by going back".
        bool? wentBack = null;
        heroes.Close(window => wentBack = window.IsClosedViaBackButton);
        // Comes after Close has begun, so it must not mark the window as closed by the back
        // button.
        heroes.OnBackButton();
        Until(() => wentBack != null);
        Assert.False(wentBack);
    }

    [Fact]
    public void A_selection_finds_the_window_that_asked_for_it()
    {
        var config = new WindowConfig();
        var asking = Open(HEROES);
        config.SetSource(asking);
        Assert.Same(asking, config.FindWindow());
        asking.Close();
        // A closing window no longer counts, even before a frame has passed.
        Assert.Null(config.FindWindow());
        // A new window from the same path is found in place of the old one, so the config is not
        // bound to the instance it was given.
        Assert.Same(Open(HEROES), config.FindWindow());
    }

    private static SarvikWindowController Open(string path) =>
        WindowsManager.Open<SarvikWindowController>(path, UILayer.SCREEN)!;
}
