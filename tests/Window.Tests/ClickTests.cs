/*
 * Runs the engine in a real window and checks that mouse and key events become the right clicks,
 * and how the window sizes and closes itself. Each fact hands an iterator to EngineWindow.Run,
 * which steps it inside the engine and passes its failure on to the test. The iterators send input
 * through window.Screen.Do, let frames pass, then compare what the buttons or Input have recorded.
 */
using Engine;

namespace Brask.Tests.Window;

[Collection(nameof(EngineWindow))]
public sealed class ClickTests : IDisposable
{
    private readonly EngineWindow window = new();

    public void Dispose() => window.Dispose();

    [Fact]
    public void Every_quick_click_reaches_its_button_even_in_a_long_frame() => window.Run(ClickTwoButtonsInTurn);

    [Fact]
    public void A_click_that_comes_while_the_window_looks_for_input_stays_one_click() => window.Run(ClickAtAnyMoment);

    [Fact]
    public void A_resting_mouse_clicks_where_it_is_although_Tab_has_moved_the_pointer() => window.Run(ClickAfterTab);

    [Fact]
    public void A_window_is_never_wider_than_its_display()
    {
        // Asks for more than the 1280 pixels of the virtual screen, so the width has to be cut
        // down.
        window.Run(ReadWidth, width: 1600);

        static IEnumerator<Wait> ReadWidth()
        {
            yield return Wait.Seconds(0.5);
            Assert.Equal(1280, Screen.Width);
        }
    }

    [Fact]
    public void The_title_bars_button_ends_the_game_at_any_moment()
    {
        // The steps don't come to their end.
        Assert.ThrowsAny<OperationCanceledException>(() => window.Run(Close));

        IEnumerator<Wait> Close()
        {
            yield return Wait.Seconds(0.5);
            window.Screen.CloseWindow(EngineWindow.TITLE);
            // Only has to outlast the closing. If the steps came to their end, Run would return
            // normally and ThrowsAny would fail.
            yield return Wait.Seconds(10);
        }
    }

    private IEnumerator<Wait> ClickAfterTab()
    {
        var clicked = MakeButtons(340, 940);
        window.Screen.Do("mousemove", "940", "360");
        yield return Wait.Seconds(0.5);
        window.Screen.Do("key", "Tab");
        yield return Wait.Seconds(0.5);
        // Shows that Tab has taken the pointer off the button at 940. Otherwise the click below
        // would prove nothing.
        Assert.True(Input.PointerPosition.X < 640);

        // Deliberately without a mousemove: the mouse still rests at 940.
        window.Screen.Do("mousedown", "1", "sleep", "0.1", "mouseup", "1");
        yield return Wait.Seconds(0.5);

        Assert.Equal([940], clicked);
    }

    private IEnumerator<Wait> ClickAtAnyMoment()
    {
        const int Clicks = 1000;
        // A click takes at least 4 ms, and a frame at 500 per second takes 2 ms, so events fall
        // before, into and after the polls.
        string[] click = ["mousedown", "1", "sleep", "0.002", "mouseup", "1", "sleep", "0.002"];
        // Do blocks until its words are done, so it runs on another thread while the frames go on.
        var clicking = Task.Run(() => window.Screen.Do([.. Enumerable.Repeat(click, Clicks).SelectMany(words => words)]));
        Engine.App.TargetFrameRate = 500;
        int presses = 0;
        for (double end = Clock.RealNow + 180; Clock.RealNow < end && presses <= Clicks;)
        {
            yield return Wait.Frame;
            if (Input.IsPressed(PointerButton.Left))
                presses++;
            // One too many would follow at once.
            if (clicking.IsCompleted && presses == Clicks)
                end = Math.Min(end, Clock.RealNow + 0.5);
        }
        Assert.Equal(Clicks, presses);
    }

    private IEnumerator<Wait> ClickTwoButtonsInTurn()
    {
        int[] columns = [340, 940];
        var clicked = MakeButtons(columns);
        Engine.App.TargetFrameRate = 0;
        yield return Wait.Frame;

        // This blocks the frame: all presses and releases happen between two polls.
        int[] clicks = [.. Enumerable.Range(0, 100).Select(i => columns[i % 3 % 2])];
        // The index i % 3 % 2 runs 0, 1, 0, so the columns repeat 340, 940, 340: the button
        // changes, and 340 also comes twice in a row.
        window.Screen.Do([.. clicks.SelectMany(x => $"mousemove {x} 360 mousedown 1 mouseup 1".Split(' '))]);
        double deadline = Clock.RealNow + 60;
        // The deadline ends the wait if clicks get lost, and the comparison below then shows
        // which.
        yield return Wait.Until(() => clicked.Count >= clicks.Length || Clock.RealNow > deadline);

        Assert.Equal(clicks, clicked);
        Assert.False(Input.IsHeld(PointerButton.Left));
    }

    /// <returns>Grows by the column of each button that is clicked.</returns>
    private static List<int> MakeButtons(params int[] columns)
    {
        var canvas = new SceneObject("canvas", rect: true);
        canvas.Add<Canvas>();
        canvas.Add<HitTester>();
        var clicked = new List<int>();
        foreach (int x in columns)
        {
            var button = new SceneObject("button", canvas).Add<Button>();
            (button.Rect.Position, button.Rect.SizeDelta) = (new(x - 640, 0), new(200));
            button.Click.Add(() => clicked.Add(x));
        }
        return clicked;
    }
}
