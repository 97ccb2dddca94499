using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Paging by swipe or wheel. Pages count from the left or top.</summary>
internal static class ScrollPages
{
    /// <param name="points">The normalized position of each page.</param>
    public static int GetClosest(IReadOnlyList<float> points, float position)
    {
        int closest = 0;
        for (int i = 1; i < points.Count; i++)
            if (MathF.Abs(points[i] - position) < MathF.Abs(points[closest] - position))
                closest = i;
        return closest;
    }

    /// <returns>1 for the next page, −1 for the one before, 0 when the content was let go slower than that.</returns>
    public static int GetFlick(ScrollArea scrollArea, int axis, float inertiaCutoff)
    {
        var velocity = scrollArea.Velocity;
        return velocity.Length() <= inertiaCutoff ? 0 : axis == 0 ? -MathF.Sign(velocity.X) : MathF.Sign(velocity.Y);
    }

    /// <returns>The same for the wheel: a notch turns a page, because pages don't rest between two.</returns>
    public static int GetTurn(PointerEvent e) => -MathF.Sign(e.Wheel.Y != 0 ? e.Wheel.Y : -e.Wheel.X);
}
