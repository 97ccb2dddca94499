using System.Numerics;

namespace Engine;

/// <summary>A region of a texture. <see cref="Min"/> is the image's lower left corner, regardless of the row order.</summary>
public readonly record struct UvRect(Vector2 Min, Vector2 Max)
{
    public static readonly UvRect Full = new(new(0, 1), new(1, 0));

    /// <summary>The UV at a normalized position from the image's lower left.</summary>
    public Vector2 At(float x, float y) => new(Min.X + (Max.X - Min.X) * x, Min.Y + (Max.Y - Min.Y) * y);
}
