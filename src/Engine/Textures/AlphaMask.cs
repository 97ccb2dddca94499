/*
 * Rasterizes the sprite once, at most 128 pixels a side, and keeps only the alpha bytes, so that
 * At is a plain array lookup.
 */
using SkiaSharp;

namespace Engine;

/// <summary>A low-resolution copy of a sprite's alpha, for hit testing.</summary>
internal sealed class AlphaMask
{
    private const int MAX_SIDE = 128;

    private readonly byte[] opacities;
    private readonly int width;
    private readonly int height;

    private AlphaMask(SKBitmap bitmap)
    {
        width = bitmap.Width;
        height = bitmap.Height;
        opacities = new byte[width * height];
        var pixels = bitmap.GetPixelSpan();
        for (int i = 0; i < opacities.Length; i++)
            opacities[i] = pixels[i * 4 + 3];
    }

    public static AlphaMask Of(Sprite sprite)
    {
        // Keeps the aspect ratio and never enlarges: 512x256 becomes 128x64. The lower bound of 1
        // keeps very thin sprites from rounding down to zero pixels.
        float scale = Math.Min(1, MAX_SIDE / Math.Max(sprite.Size.X, sprite.Size.Y));
        using var bitmap = sprite.Rasterize(
            Math.Max(1, (int)(sprite.Size.X * scale)), Math.Max(1, (int)(sprite.Size.Y * scale)));
        return new(bitmap);
    }

    public float At(float x, float y)
    {
        int column = Math.Clamp((int)(x * width), 0, width - 1);
        // Rows are stored from the top but y counts from the bottom.
        int row = Math.Clamp((int)((1 - y) * height), 0, height - 1);
        return opacities[row * width + column] / 255f;
    }
}
