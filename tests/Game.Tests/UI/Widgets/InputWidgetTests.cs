/*
 * Checks text fields, their validation, the message popup, the keyboard field and the canvas that
 * tells drags from taps. The test class is itself the drag and press listener. Callbacks of every
 * kind write to the one list, heard, so its order and length show what was raised and how often.
 * OpenField gets its field from a real message popup, whose submitted text lands in the same list.
 */
using System.Numerics;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.UI.Widgets;

public sealed class InputWidgetTests : UITest, CanvasInputController.ICanvasDragInputListener, CanvasInputController.ICanvasPressInputListener
{
    private readonly List<string> heard = [];

    void CanvasInputController.ICanvasDragInputListener.OnDrag(Vector3 delta) => heard.Add($"drag {delta.X}");

    void CanvasInputController.ICanvasPressInputListener.OnPress() => heard.Add("press");

    [Fact]
    public void Emoji_are_left_out_and_lose_no_text()
    {
        var field = OpenField("abcd");
        field.RegisterOnValueChanged(() => heard.Add(field.GetCurrentText()));
        field.FocusOnInputField();
        field.Get<TextInput>()!.Select(2, 2);
        field.Get<TextInput>()!.Insert("😀");
        field.Get<TextInput>()!.Insert("x");
        field.Get<TextInput>()!.Insert("y👍z");
        // The caret stands after "ab". An emoji alone raises no change and leaves the caret there,
        // so x follows at once; from a mixed insert only the emoji is removed.
        Assert.Equal(["abxcd", "abxyzcd"], heard);
    }

    /// <summary>
    /// Chat ends on Enter and drops its text when focus is lost. InfoEdit takes Enter as a line
    /// break. Other ends when focus is lost, while Escape discards the text without an end.
    /// </summary>
    [Theory]
    [InlineData(TextInputController.TextType.Chat, Key.Enter, "hi", true)]
    [InlineData(TextInputController.TextType.Chat, null, "", false)]
    [InlineData(TextInputController.TextType.InfoEdit, Key.Enter, "hi\n", false)]
    [InlineData(TextInputController.TextType.Other, null, "hi", true)]
    [InlineData(TextInputController.TextType.Other, Key.Escape, "", false)]
    public void The_kind_of_field_decides_what_ends_an_edit(TextInputController.TextType type, Key? key, string text, bool ends)
    {
        var field = OpenField("");
        field.SetTextType(type);
        field.RegisterOnEndEdit(() => heard.Add("end"));
        Type("Message", "hi");
        if (key is { } pressed)
            PressKey(pressed);
        else
            field.Get<TextInput>()!.Unfocus();
        Frame(2);
        // The end must be heard exactly once, even if a key and the loss of focus both come with
        // it.
        Assert.Equal((text, ends), (field.GetCurrentText(), heard.Count(entry => entry == "end") == 1));
    }

    /// <summary>
    /// No pattern means no check of characters. A pattern that can't be parsed counts as not
    /// matched instead of throwing. A leading blank is reported as empty before length is looked
    /// at, and 2 characters are below the minimum of 3. The last pattern backtracks exponentially
    /// on its text, so matching has to give up and report a mismatch.
    /// </summary>
    [Theory]
    [InlineData(null, "abc!", "")]
    [InlineData("([", "!abc", "Letters, digits")]
    [InlineData(".*", " abc", "There is nothing here yet")]
    [InlineData(".*", "ab", "Between 3 and 60")]
    [InlineData(@"^(a+)+\1$", "aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa!", "Letters, digits")]
    public void Validation_names_the_first_problem(string? pattern, string text, string warning)
    {
        var field = OpenField("");
        var validation = field.Object.Add<TextValidationController>();
        validation.WarningText = new SceneObject("Warning", field.Object).Add<Label>();
        validation.Init(new() { TextInput = field, RegexPattern = pattern, MinCharacters = 3, MaxCharacters = 60 });
        field.SetCurrentText(text);
        Assert.Equal(warning == "", validation.IsValid);
        Assert.StartsWith(warning, validation.WarningText.Text);
    }

    [Fact]
    public void The_popup_refuses_blanks_and_hands_over_a_text()
    {
        OpenField("   ");
        Tap("Confirm");
        // The popup stays open with a warning, and nothing has been handed over, as the single
        // entry at the end shows.
        Until(() => Shows("There is nothing here yet"));
        Type("Message", "Hello");
        Tap("Confirm");
        Until(() => Find<InputMessagePopupController>() == null);
        Assert.Equal(["Hello"], heard);
    }

    [Theory]
    [InlineData(Key.Enter, 1)]
    [InlineData(Key.Escape, 0)]
    public void The_keyboard_keeps_to_its_limit_and_gives_the_input_back(Key key, int submissions)
    {
        var field = Open<WindowController>("Tests/KeyboardField").GetInChildren<MobileKeyboardInputController>()!;
        field.SetMaxText(5);
        field.RegisterOnSubmit(heard.Add);
        field.OpenKeyboard();
        InputFeed.Type("abcdef");
        Frame(2);
        PressKey(key);
        UntilLoaded();
        // The sixth letter is over the limit of 5. Enter submits once; Escape submits nothing, so
        // the expected list is empty.
        Assert.Equal(Enumerable.Repeat("abcde", submissions), heard);
        // Either way the keyboard's text is emptied afterwards.
        Assert.Equal("", field.KeyboardText);
    }

    /// <summary>
    /// The delta runs against the pointer: a move of -2 is heard as 2. Both signs are tried because
    /// the limit for a tap must hold for the distance, not the signed value. A move of 20 is beyond
    /// it and gives no press.
    /// </summary>
    [Theory]
    [InlineData(-2, "drag 2, press")]
    [InlineData(2, "drag -2, press")]
    [InlineData(20, "drag -20")]
    public void A_short_move_to_either_side_is_still_a_tap(float move, string expected)
    {
        var area = Open<WindowController>("Tests/KeyboardField").GetInChildren<CanvasInputController>()!;
        (area.DragDelegate, area.PressDelegate) = (this, this);
        Hand.Drag(new Vector2(100, 100), new(move, 0), frames: 1);
        Hand.Release();
        Assert.Equal(expected, string.Join(", ", heard));
    }

    private TextInputController OpenField(string text) =>
        Open<InputMessagePopupController>(Const.MESSAGE_INPUT_POPUP_PREFAB, UILayer.POPUP, popup => popup.Init(heard.Add, "Title", text))
            .GetInChildren<TextInputController>()!;
}
