namespace Engine;

/// <summary>A rectangle in whole pixels, from its corner with the lowest x and y.</summary>
public readonly record struct PixelRect(int X, int Y, int Width, int Height)
{
    public bool IsEmpty => Width <= 0 || Height <= 0;
}
