/*
 * Checks how WindowsManager stacks windows on layers: who is on top, who hears of being covered,
 * where the dimmer lies, what closing removes and how objects are found by path. Most tests open
 * the plain windows FIRST and SECOND through the local Open. Those that check events compare the
 * static list HeardWindow.Heard, which is why they clear it between steps. These windows close
 * without a move-out, so results can be read at once, and only their objects need another frame to
 * go.
 */
using Brask.Events;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.Windows;

public sealed class WindowsManagerTests : UITest
{
    private const string FIRST = "Tests/First", SECOND = "Tests/Second";

    /// <summary>
    /// The list is static and would otherwise still hold the events of the test before.
    /// </summary>
    public WindowsManagerTests() => HeardWindow.Heard.Clear();

    /// <summary>
    /// A null stands for no event, and OfType drops it from the expected list. With a dialogue over
    /// a screen, for example, only "First opened" and "Second opened" remain.
    /// </summary>
    [Theory]
    [InlineData(UILayer.SCREEN, UILayer.POPUP, "First left", "First returned")]
    [InlineData(UILayer.SCREEN, UILayer.SCREEN, "First left", "First returned")]
    // A screen over a popup leaves it covered on a higher layer: closing the screen uncovers nothing.
    [InlineData(UILayer.POPUP, UILayer.SCREEN, "First left", null)]
    [InlineData(UILayer.SCREEN, UILayer.DIALOGUE, null, null)]
    [InlineData(UILayer.SCREEN, UILayer.LOADING, null, null)]
    public void A_window_hears_when_another_covers_it(UILayer under, UILayer over, string? onOpen, string? onClose)
    {
        var first = Open(FIRST, under);
        // It makes no difference.
        WindowsManager.AddToCanvas(new SceneObject("Callout", rect: true), UILayer.DIALOGUE);
        var second = Open(SECOND, over);
        // The covered window hears that it is left before the new one hears that it is open.
        Assert.Equal(new[] { "First opened", onOpen, "Second opened" }.OfType<string>(), HeardWindow.Heard);

        HeardWindow.Heard.Clear();
        second.Close(static _ => HeardWindow.Heard.Add("Second gone"));
        // The close callback runs before the window beneath hears that it is back.
        Assert.Equal(new[] { "Second gone", onClose }.OfType<string>(), HeardWindow.Heard);
        Assert.True(first.TopMostWindow);
        Frame();
        Assert.Null(second.Live());
    }

    [Fact]
    public void The_last_opened_is_on_top_unless_a_popup_lies_over_it()
    {
        var popup = Open(FIRST, UILayer.POPUP);
        var screen = Open(SECOND, UILayer.SCREEN);
        // The popup stays on top although the screen was opened after it, because its layer is
        // higher.
        Assert.Equal((true, false), (popup.TopMostWindow, screen.TopMostWindow));
        Assert.Equal([FIRST, SECOND], WindowsManager.Instance!.OrderedConfigs.Select(config => config.LayerObject.Name));

        var newer = Open(SECOND, UILayer.POPUP);
        // The dimmer moves to just below the newest popup and so darkens the older one too. When
        // the newer closes, it moves back below the one that is left.
        Assert.Equal([FIRST, "Dimmer", SECOND], popup.Object.Parent!.Children.Select(child => child.Name));
        newer.Close();
        Frame();
        Assert.Equal(["Dimmer", FIRST], popup.Object.Parent!.Children.Select(child => child.Name));
    }

    [Fact]
    public void It_stays_dark_while_one_popup_takes_over_from_another()
    {
        Open(FIRST, UILayer.POPUP);
        // Gives the first dimmer time to fade in, so that the switch starts from full darkness.
        Frame(20);
        var critical = Open(SECOND, UILayer.CRITICAL);
        // No frame has passed since the opening, so one dimmer takes over from the other at once,
        // without a fade that would let light through.
        Assert.Equal((0, 1), (Darkness("Dimmer"), Darkness("CriticalDimmer")));
        critical.Close();
        Assert.Equal((1, 0), (Darkness("Dimmer"), Darkness("CriticalDimmer")));

        // A dimmer that is missing or inactive counts as 0, whatever its opacity.
        static float Darkness(string dimmer) =>
            WindowsManager.Instance!.Object.FindDescendant(dimmer, inactive: true) is { Active: true } up ? up.Get<OpacityGroup>()!.Alpha : 0;
    }

    [Fact]
    public void It_stays_light_once_the_last_popup_moves_out()
    {
        var popup = Open(Alert.GENERIC_ALERT_PREFAB, UILayer.POPUP);
        Frame(40);
        popup.Close();
        // Opened while the popup is still closing. A loading view that blocks no input must not
        // make the dimmer catch clicks again.
        WindowsManager.ShowLoading(LoadingViewType.SERVER, blockInput: false);
        Assert.False(WindowsManager.Instance!.Object.FindDescendant("Dimmer")!.Get<Image>()!.HitTarget);
    }

