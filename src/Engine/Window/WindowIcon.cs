using Raylib_cs;
using SkiaSharp;

namespace Engine;

/// <summary>The window's picture in its title bar and in the task bar.</summary>
public static class WindowIcon
{
    private static readonly int[] sizes = [16, 32, 48, 128];

    /// <summary>It is drawn on a worker and comes a moment later. macOS shows the program's own icon instead.</summary>
    /// <param name="spriteId">Of a square picture.</param>
    public static void Show(string spriteId)
    {
        if (GameWindow.IsOpen && !OperatingSystem.IsMacOS() && Assets.Load<Sprite>(spriteId) is { } picture)
            Task.Run(() => sizes.Select(size => Draw(picture, size)).ToArray()).ContinueWith(drawn => App.Post(() => Set(drawn.Result)), TaskScheduler.Default);
    }

    // Elsewhere the engine's pixels are premultiplied with their alpha.
    private static SKBitmap Draw(Sprite picture, int size)
    {
        using var drawn = picture.Rasterize(size, size);
        var pixels = new SKBitmap(new(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        drawn.PeekPixels().ReadPixels(pixels.Info, pixels.GetPixels(), pixels.RowBytes);
        return pixels;
    }

    private static unsafe void Set(SKBitmap[] drawn)
    {
        var images = drawn.Select(pixels => new Raylib_cs.Image
        {
            Data = (void*)pixels.GetPixels(),
            Width = pixels.Width,
            Height = pixels.Height,
            Mipmaps = 1,
            Format = PixelFormat.UncompressedR8G8B8A8,
        }).ToArray();
        if (GameWindow.IsOpen)
        {
            fixed (Raylib_cs.Image* first = images)
                Raylib.SetWindowIcons(first, images.Length);
        }
        Array.ForEach(drawn, pixels => pixels.Dispose());
    }
}
