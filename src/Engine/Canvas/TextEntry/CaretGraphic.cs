/*
 * Draws the selection and a blinking caret while the Owner has the focus and a Display label.
 * OnFrame only follows the blink and asks for a redraw when its phase flips; BuildMesh then makes
 * the quads from the label's text block. Nothing here watches the caret or the selection, so
 * Restart must be called after they change.
 */
using System.Numerics;

namespace Engine;

/// <summary>Draws a text input's caret and selection behind its text.</summary>
internal sealed class CaretGraphic : Graphic
{
    private const double BLINK_SECONDS = 1;
    private const float CARET_WIDTH = 2;

    private double restartedAt;
    private bool showsCaret;

    [NotStored]
    public TextInput? Owner;

    internal override bool DrawsFirst => true;

    /// <summary>Restarts the blink, so that the caret stays visible while typing.</summary>
    public void Restart()
    {
        restartedAt = Clock.RealNow;
        showsCaret = true;
        Redraw();
    }

    protected override void OnFrame()
    {
        if (Owner is not { IsFocused: true })
            return;
        // The caret shows in the first half of each period: 1.3 seconds after a restart the
        // remainder is 0.3 and it is visible, after 1.7 seconds it is 0.7 and hidden.
        bool shows = (Clock.RealNow - restartedAt) % BLINK_SECONDS < BLINK_SECONDS / 2;
        if (Setting.Change(ref showsCaret, shows))
            Redraw();
    }

    protected override void BuildMesh(UIMesh mesh, in Area area, float pixelsPerUnit)
    {
        if (Owner is not { IsFocused: true, Display: { } display })
            return;
        var (block, size, line) = (display.Block, area.Size, display.LineHeight);
        mesh.SetTexture(null);
        // One rectangle per line; the caret positions show where lines break.
        var start = block.CaretAt(Owner.SelectionStart, size);
        var end = start;
        for (int index = Owner.SelectionStart + 1; index <= Owner.SelectionEnd; index++)
        {
            var next = block.CaretAt(index, size);
            // A new Y means a new line, so close the rectangle at the last position of the old
            // one. The extra quarter of the line height gives a selected empty line a visible
            // width.
            if (next.Y != start.Y)
            {
                Mark(mesh, area.Min + start, end.X - start.X + line / 4, line, Owner.SelectionColor);
                start = next;
            }
            end = next;
        }
        if (end != start)
            Mark(mesh, area.Min + start, end.X - start.X, line, Owner.SelectionColor);
        if (showsCaret)
            Mark(mesh, area.Min + block.CaretAt(Owner.Caret, size), CARET_WIDTH, line, display.Color);
    }

    private static void Mark(UIMesh mesh, Vector2 corner, float width, float height, Color color) =>
        mesh.AddQuad(corner, corner + new Vector2(width, height), UvRect.Full, color);
}
