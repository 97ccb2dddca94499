using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>An image for the UI: a whole file, a region of one, or a texture made in code.</summary>
/// <remarks>A file is rasterized for each size at which it is shown, so it is always sharp.</remarks>
public sealed class Sprite
{
    private readonly ImageFile? image;
    private readonly Texture? texture;
    private readonly SKRect part;
    private readonly List<SpriteRaster> rasters = [];
    private AlphaMask? mask;
    private int countedAt;

    /// <summary>Creates a sprite from a texture.</summary>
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

    /// <summary>The natural size in UI units, known before rasterization.</summary>
    public Vector2 Size { get; }

    /// <summary>The nine-slice insets, in the units of <see cref="Size"/>; empty when it isn't sliced.</summary>
    public Insets Border { get; }

    internal List<SpriteRaster> Rasters => rasters;

    /// <summary>Rasterization failed; the log has the reason.</summary>
    internal bool IsBroken { get; set; }

    /// <summary>The number of sizes requested since the sizes last settled.</summary>
    internal int NewSizes
    {
        get => countedAt == SpriteCache.SettleCount ? field : 0;
        set => (field, countedAt) = (value, SpriteCache.SettleCount);
    }

    /// <summary>Reads an SVG, PNG or JPEG. It is rasterized on demand.</summary>
    /// <exception cref="InvalidDataException">The bytes are not a supported image.</exception>
    public static Sprite Read(byte[] file, string name)
    {
        var image = ImageFile.Read(file, name);
        return new(name, image, null, new(0, 0, image.Size.X, image.Size.Y), default);
    }

    /// <summary>Creates a sprite from a region, in units from the top left, or from the whole image, with new insets.</summary>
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

    /// <summary>Encodes it as a PNG at its natural size.</summary>
    public byte[] ToPng()
    {
        using var bitmap = Rasterize((int)MathF.Ceiling(Size.X), (int)MathF.Ceiling(Size.Y));
        return Png.Write(bitmap.GetPixelSpan(), bitmap.Width, bitmap.Height);
    }

    /// <summary>Starts parsing or decoding on a worker.</summary>
    internal void Prepare()
    {
        if (image is not null && GameWindow.IsOpen)
            RasterJobs.Prepare(image);
    }

    /// <summary>
    /// Finds the texture for a scale, or starts to rasterize it. While it returns false, draw nothing and try again
    /// when <see cref="SpriteCache.Version"/> has changed.
    /// </summary>
    /// <param name="pixelsPerUnit">The number of window pixels that one unit of <see cref="Size"/> covers.</param>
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
        var raster = SpriteCache.Request(this, PixelsFor(Size.X, scale), PixelsFor(Size.Y, scale));
        texture = raster?.Texture!;
        uv = raster?.Uv ?? default;
        return raster is not null;
    }

    /// <summary>The alpha at a normalized position from the lower left. Also works headless.</summary>
    internal float AlphaAt(float x, float y) => (mask ??= AlphaMask.Of(this)).At(x, y);

    /// <summary>Thread-safe, except for sprites made from a texture.</summary>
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
