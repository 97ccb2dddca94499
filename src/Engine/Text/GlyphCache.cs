using SkiaSharp;

namespace Engine;

/// <summary>Rasterizes glyphs into the atlas, once per size.</summary>
internal static class GlyphCache
{
    /// <summary>Glyphs are positioned in quarter pixels horizontally, and whole pixels vertically.</summary>
    public const int PHASES = 4;

    /// <summary>In pixels. Larger glyphs are scaled up, to save atlas space.</summary>
    public const float MAX_FONT_SIZE = 512;

    /// <summary>How far the outline extends beneath the glyph's antialiased edge, in pixels.</summary>
    private const float EDGE = 3;

    private const int MIN_BUDGET = AtlasPage.SIDE * AtlasPage.SIDE;

    private static readonly Dictionary<Key, GlyphImage> images = [];
    private static readonly SKFont font = new() { Subpixel = true, Hinting = SKFontHinting.None, LinearMetrics = true, Edging = SKFontEdging.Antialias };
    private static readonly SKPaint fill = new() { IsAntialias = true };
    private static readonly SKPaint pen = new() { IsAntialias = true, Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round };
    private static readonly SKPaint eraser = new() { IsAntialias = true, BlendMode = SKBlendMode.DstOut };
    private static readonly SKPaint edge = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = EDGE, StrokeJoin = SKStrokeJoin.Round };
    private static SKBitmap sheet = new(new(256, 256, SKColorType.Alpha8));
    private static SKCanvas canvas = new(sheet);
    private static byte[] colored = [];
    private static int pixels;
    private static int budget = MIN_BUDGET;

    private readonly record struct Key(int Face, ushort Glyph, byte Phase, bool IsLight, int Size, int Pen);

    /// <summary>True once most entries must be stale, after animated font sizes or many texts.</summary>
    public static bool IsFull => pixels > budget;

    /// <param name="size">Height of the font in pixels.</param>
    /// <param name="penWidth">The outline's stroke width in pixels, or 0.</param>
    /// <param name="isLight">
    /// Whether the text colour is light. Light glyphs look thinner, so they are drawn slightly bolder.
    /// </param>
    /// <param name="phase">The horizontal subpixel offset, in quarter pixels.</param>
    public static GlyphImage Get(FontFace face, ushort glyph, float size, float penWidth, bool isLight, int phase)
    {
        var key = new Key(face.Id, glyph, (byte)phase, isLight && penWidth == 0, (int)MathF.Round(size * 64), (int)MathF.Round(penWidth * 64));
        if (!images.TryGetValue(key, out var image))
            images.Add(key, image = Draw(face, key));
        return image;
    }

    /// <summary>Frees all slots. Text meshes must be rebuilt afterwards.</summary>
    public static void Clear()
    {
        foreach (var image in images.Values)
            if (!image.IsEmpty)
                Atlas.Free(image.Slot);
        images.Clear();
        pixels = 0;
    }

    /// <summary>Call once all visible text is rasterized again: sets the budget to twice the current usage.</summary>
    public static void Measure() => budget = Math.Max(MIN_BUDGET, pixels * 2);

    private static GlyphImage Draw(FontFace face, in Key key)
    {
        font.Typeface = face.Typeface;
        font.Size = key.Size / 64f;
        float penWidth = key.Pen / 64f, shift = key.Phase / (float)PHASES;
        using var path = font.GetGlyphPath(key.Glyph);
        if (path is null || path.IsEmpty)
            return default;
        var bounds = path.Bounds;
        bounds.Inflate(penWidth / 2, penWidth / 2);
        int left = (int)MathF.Floor(bounds.Left + shift), top = (int)MathF.Floor(bounds.Top);
        int width = (int)MathF.Ceiling(bounds.Right + shift) - left, height = (int)MathF.Ceiling(bounds.Bottom) - top;
        // A transparent one-pixel margin keeps edges smooth when text is scaled.
        left--;
        top--;
        width += 2;
        height += 2;
        var slot = Atlas.Allocate(width, height);
        pixels += width * height;
        if (GameWindow.IsOpen)
        {
            MakeRoom(width, height);
            canvas.Save();
            canvas.ClipRect(new(0, 0, width, height));
            canvas.Clear();
            canvas.Translate(shift - left, -top);
            if (penWidth > 0)
                Outline(path, penWidth);
            else
                Fill(key);
            canvas.Restore();
            Atlas.Write(slot, Colored(width, height), width * 4);
        }
        return new(slot, left, -top);
    }

    /// <summary>The glyph's interior is erased, or the outline would show through fading text.</summary>
    private static void Outline(SKPath path, float width)
    {
        pen.StrokeWidth = width;
        canvas.DrawPath(path, pen);
        if (width <= EDGE)
            return;
        canvas.DrawPath(path, eraser);
        canvas.DrawPath(path, edge);
    }

    private static void Fill(in Key key)
    {
        fill.Color = key.IsLight ? SKColors.White : SKColors.Black;
        using var builder = new SKTextBlobBuilder();
        builder.AddRun([key.Glyph], font);
        using var text = builder.Build();
        canvas.DrawText(text, 0, 0, fill);
    }

    /// <summary>Converts the rasterized coverage to white pixels.</summary>
    private static ReadOnlySpan<byte> Colored(int width, int height)
    {
        if (colored.Length < width * height * 4)
            colored = new byte[width * height * 4];
        var opacities = sheet.GetPixelSpan();
        for (int y = 0, to = 0; y < height; y++)
            foreach (byte opacity in opacities.Slice(y * sheet.RowBytes, width))
            {
                colored.AsSpan(to, 4).Fill(opacity);
                to += 4;
            }
        return colored;
    }

    private static void MakeRoom(int width, int height)
    {
        if (width <= sheet.Width && height <= sheet.Height)
            return;
        canvas.Dispose();
        sheet.Dispose();
        sheet = new(new(Math.Max(width, sheet.Width), Math.Max(height, sheet.Height), SKColorType.Alpha8));
        canvas = new(sheet);
    }
}
