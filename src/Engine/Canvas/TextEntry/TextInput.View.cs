/*
 * Shows the text, caret and selection through the Display label, and turns pointer positions into
 * caret positions. Show is the common refresh that editing and focus changes call: it sets the
 * placeholder, focus mark and label, then scrolls the label to the caret and restarts the blink.
 */
using System.Numerics;

namespace Engine;

// Displaying text, caret and selection, and pointer handling.
public partial class TextInput : IPointerDown, IDragReady, IDrag
{
    private CaretGraphic? marks;
    /// <summary>
    /// The label's unscrolled position, read once before the first scroll. Each scroll is an offset
    /// from it, and losing the focus returns the label to it.
    /// </summary>
    private Vector2? restPosition;

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (!CanInteract)
            return;
        // Focus puts the caret at the end of the text, so it must come before MoveTo. With Shift
        // held, a press that gives the focus therefore selects from the end to the pressed
        // character.
        Focus();
        if (IndexAt(e.Position) is { } index)
            MoveTo(index, IsShift);
    }

    public virtual void OnDragReady(PointerEvent e) => e.DragsAtOnce = true;

    public virtual void OnDrag(PointerEvent e)
    {
        if (IsFocused && IndexAt(e.Position) is { } index)
            MoveTo(index, selecting: true);
    }

    private void MakeMarks()
    {
        if (Display.Live() is not { } display)
            return;
        marks = display.Object.GetOrAdd<CaretGraphic>();
        marks.Owner = this;
    }

    private void Show()
    {
        if (Placeholder.Live() is { } placeholder)
            placeholder.Active = Text.Length == 0;
        FocusMark.Live()?.Active = IsFocused;
        if (Display.Live() is not { } display)
            return;
        (display.Markup, display.Overflow) = (false, TextOverflow.Visible);
        display.Text = Text;
        // While inactive, only the texts and marks are updated; OnEnable calls Show again for the
        // rest.
        if (!IsActive)
            return;
        KeepCaretInView(display);
        marks.Live()?.Restart();
    }

    /// <summary>Scrolls text that is too long. The template's ClipRect hides the overflow.</summary>
    private void KeepCaretInView(Label display)
    {
        var rect = display.Rect;
        restPosition ??= rect.Position;
        if (!IsFocused || rect.ParentRect is null)
        {
            rect.Position = restPosition.Value;
            return;
        }
        var area = rect.Area;
        var caret = display.Block.CaretAt(Caret, area.Size) + area.Min;
        var shift = rect.Position - restPosition.Value;
        // With a view from 0 to 100 and the caret at 120 to 122, a shift of 0 becomes -22. Back at
        // 60 the caret is still in view and -22 stays; at 10 the shift becomes -10.
        shift.X = Shift(shift.X, caret.X, caret.X + 2, area.Min.X, area.Max.X);
        if (Multiline)
            shift.Y = Shift(shift.Y, caret.Y, caret.Y + display.FontSize, area.Min.Y, area.Max.Y);
        rect.Position = restPosition.Value + shift;
    }

    /// <summary>Adjusts a scroll offset by the smallest amount that brings an interval into view.</summary>
    private static float Shift(float shift, float from, float to, float min, float max) =>
        from + shift < min ? min - from : to + shift > max ? max - to : shift;

    private int? IndexAt(Vector2 screenPoint)
    {
        if (Display.Live() is not { } display || !display.Rect.FromScreen(screenPoint, out var point))
            return null;
        var area = display.Rect.Area;
        return Math.Min(Text.Length, display.Block.CharacterAt(point - area.Min, area.Size));
    }

    private int AcrossLines(int up)
    {
        if (Display.Live() is not { } display)
            return Caret;
        var size = display.Rect.Size;
        var caret = display.Block.CaretAt(Caret, size);
        float line = display.LineHeight;
        // The caret's Y is the bottom of its line, so this aims at the middle of the neighbouring
        // one: with a line height of 20, 30 above for up = 1 and 10 below for up = -1.
        int index = display.Block.CharacterAt(caret + new Vector2(0, line * (up + 0.5f)), size);
        // There is no further line, so go to the start or end of the text.
        if (display.Block.CaretAt(index, size).Y == caret.Y)
            index = up > 0 ? 0 : Text.Length;
        return index;
    }
}
