using System.Diagnostics;
using SkiaSharp;

namespace Engine;

/// <summary>Rasterizes sprites on worker threads, and lets a frame wait briefly for newly visible ones.</summary>
internal static class RasterJobs
{
    private static readonly object gate = new();
    private static List<(SpriteRaster Raster, SKBitmap Pixels)> finished = [];
    private static List<(SpriteRaster Raster, SKBitmap Pixels)> arrived = [];
    private static int frame;
    private static int awaited;

    /// <summary>The number of unfinished jobs.</summary>
    public static int Running { get; private set; }

    /// <param name="urgent">No other size is available, so the current frame waits for this one.</param>
    public static void Start(Sprite sprite, SpriteRaster raster, bool urgent)
    {
        Running++;
        int awaitedBy = -1;
        if (urgent)
        {
            lock (gate)
                awaited++;
            awaitedBy = frame;
        }
        Task.Run(() => Finish(raster, Draw(sprite, raster), awaitedBy));
    }

    /// <summary>The first SVG of a run takes a fifth of a second, so rasterize a sample in the background.</summary>
    public static void WarmUp() => Task.Run(() => ImageFile.Read(SvgFile.SAMPLE.ToArray(), "sample").Rasterize(new(0, 0, 8, 8), 8, 8).Dispose());

    /// <summary>Parses or decodes an image on a worker.</summary>
    public static void Prepare(ImageFile image) => Task.Run(() =>
    {
        try
        {
            image.Prepare();
        }
        catch (Exception)
        {
            // Ignored here: rasterizing will fail again and log the error.
        }
    });

    /// <summary>Waits for urgent jobs up to a timeout, then uploads all finished ones.</summary>
    /// <returns>Whether any job finished.</returns>
    public static bool TakeFinished(TimeSpan patience)
    {
        long start = Stopwatch.GetTimestamp();
        lock (gate)
        {
            while (awaited > 0 && patience - Stopwatch.GetElapsedTime(start) is { TotalMilliseconds: >= 1 } left)
                Monitor.Wait(gate, left);
            // Jobs that missed this frame don't delay later frames.
            awaited = 0;
            frame++;
            (finished, arrived) = (arrived, finished);
        }
        foreach (var (raster, pixels) in arrived)
        {
            Running--;
            // Its sprite may have been collected in the meantime.
            if (raster.Siblings.Contains(raster))
                raster.Upload(pixels.GetPixelSpan());
            pixels.Dispose();
        }
        bool any = arrived.Count > 0;
        arrived.Clear();
        return any;
    }

    private static void Finish(SpriteRaster raster, SKBitmap pixels, int awaitedBy)
    {
        lock (gate)
        {
            finished.Add((raster, pixels));
            if (awaitedBy == frame && --awaited == 0)
                Monitor.Pulse(gate);
        }
    }

    private static SKBitmap Draw(Sprite sprite, SpriteRaster raster)
    {
        try
        {
            return sprite.Rasterize(raster.Width, raster.Height);
        }
        catch (Exception error)
        {
            if (!sprite.IsBroken)
                Log.Error($"The sprite '{sprite.Name}' can't be rasterized", error);
            sprite.IsBroken = true;
            var nothing = new SKBitmap(new(raster.Width, raster.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
            nothing.Erase(SKColors.Transparent);
            return nothing;
        }
    }
}
