using System.Diagnostics;
using SkiaSharp;

namespace Engine;

/// <summary>Draws pictures into pixels on worker threads, and lets a frame wait a moment for those it shows first.</summary>
internal static class RasterJobs
{
    private static readonly object gate = new();
    private static List<(SpriteRaster Rendition, SKBitmap Pixels)> finished = [];
    private static List<(SpriteRaster Rendition, SKBitmap Pixels)> arrived = [];
    private static int frame;
    private static int awaited;

    /// <summary>Works under way.</summary>
    public static int Running { get; private set; }

    /// <param name="urgent">There is nothing else to show, so this frame waits for it.</param>
    public static void Start(Sprite sprite, SpriteRaster rendition, bool urgent)
    {
        Running++;
        int awaitedBy = -1;
        if (urgent)
        {
            lock (gate)
                awaited++;
            awaitedBy = frame;
        }
        Task.Run(() => Finish(rendition, Draw(sprite, rendition), awaitedBy));
    }

    /// <summary>The first vector picture of a run takes a fifth of a second: better one that nobody waits for.</summary>
    public static void WarmUp() => Task.Run(() => ImageFile.Read(SvgFile.SAMPLE.ToArray(), "sample").Rasterize(new(0, 0, 8, 8), 8, 8).Dispose());

    /// <summary>Does what all sizes of a picture share.</summary>
    public static void Prepare(ImageFile picture) => Task.Run(() =>
    {
        try
        {
            picture.Prepare();
        }
        catch (Exception)
        {
            // Whoever shows it tries again, and tells.
        }
    });

    /// <summary>Waits for what this frame shows first, but not longer than that, and takes over all that is finished.</summary>
    /// <returns>Whether anything new can be shown.</returns>
    public static bool TakeFinished(TimeSpan patience)
    {
        long start = Stopwatch.GetTimestamp();
        lock (gate)
        {
            while (awaited > 0 && patience - Stopwatch.GetElapsedTime(start) is { TotalMilliseconds: >= 1 } left)
                Monitor.Wait(gate, left);
            // What missed this frame holds up no later one.
            awaited = 0;
            frame++;
            (finished, arrived) = (arrived, finished);
        }
        foreach (var (rendition, pixels) in arrived)
        {
            Running--;
            // Its sprite may have gone meanwhile.
            if (rendition.Siblings.Contains(rendition))
                rendition.Upload(pixels.GetPixelSpan());
            pixels.Dispose();
        }
        bool any = arrived.Count > 0;
        arrived.Clear();
        return any;
    }

    private static void Finish(SpriteRaster rendition, SKBitmap pixels, int awaitedBy)
    {
        lock (gate)
        {
            finished.Add((rendition, pixels));
            if (awaitedBy == frame && --awaited == 0)
                Monitor.Pulse(gate);
        }
    }

    private static SKBitmap Draw(Sprite sprite, SpriteRaster rendition)
    {
        try
        {
            return sprite.Rasterize(rendition.Width, rendition.Height);
        }
        catch (Exception error)
        {
            if (!sprite.IsBroken)
                Log.Error($"The picture '{sprite.Name}' can't be drawn", error);
            sprite.IsBroken = true;
            var nothing = new SKBitmap(new(rendition.Width, rendition.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
            nothing.Erase(SKColors.Transparent);
            return nothing;
        }
    }
}