    [Fact]
    public void A_window_that_is_destroyed_without_closing_blocks_nobody()
    {
        Open(FIRST, UILayer.SCREEN);
        // Destroys the object directly, so the manager gets no call to Close.
        Open(SECOND, UILayer.POPUP).Object.DestroyNow();
        HeardWindow.Heard.Clear();
        Open(SECOND, UILayer.POPUP);
        // The first window can be left a second time only if the destroyed popup no longer counts
        // as covering it.
        Assert.Equal(["First left", "Second opened"], HeardWindow.Heard);
    }

    [Fact]
    public void What_is_no_window_does_not_open()
    {
        // One prefab lacks the WindowController, the other does not exist. Both give null and an
        // error, and neither may stay behind in the list of open windows.
        Assert.Null(WindowsManager.Open("Tests/NoWindow", UILayer.SCREEN));
        Assert.Null(WindowsManager.Open("Tests/Nowhere", UILayer.SCREEN));
        Assert.Empty(WindowsManager.Instance!.OrderedConfigs);
        Assert.Contains("WindowController component missing from prefab: Tests/NoWindow", Errors);
        Assert.Contains("Unable to load prefab: Tests/Nowhere", Errors);
    }

    [Fact]
    public void A_layer_closes_the_newest_first()
    {
        var closed = new List<string>();
        foreach (string path in new[] { FIRST, SECOND })
            Open(path, UILayer.POPUP).Close(window => closed.Add(window.Object.Name));
        // Each window is closed before the next one opens, so the names come in the order of
        // opening.
        Assert.Equal([FIRST, SECOND], closed);
        // This is no window, but clearing the layer must remove it as well.
        WindowsManager.AddToCanvas(new SceneObject("Callout", rect: true), UILayer.POPUP);
        Open(FIRST, UILayer.POPUP);
        WindowsManager.CloseAllOnLayer(UILayer.POPUP);
        Frame();
        Assert.Equal(0, WindowsManager.GetWindowCountForLayer(UILayer.POPUP));
        Assert.Null(Scenes.Find("Callout"));
    }

    [Theory]
    [InlineData(Const.CHARACTER_SORT_OPTIONS)]
    [InlineData("Sarvik/0.0_Global/GlobalPopupHorizontal")]
    [InlineData("Sarvik/0.0_Global/GlobalPopupHorizontalWithIcon")]
    public void A_closed_window_leaves_nothing_behind(string path)
    {
        // The first round may create things that stay for good. The count is taken after it, so
        // only what every further round would add can fail the test.
        OpenAndClose();
        var before = (Scenes.All<Component>(inactive: true).Count, GameEventsManager.Instance.ListenerCount);
        OpenAndClose();
        Assert.Equal(before, (Scenes.All<Component>(inactive: true).Count, GameEventsManager.Instance.ListenerCount));

        void OpenAndClose()
        {
            var window = Open(path, UILayer.POPUP);
            Frame(2);
            window.Close();
            Until(() => window.Live() == null);
            // The dimmer fades.
            Frame(20);
        }
    }

    /// <summary>
    /// The sign # separates the steps, and indices start at zero: "3#0" goes to child 3,
    /// PopupLayer, and from there to its child 0, Dimmer. Where names is null, the search by name
    /// is left out.
    /// </summary>
    [Theory]
    [InlineData("3", "MainUICanvas", null, "PopupLayer")]
    [InlineData("3#0", "", "PopupLayer#Dimmer", "Dimmer")]
    [InlineData("", "PopupLayer", "PopupLayer", "PopupLayer")]
    public void The_tutorial_finds_what_it_points_at(string indexPath, string parent, string? names, string found)
    {
        Assert.NotNull(WindowsManager.Instance);
        Assert.Equal(found, WindowsManager.GetTransformFromIndexPath(indexPath, parent)?.Object.Name);
        if (names != null)
            Assert.Equal(found, WindowsManager.GetTransformFromPath(names)?.Object.Name);
    }

    [Fact]
    public void A_path_that_leads_nowhere_is_told()
    {
        Assert.Null(WindowsManager.GetTransformFromPath("PopupLayer#Nobody#Close"));
        Assert.Null(WindowsManager.GetTransformFromIndexPath("0", "Nobody"));
        // The message holds only the part of the path from the first step that failed: PopupLayer
        // was found, so "Nobody#Close" is left.
        Assert.Equal(["Could not find transform at path: Nobody#Close", "Could not find parent: Nobody"], Errors);
    }

    [Fact]
    public void Escape_is_announced_unless_the_battle_keeps_it()
    {
        // The flag is read at each press, so the same manager can be switched off and on again.
        WindowsManager.Instance!.BackButtonEnabled = false;
        Assert.Equal(0, BackPresses());
        WindowsManager.Instance.BackButtonEnabled = true;
        Assert.Equal(1, BackPresses());
    }

    /// <summary>
    /// For windows that must open. The test of failed openings calls WindowsManager itself, because
    /// it needs the null.
    /// </summary>
    private static WindowController Open(string path, UILayer layer) => WindowsManager.Open<WindowController>(path, layer)!;
}
