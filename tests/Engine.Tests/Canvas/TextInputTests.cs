/*
 * Drives one TextInput, and the screen keyboard over it, with simulated keys, clicks and clipboard
 * text, and checks the text and the events that result. Changed and Ended both write to one list
 * of strings, so a test sees their order as well as their number. Fed keys and clicks are handled
 * in frames, so a test lets some pass before it looks.
 */
namespace Engine.Tests;

public sealed class TextInputTests : IDisposable
{
    private readonly Stage stage = new();
    private readonly TextInput input;
    private readonly List<string> events = [];

    public TextInputTests()
    {
        input = stage.Rect("Name", 0, 0, 300, 40).Object.Add<TextInput>();
        input.Changed.Add(text => events.Add(text));
        input.Ended.Add(ending => events.Add($"{ending}"));
        stage.Frame();
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Editing_ends_once_by_Enter_Escape_or_loss_of_focus()
    {
        stage.Drag((10, 10), (10, 10));
        InputFeed.Type("Ada");
        InputFeed.TapKey(Key.Enter);
        stage.Frame(3);
        Assert.Equal(["Ada", "Submitted"], TakeEvents());
        Assert.False(input.IsFocused);

        input.Focus();
        InputFeed.Type("m");
        // Escape brings back the text from before this focus, so Changed tells "Adam" and then
        // "Ada" before the ending.
        InputFeed.TapKey(Key.Escape);
        stage.Frame(3);
        Assert.Equal(["Adam", "Ada", "Cancelled"], TakeEvents());

        input.Focus();
        stage.Drag((600, 600), (600, 600));
        Assert.Equal(["FocusLost"], TakeEvents());

        // Hidden by a call of the game, it ends too, but not inside that call.
        input.Focus();
        input.Object.Active = false;
        Assert.Empty(events);
        stage.Frame();
        Assert.Equal(["FocusLost"], TakeEvents());
    }

    [Fact]
    public void Typing_cutting_and_pasting_follow_the_caret_and_the_selection()
    {
        input.Text = "one two";
        input.Focus();
        // The caret starts at the end, so three steps left put it before "two".
        Strike(Key.Left, Key.Left, Key.Left);
        InputFeed.Type("& ");
        stage.Frame();
        Assert.Equal("one & two", input.Text);

        InputFeed.KeyDown(Key.LeftShift);
        Strike(Key.Home);
        InputFeed.KeyUp(Key.LeftShift);
        Assert.Equal("one & ", input.SelectedText);
        InputFeed.KeyDown(Key.LeftControl);
        // The cut leaves "two" with the caret in front; End moves it behind, where the paste
        // lands.
        Strike(Key.X, Key.End, Key.V);
        InputFeed.KeyUp(Key.LeftControl);
        stage.Frame();
        Assert.Equal("twoone & ", input.Text);
        Strike(Key.Backspace, Key.Home, Key.Delete);
        Assert.Equal("woone &", input.Text);
    }

    [Theory]
    [InlineData(false, "a\r\nb\tc\u0007", "a b c")]
    [InlineData(true, "a\r\nb", "a\nb")]
    [InlineData(false, "12345678901234", "1234567890")]
    [InlineData(false, "123456789😀", "123456789")]
    [InlineData(false, "<color=red>", "<color=red")]
    public void Pasted_text_is_cleaned_and_cut_at_the_limit(bool severalLines, string pasted, string kept)
    {
        (input.MaxLength, input.Multiline) = (10, severalLines);
        // The emoji takes two UTF-16 units and would need places 10 and 11, so it is dropped whole
        // instead of cut in half. In a single line, the line break and the tab each become one
        // space and the bell character goes.
        input.Focus();
        Engine.Input.Clipboard = pasted;
        InputFeed.KeyDown(Key.LeftControl);
        Strike(Key.V);
        Assert.Equal(kept, input.Text);
    }

    [Fact]
    public void Line_endings_are_normalized()
    {
        input.Text = "a\r\nb";
        Assert.Equal("a\nb", input.Text);
    }

    [Fact]
    public void Backspace_deletes_a_whole_visible_character()
    {
        // Both characters consist of several code points: an e with a combining accent, and a
        // woman and a rocket held together by a joiner. One stroke must take each of them whole.
        input.Text = "e\u0301👩‍🚀";
        input.Focus();
        Strike(Key.Backspace);
        Assert.Equal("e\u0301", input.Text);
        Strike(Key.Backspace);
        Assert.Equal("", input.Text);
    }

    [Fact]
    public void A_listener_may_correct_what_was_typed()
    {
        // The correction shortens the text while the caret stands behind the "!", so what is typed
        // next must still land at the new end.
        input.Changed.Add(text => input.Text = text.TrimEnd('!'));
        input.Focus();
        InputFeed.Type("Hey!");
        stage.Frame();
        InputFeed.Type("you");
        stage.Frame();
        Assert.Equal("Heyyou", input.Text);
    }

    [Fact]
    public void Enter_starts_a_new_line_in_a_multiline_input()
    {
        input.Multiline = true;
        input.Focus();
        InputFeed.Type("a");
        Strike(Key.Enter);
        InputFeed.Type("b");
        stage.Frame();
        Assert.Equal("a\nb", input.Text);
        Assert.True(input.IsFocused);
    }

    [Fact]
    public void The_screen_keyboard_blocks_what_lies_below_and_ends_like_a_text_input()
    {
        var keyboard = Keyboard.Open("Hi", limit: 5);
        keyboard.Ended.Add(ending => events.Add($"keyboard {ending} {keyboard.Text}"));
        // "Hi" and a limit of 5 leave room for three of the six characters typed.
        InputFeed.Type(" there");
        stage.Frame();
        Assert.Equal("Hi th", keyboard.Text);
        Assert.Null(keyboard.Ending);
        Strike(Key.Enter);
        Assert.Equal(TextEnding.Submitted, keyboard.Ending);

        var next = Keyboard.Open();
        next.Ended.Add(ending => events.Add($"next {ending}"));
        // Pressed beside it, the screen below hears nothing.
        stage.Drag((10, 10), (10, 10));
        Assert.Equal(["keyboard Submitted Hi th", "next FocusLost"], TakeEvents());
        Assert.False(input.IsFocused);
        Assert.Null(Scenes.Find("Keyboard"));
    }

    /// <summary>
    /// Gives each key frames of its own, so that repeated keys count singly and in order; a
    /// modifier held by KeyDown stays down throughout.
    /// </summary>
    private void Strike(params Key[] keys)
    {
        foreach (var key in keys)
        {
            InputFeed.TapKey(key);
            stage.Frame(2);
        }
    }

    /// <summary>
    /// Empties the list after copying it, so a check sees only what came since the last one.
    /// </summary>
    private string[] TakeEvents()
    {
        string[] all = [.. events];
        events.Clear();
        return all;
    }
}
