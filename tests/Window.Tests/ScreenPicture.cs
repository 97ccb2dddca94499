using SkiaSharp;

namespace Brask.Tests.Window;

/// <summary>Pixels of the screen or of a kept file: blue, green, red and one that means nothing.</summary>
public sealed class ScreenPicture(int width, int height)
{
    private const int BLOCK = 8;

    // Of 255. Another renderer rounds edges and colours a little differently, which a block evens out; a letter that
    // is missing or lies one pixel off doesn't.
    private const int TOLERANCE = 6;

    private readonly byte[] pixels = new byte[width * height * 4];

    public Span<byte> Row(int y) => pixels.AsSpan(y * width * 4, width * 4);

    public bool IsSame(ScreenPicture other) => pixels.AsSpan().SequenceEqual(other.pixels);

    /// <summary>Whether a person would take one for the other.</summary>
    public bool IsLike(ScreenPicture other)
    {
        if (other.pixels.Length != pixels.Length)
            return false;
        for (int y = 0; y < height; y += BLOCK)
            for (int x = 0; x < width; x += BLOCK)
                if (DifferenceAt(other, x, y) > TOLERANCE)
                    return false;
        return true;
    }

    /// <summary>White where blocks differ too much, over the picture itself in the dark.</summary>
    public ScreenPicture DifferenceTo(ScreenPicture other)
    {
        var shown = new ScreenPicture(width, height);
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                for (int channel = 0; channel < 4; channel++)
                {
                    int at = (y * width + x) * 4 + channel;
                    bool differs = DifferenceAt(other, x / BLOCK * BLOCK, y / BLOCK * BLOCK) > TOLERANCE;
                    shown.pixels[at] = (byte)(pixels[at] / 3 + (differs ? 170 : 0));
                }
        return shown;
    }

    public static ScreenPicture Load(string path)
    {
        using var file = SKBitmap.Decode(path);
        using var bgra = file.Copy(SKColorType.Bgra8888);
        var picture = new ScreenPicture(bgra.Width, bgra.Height);
        bgra.GetPixelSpan().CopyTo(picture.pixels);
        return picture;
    }

    public void Save(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var picture = SKImage.FromPixelCopy(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Opaque), pixels);
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(path, data.ToArray());
    }

    /// <summary>How much the channel that differs most does so, on average over a block.</summary>
    private int DifferenceAt(ScreenPicture other, int left, int top)
    {
        int right = Math.Min(left + BLOCK, width), bottom = Math.Min(top + BLOCK, height), most = 0;
        for (int channel = 0; channel < 3; channel++)
        {
            int sum = 0;
            for (int y = top; y < bottom; y++)
                for (int x = left; x < right; x++)
                {
                    int at = (y * width + x) * 4 + channel;
                    sum += Math.Abs(pixels[at] - other.pixels[at]);
                }
            most = Math.Max(most, sum / ((right - left) * (bottom - top)));
        }
        return most;
    }
}
