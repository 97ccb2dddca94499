/*
 * Stacks widgets in a column whose position and size are set by Place.
 */
using System.Numerics;

namespace Engine;

internal sealed class DevArea : DevGroup
{
    public DevArea(SceneObject parent) : base(parent)
    {
        Arrange<Column>(Object);
        Item.Ignore = true;
        var rect = Object.Rect!;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new(0, 1);
    }

    /// <param name="at">From the window's upper left corner.</param>
    public void Place(Vector2 at, Vector2 size)
    {
        // The anchor is the upper left corner and Y points up, so 30 pixels down becomes Y = -30.
        var rect = Object.Rect!;
        (rect.Position, rect.SizeDelta) = (at with { Y = -at.Y }, size);
    }
}
