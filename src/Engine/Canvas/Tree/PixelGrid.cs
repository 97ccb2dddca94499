using System.Numerics;

namespace Engine;

/// <summary>The window's pixels, as a canvas's own space sees them.</summary>
internal readonly record struct PixelGrid(float PixelsPerUnit, Vector2 Zero)
{
    // Just below a half, so that what should lie on half a pixel rounds up whatever the arithmetic before lost.
    private const float HALF = 0.504f;

    public Vector3 Snap(Vector3 point) =>
        new(Snap(point.X - Zero.X) + Zero.X, Snap(point.Y - Zero.Y) + Zero.Y, point.Z);

    private float Snap(float units) => MathF.Floor(units * PixelsPerUnit + HALF) / PixelsPerUnit;
}
