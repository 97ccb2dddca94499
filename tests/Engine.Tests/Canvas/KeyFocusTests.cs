/*
 * Checks how Tab moves the key focus between controls and what keys do to the focused one. Strike
 * taps a key and runs frames so that it takes effect before the next, and MakeButton gives buttons
 * whose clicks add their names to events. The order of names in that list thus shows where the
 * focus went.
 */
namespace Engine.Tests;

public sealed class KeyFocusTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly List<string> events = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Tab_cycles_through_the_clickable_controls_and_Enter_presses_them()
    {
        MakeButton("a", 0);
        MakeButton("covered", 100);
        MakeButton("b", 200);
        stage.Rect("Cover", 100, 0, 90, 50).Object.Add<Image>();
        MakeButton("off", 300).Interactable = false;

        // Nothing is focused yet, so this Enter must press nothing.
        Strike(Key.Enter);
        foreach (var key in (ReadOnlySpan<Key>)[Key.Tab, Key.Enter, Key.Tab, Key.Space, Key.Tab, Key.Enter])
            Strike(key);
        InputFeed.KeyDown(Key.LeftShift);
        Strike(Key.Tab);
        Strike(Key.Enter);
        // Tab skips the covered and the disabled button: it goes to a, to b, and round to a again.
        // With Shift it goes back from a, round to b.
        Assert.Equal(["a", "b", "a", "b"], events);

        stage.Move(50, 25);
        Strike(Key.Enter);
        // Moving the mouse drops the mark, so Enter adds nothing.
        Assert.Equal(4, events.Count);

        // The mouse has left the control that is marked again.
        Strike(Key.Tab);
        stage.Move(50, 25);
        Strike(Key.Tab);
        Strike(Key.Enter);
        Assert.Equal(["a", "b", "a", "b", "b"], events);
    }

    [Fact]
    public void Keys_go_to_the_focused_scroll_area_slider_or_text_input()
    {
        var area = stage.Rect("Area", 0, 0, 100, 100).Object.Add<ScrollArea>();
        // The content is 500 high in an area of 100, so at -400 its top is in view; the row shows
        // at 10 to 90.
        area.Content = stage.Rect("Content", 0, -400, 100, 500, area.Rect);
        stage.Rect("Row", 0, 410, 100, 80, area.Content).Object.Add<Button>();
        var slider = stage.Rect("Slider", 200, 0, 100, 50).Object.Add<Slider>();
        var input = stage.Rect("Input", 400, 0, 100, 50).Object.Add<TextInput>();

        Strike(Key.Tab);
        Strike(Key.Down);
        // Scrolling glides, so it gets time to come to rest, 90 further on.
        stage.Frame(60);
        Assert.Equal(-310, area.Content.Position.Y, 0.01f);
        // The row has moved to 100 to 180, out of the area's view, and Tab goes on to the slider.
        Strike(Key.Tab);
        Strike(Key.Right);
        Strike(Key.Right);
        Assert.Equal(0.2f, slider.Value, 0.001f);
        Strike(Key.Tab);
        Assert.True(input.IsFocused);
        InputFeed.Type("a b");
        Strike(Key.Space);
        // While the input has the focus, the Space key itself adds no text; characters come
        // through Type.
        Assert.Equal("a b", input.Text);
        Strike(Key.Tab);
        Assert.False(input.IsFocused);
    }

    [Fact]
    public void Tab_goes_on_from_the_text_input_that_was_clicked()
    {
        MakeButton("first", 0);
        stage.Rect("Name", 100, 0, 90, 50).Object.Add<TextInput>();
        var tag = stage.Rect("Tag", 200, 0, 90, 50).Object.Add<TextInput>();
        // The middle of Name, which spans 100 to 190, so Tab must go on to Tag and not start over
        // at the first button.
        stage.Move(145, 25);
        stage.Press();
        stage.Release();
        Strike(Key.Tab);
        Assert.True(tag.IsFocused);
    }

    private Button MakeButton(string name, float x)
    {
        var button = stage.Rect(name, x, 0, 90, 50).Object.Add<Button>();
        button.Click.Add(() => events.Add(name));
        return button;
    }

    private void Strike(Key key)
    {
        InputFeed.TapKey(key);
        stage.Frame(4);
    }
}
