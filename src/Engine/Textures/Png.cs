/*
 * Has Skia encode the caller's memory without copying it first, so rows must be contiguous, with
 * four bytes per pixel.
 */
using SkiaSharp;

namespace Engine;

internal static class Png
{
    /// <summary>Encodes premultiplied pixels, top row first.</summary>
    public static unsafe byte[] Write(ReadOnlySpan<byte> pixels, int width, int height)
    {
        // The pixmap only points to the bytes, so they stay pinned until encoding ends.
        fixed (byte* data = pixels)
        {
            using var pixmap = new SKPixmap(new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), (nint)data);
            using var file = pixmap.Encode(SKPngEncoderOptions.Default);
            return file?.ToArray() ?? throw new InvalidOperationException($"{width}x{height} pixels can't be encoded as a PNG");
        }
    }
}
