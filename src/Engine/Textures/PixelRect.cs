namespace Engine;

/// <summary>A rectangle in whole pixels, from its corner with the lowest x and y.</summary>
public readonly record struct PixelRect(int X, int Y, int Width, int Height)
{
    public bool IsEmpty => Width <= 0 || Height <= 0;

    public PixelRect Intersect(PixelRect other)
    {
        int x = Math.Max(X, other.X), y = Math.Max(Y, other.Y);
        int right = Math.Min(X + Width, other.X + other.Width), top = Math.Min(Y + Height, other.Y + other.Height);
        return new(x, y, Math.Max(0, right - x), Math.Max(0, top - y));
    }
}
