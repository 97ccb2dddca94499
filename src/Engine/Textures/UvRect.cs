using System.Numerics;

namespace Engine;

/// <summary>Where a picture lies in its texture. <see cref="Min"/> belongs to the picture's lower left corner, whichever way the texture's rows run.</summary>
public readonly record struct UvRect(Vector2 Min, Vector2 Max)
{
    public static readonly UvRect Full = new(new(0, 1), new(1, 0));

    /// <summary>The texture point at a fraction of the picture, counted from its lower left corner.</summary>
    public Vector2 At(float x, float y) => new(Min.X + (Max.X - Min.X) * x, Min.Y + (Max.Y - Min.Y) * y);
}
