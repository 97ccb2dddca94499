using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>An SVG, PNG or JPEG file that can be rasterized at any size, on any thread.</summary>
internal sealed class ImageFile
{
    private const int BAND_PIXELS = 400_000;

    private readonly byte[] file;
    private readonly string name;
    private readonly bool isVector;
    private readonly Lock gate = new();
    private SKPicture? vector;
    private readonly WeakReference<SKImage?> pixels = new(null);

    private ImageFile(byte[] file, string name, Vector2 size, bool isVector)
    {
        this.file = file;
        this.name = name;
        this.isVector = isVector;
        Size = size;
    }

    /// <summary>The natural size. For bitmaps, one pixel is one unit.</summary>
    public Vector2 Size { get; }

    /// <summary>Reads only the size; decoding is deferred.</summary>
    /// <exception cref="InvalidDataException">The bytes are not a supported image.</exception>
    public static ImageFile Read(byte[] file, string name)
    {
        if (SvgFile.FindSize(file) is { } size)
            return new(file, name, size, true);
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec is null || codec.Info.Width <= 0)
            throw new InvalidDataException($"'{name}' is neither an SVG nor a PNG or JPEG picture");
        return new(file, name, new(codec.Info.Width, codec.Info.Height), false);
    }

    /// <summary>Parses or decodes the file ahead of time, so that the first rasterization is faster.</summary>
    public void Prepare()
    {
        if (isVector)
            Vector();
    }

    /// <summary>Limits the scale to what adds detail: upscaling a bitmap adds none.</summary>
    public float MaxUsefulScale(float pixelsPerUnit) => isVector ? pixelsPerUnit : Math.Min(pixelsPerUnit, 1);

    /// <summary>Rasterizes a region, given in units from the top left, at that pixel size.</summary>
    public SKBitmap Rasterize(SKRect part, int width, int height)
    {
        var bitmap = new SKBitmap(new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        if (isVector)
        {
            var picture = Vector();
            // Several workers share a large picture, such as a screen's background: drawing one takes a tenth of a second.
            int bands = 1 + width * height / BAND_PIXELS;
            Parallel.For(0, bands, band => Draw(band * height / bands, (band + 1) * height / bands, canvas => canvas.DrawPicture(picture)));
        }
        else
        {
            var image = Pixels();
            Draw(0, height, canvas => canvas.DrawImage(image, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)));
            GC.KeepAlive(image);
        }
        // The worker may hold the last reference to this image.
        GC.KeepAlive(this);
        return bitmap;

        void Draw(int top, int bottom, Action<SKCanvas> draw)
        {
            using var rows = SKSurface.Create(bitmap.Info.WithSize(width, bottom - top), bitmap.GetPixels() + top * bitmap.RowBytes, bitmap.RowBytes);
            var canvas = rows.Canvas;
            canvas.Clear(SKColors.Transparent);
            canvas.Translate(0, -top);
            canvas.Scale(width / part.Width, height / part.Height);
            canvas.Translate(-part.Left, -part.Top);
            draw(canvas);
        }
    }

    private SKPicture Vector()
    {
        lock (gate)
            return vector ??= SvgFile.Read(file, name);
    }

    private SKImage Pixels()
    {
        lock (gate)
        {
            if (pixels.TryGetTarget(out var image) && image is not null)
                return image;
            using var encoded = SKImage.FromEncodedData(file);
            image = encoded?.ToRasterImage(true) ?? throw new InvalidDataException($"'{name}' is damaged");
            pixels.SetTarget(image);
            return image;
        }
    }
}
