namespace Engine;

/// <summary>A place in a shared texture, in its pixels from the upper left, without the border around it.</summary>
internal readonly record struct AtlasSlot(AtlasPage Page, int X, int Y, int Width, int Height)
{
    public UvRect Uv => Part(0, 0, Width, Height);

    /// <summary>A part of it, in pixels from its upper left.</summary>
    public UvRect Part(float left, float top, float right, float bottom)
    {
        const float pixel = 1f / AtlasPage.SIDE;
        return new(new((X + left) * pixel, (Y + bottom) * pixel), new((X + right) * pixel, (Y + top) * pixel));
    }
}
