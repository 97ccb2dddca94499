using System.Numerics;

namespace Engine;

/// <summary>The window's pixel grid in canvas space.</summary>
internal readonly record struct PixelGrid(float PixelsPerUnit, Vector2 Zero)
{
    // Biased, so that exact half pixels round up despite floating-point errors.
    private const float HALF = 0.504f;

    public Vector3 Snap(Vector3 point) =>
        new(Snap(point.X - Zero.X) + Zero.X, Snap(point.Y - Zero.Y) + Zero.Y, point.Z);

    private float Snap(float units) => MathF.Floor(units * PixelsPerUnit + HALF) / PixelsPerUnit;
}
