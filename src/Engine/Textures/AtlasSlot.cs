namespace Engine;

/// <summary>A rectangle in an atlas page, in pixels from the top left, excluding its border.</summary>
internal readonly record struct AtlasSlot(AtlasPage Page, int X, int Y, int Width, int Height)
{
    public UvRect Uv => Part(0, 0, Width, Height);

    /// <summary>The UVs of a sub-rectangle, given in pixels from the slot's top left.</summary>
    public UvRect Part(float left, float top, float right, float bottom)
    {
        const float pixel = 1f / AtlasPage.SIDE;
        return new(new((X + left) * pixel, (Y + bottom) * pixel), new((X + right) * pixel, (Y + top) * pixel));
    }
}
