/*
 * Stretches a UI rectangle over its parent, or converts its world corners into a screen area whose
 * Y grows downwards.
 */
using System.Numerics;
using Engine;

namespace Brask.Sarvik.UI;

public static class RectTransformExtension
{
    public static void SetRectTransformToStretchAll(this UIRect rect) => rect.StretchOverParent();

    /// <returns>In screen pixels from the upper left corner of the screen.</returns>
    public static Area GetScreenRect(this UIRect rect, Canvas canvas)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        rect.WorldCorners(corners);
        return new(ToScreen(corners[1], canvas), ToScreen(corners[3], canvas));
    }

    private static Vector2 ToScreen(Vector3 corner, Canvas canvas)
    {
        // Without a camera the corner already counts as screen pixels.
        var point = canvas.Camera?.WorldToScreen(corner) ?? corner;
        // On a screen 1080 high, Y 1000 becomes 80.
        return new(point.X, Screen.Height - point.Y);
    }
}
