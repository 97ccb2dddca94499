using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>A picture as the interface shows it: a whole file, a region of one, or made in code.</summary>
/// <remarks>A file is drawn anew for each size that the window shows it at, so it is always sharp.</remarks>
public sealed class Sprite
{
    private readonly ImageFile? image;
    private readonly Texture? texture;
    private readonly SKRect part;
    private readonly List<SpriteRaster> rasters = [];
    private AlphaMask? mask;
    private int countedAt;

    /// <summary>Shows pixels that were made in code.</summary>
    public Sprite(string name, Texture texture, Insets border = default)
        : this(name, null, texture, new(0, 0, texture.Width, texture.Height), border)
    {
    }

    private Sprite(string name, ImageFile? image, Texture? texture, SKRect part, Insets border)
    {
        Name = name;
        this.image = image;
        this.texture = texture;
        this.part = part;
        Size = new(part.Width, part.Height);
        Border = border;
    }

    ~Sprite() => SpriteCache.Abandon(rasters);

    public string Name { get; }

    /// <summary>Its own size in UI units, known before a single pixel is drawn.</summary>
    public Vector2 Size { get; }

    /// <summary>The nine-slice insets, in the units of <see cref="Size"/>; empty when it isn't sliced.</summary>
    public Insets Border { get; }

    internal List<SpriteRaster> Rasters => rasters;

    /// <summary>It couldn't be drawn, and the log says why.</summary>
    internal bool IsBroken { get; set; }

    /// <summary>How many sizes were begun since all sizes last rested.</summary>
    internal int NewSizes
    {
        get => countedAt == SpriteCache.SettleCount ? field : 0;
        set => (field, countedAt) = (value, SpriteCache.SettleCount);
    }

    /// <summary>Reads an SVG, PNG or JPEG; its pixels are drawn when somebody wants to see them.</summary>
    /// <exception cref="InvalidDataException">The bytes are no such picture.</exception>
    public static Sprite Read(byte[] file, string name)
    {
        var image = ImageFile.Read(file, name);
        return new(name, image, null, new(0, 0, image.Size.X, image.Size.Y), default);
    }

    /// <summary>The whole picture or a region of it, in units of its own size from the upper left, with insets.</summary>
    public Sprite Crop(string name, PixelRect? region, Insets border)
    {
        var cut = part;
        if (region is { } r)
        {
            cut = SKRect.Create(part.Left + r.X, part.Top + r.Y, r.Width, r.Height);
            if (r.IsEmpty || !part.Contains(cut))
                throw new ArgumentException($"The region '{name}' lies outside of '{Name}', which is {Size.X}x{Size.Y}");
        }
        return new(name, image, texture, cut, border);
    }

    /// <summary>The picture as a PNG file, at its own size.</summary>
    public byte[] ToPng()
    {
        using var bitmap = Rasterize((int)MathF.Ceiling(Size.X), (int)MathF.Ceiling(Size.Y));
        return Png.Write(bitmap.GetPixelSpan(), bitmap.Width, bitmap.Height);
    }

    /// <summary>Does on a worker what can be done before anybody sees it.</summary>
    internal void Prepare()
    {
        if (image is not null && GameWindow.IsOpen)
            RasterJobs.Prepare(image);
    }

    /// <summary>
    /// The pixels for drawing it at that many window pixels a unit of its own size: an icon of 64 shown at 20 units
    /// asks for 20/64 of the canvas's pixels a unit. False while they are being drawn: show nothing and ask again
    /// when <see cref="SpriteCache.Version"/> has counted up.
    /// </summary>
    internal bool TryGetTexture(float pixelsPerUnit, out Texture texture, out UvRect uv)
    {
        if (this.texture is not null)
        {
            texture = this.texture;
            uv = new(
                new(part.Left / texture.Width, part.Bottom / texture.Height),
                new(part.Right / texture.Width, part.Top / texture.Height));
            return true;
        }
        float scale = image!.MaxUsefulScale(pixelsPerUnit);
        var rendition = SpriteCache.Request(this, PixelsFor(Size.X, scale), PixelsFor(Size.Y, scale));
        texture = rendition?.Texture!;
        uv = rendition?.Uv ?? default;
        return rendition is not null;
    }

    /// <summary>How opaque the picture is at a fraction of its size, from the lower left; the same with and without a window.</summary>
    internal float AlphaAt(float x, float y) => (mask ??= AlphaMask.Of(this)).At(x, y);

    /// <summary>From any thread, but for sprites made in code.</summary>
    internal SKBitmap Rasterize(int width, int height)
    {
        if (image is not null)
            return image.Rasterize(part, width, height);
        using var whole = SKImage.FromPixelCopy(
            new(texture!.Width, texture.Height, SKColorType.Rgba8888, SKAlphaType.Premul), texture.ReadPixels());
        var bitmap = new SKBitmap(new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.DrawImage(whole, part, new SKRect(0, 0, width, height), new SKSamplingOptions(SKFilterMode.Linear));
        return bitmap;
    }

    private static int PixelsFor(float size, float scale) => Math.Clamp((int)MathF.Round(size * scale), 1, 4096);
}
