/*
 * Turns the keyboard input of one step into edits, caret moves or the end of editing. Typed text
 * goes in first, then come clipboard commands, deletions and moves, each starting from the caret
 * the one before has left. Enter and Escape come last, so that editing ends with those changes
 * made.
 */
namespace Engine;

// Keyboard handling while focused.
public partial class TextInput
{
    private static bool IsShift => Input.IsHeld(Key.LeftShift) || Input.IsHeld(Key.RightShift);

    // Control, or the command key of a Mac.
    private static bool IsCommand => Input.IsHeld(Key.LeftControl) || Input.IsHeld(Key.RightControl)
        || Input.IsHeld(Key.LeftSuper) || Input.IsHeld(Key.RightSuper);

    private void ReadKeys()
    {
        if (Input.Typed.Length > 0)
            Insert(Input.Typed);
        if (IsCommand)
            ReadCommands();
        ReadDeletions();
        ReadMoves();
        if (Input.IsPressedOrRepeated(Key.Enter) || Input.IsPressedOrRepeated(Key.PadEnter))
        {
            if (Multiline)
                Insert("\n");
            else
                End(TextEnding.Submitted);
        }
        // Escape acts on release, like the back key. It closes the window too, unless there was something to undo.
        else if (Input.IsReleased(Key.Escape))
        {
            // The key is consumed only if cancelling really restores an older text. Otherwise it
            // stays available to whatever else reads Escape in this step.
            if (Text != textBefore && !KeepsText)
                Input.Consume(Key.Escape);
            End(KeepsText ? TextEnding.FocusLost : TextEnding.Cancelled);
        }
    }

    private void ReadCommands()
    {
        if (Input.IsPressed(Key.A))
            Select(0, Text.Length);
        // Cutting copies here, before the deletion below removes the selected text.
        if (HasSelection && (Input.IsPressed(Key.C) || Input.IsPressed(Key.X)))
            Input.Clipboard = SelectedText;
        if (HasSelection && Input.IsPressed(Key.X))
            Delete(Caret);
        // Text stores line breaks as \n alone. Clean would drop a lone \r as a control character,
        // so breaks are converted first.
        if (Input.IsPressedOrRepeated(Key.V))
            Insert(Input.Clipboard.ReplaceLineEndings("\n"));
    }

    private void ReadDeletions()
    {
        if (Input.IsPressedOrRepeated(Key.Backspace))
            Delete(IsCommand ? BeforeWord(Caret) : Before(Caret));
        if (Input.IsPressedOrRepeated(Key.Delete))
            Delete(IsCommand ? AfterWord(Caret) : After(Caret));
    }

    private void ReadMoves()
    {
        // Without Shift, the first arrow key only collapses the selection to that side.
        if (Input.IsPressedOrRepeated(Key.Left))
            MoveTo(HasSelection && !IsShift ? SelectionStart : IsCommand ? BeforeWord(Caret) : Before(Caret), IsShift);
        if (Input.IsPressedOrRepeated(Key.Right))
            MoveTo(HasSelection && !IsShift ? SelectionEnd : IsCommand ? AfterWord(Caret) : After(Caret), IsShift);
        if (Input.IsPressedOrRepeated(Key.Home))
            MoveTo(IsCommand ? 0 : LineStart(Caret), IsShift);
        if (Input.IsPressedOrRepeated(Key.End))
            MoveTo(IsCommand ? Text.Length : LineEnd(Caret), IsShift);
        // Positive means up, as Y grows upwards in the label.
        if (Multiline && Input.IsPressedOrRepeated(Key.Up))
            MoveTo(AcrossLines(1), IsShift);
        if (Multiline && Input.IsPressedOrRepeated(Key.Down))
            MoveTo(AcrossLines(-1), IsShift);
    }

    /// <summary>
    /// Searching from index - 1 leaves out a break right at the caret. In "ab\ncd", index 2 gives
    /// -1 + 1 = 0 and index 5 gives 2 + 1 = 3. Only \n counts here, not lines made by wrapping.
    /// </summary>
    private int LineStart(int index) => index == 0 ? 0 : Text.LastIndexOf('\n', index - 1) + 1;

    private int LineEnd(int index) => Text.IndexOf('\n', index) is >= 0 and int end ? end : Text.Length;
}
