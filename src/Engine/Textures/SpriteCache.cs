using System.Collections.Concurrent;
using System.Numerics;

namespace Engine;

/// <summary>Decides at which sizes sprites are rasterized, and evicts unused sizes.</summary>
internal static class SpriteCache
{
    // A sprite whose size is animated must not be rasterized every frame. Beyond this many sizes it waits until the size
    // settles.
    private const int MAX_NEW_SIZES = 4;

    private const double REST_SECONDS = 0.15;
    private const double DROP_SECONDS = 1;

    private static readonly TimeSpan maxWait = TimeSpan.FromMilliseconds(20);

    // The window is black before the first frame, so waiting longer beats showing half a screen.
    private static readonly TimeSpan firstFrameMaxWait = TimeSpan.FromSeconds(2);

    private static readonly List<SpriteRaster> rasters = [];
    private static readonly ConcurrentQueue<List<SpriteRaster>> abandoned = new();

    private static double lastResizeAt = double.NaN;
    private static double dropAt = double.NaN;
    private static int dropBelow;
    private static Vector2 restedSize;
    private static bool hasShown;

    /// <summary>Incremented when atlas slots moved or were added. Cached UVs must then be requested again.</summary>
    public static int Version { get; private set; }

    /// <summary>Incremented each time the sizes have settled.</summary>
    public static int SettleCount { get; private set; }

    public static void Start()
    {
        FrameLoop.Add(FrameStep.Clocks, Update);
        FrameLoop.Add(FrameStep.Draw, TakeFinished);
        EngineHost.OnReset(Reset);
        if (GameWindow.IsOpen)
            RasterJobs.WarmUp();
    }

    /// <summary>Requests a raster of that size. Until it is ready, returns the nearest available size or null.</summary>
    public static SpriteRaster? Request(Sprite sprite, int width, int height)
    {
        SpriteRaster? nearest = null;
        bool started = false;
        foreach (var raster in sprite.Rasters)
        {
            if (raster.Width == width && raster.Height == height)
            {
                raster.RequestedAt = Version;
                if (raster.IsReady)
                    return raster;
                started = true;
            }
            else if (raster.IsReady && (nearest is null || Math.Abs(raster.Width - width) < Math.Abs(nearest.Width - width)))
            {
                nearest = raster;
            }
        }
        if (nearest is not null)
            nearest.RequestedAt = Version;
        if (started)
            return nearest;
        if (nearest is not null && (Screen.IsResizing || sprite.NewSizes >= MAX_NEW_SIZES))
        {
            MarkUnsettled();
            return nearest;
        }
        var added = new SpriteRaster(width, height, sprite.Rasters) { RequestedAt = Version };
        sprite.Rasters.Add(added);
        sprite.NewSizes++;
        rasters.Add(added);
        if (GameWindow.IsOpen)
        {
            RasterJobs.Start(sprite, added, urgent: nearest is null);
            return nearest;
        }
        added.Upload(default);
        return added;
    }

    /// <summary>Notes that a stretched raster is shown, so that sizes are requested again once they settle.</summary>
    public static void MarkUnsettled() => lastResizeAt = Clock.RealNow;

    /// <summary>Queues the rasters of a collected sprite for release. Thread-safe.</summary>
    public static void Abandon(List<SpriteRaster> rasters)
    {
        if (rasters.Count > 0)
            abandoned.Enqueue(rasters);
    }

    private static void TakeFinished()
    {
        if (GameWindow.IsOpen && RasterJobs.TakeFinished(hasShown ? maxWait : firstFrameMaxWait))
            Version++;
        hasShown = true;
    }

    private static void Update()
    {
        while (abandoned.TryDequeue(out var gone))
        {
            foreach (var raster in gone)
            {
                rasters.Remove(raster);
                raster.Release();
            }
            gone.Clear();
        }
        if (Clock.RealNow - lastResizeAt > REST_SECONDS && !Screen.IsResizing)
            Settle();
        if (Clock.RealNow > dropAt)
        {
            dropAt = double.NaN;
            DropOldSizes();
            GlyphCache.Measure();
        }
    }

    /// <summary>Makes all graphics request their current sizes. Other sizes are evicted shortly after.</summary>
    private static void Settle()
    {
        lastResizeAt = double.NaN;
        SettleCount++;
        Version++;
        dropAt = Clock.RealNow + DROP_SECONDS;
        dropBelow = Version;
        // Glyphs rasterized for another window size are useless now.
        if (Screen.Size != restedSize || GlyphCache.IsFull)
            GlyphCache.Clear();
        restedSize = Screen.Size;
    }

    /// <summary>Evicts the sizes not requested since the last settling, keeping one per sprite.</summary>
    private static void DropOldSizes()
    {
        for (int i = rasters.Count - 1; i >= 0; i--)
        {
            var raster = rasters[i];
            if (!raster.IsReady || raster.RequestedAt >= dropBelow || !raster.Siblings.Exists(other => other != raster && other.IsReady))
                continue;
            rasters.RemoveAt(i);
            raster.Siblings.Remove(raster);
            raster.Release();
        }
    }

    private static void Reset()
    {
        foreach (var raster in rasters)
        {
            raster.Siblings.Remove(raster);
            raster.Release();
        }
        rasters.Clear();
        GlyphCache.Clear();
        hasShown = false;
        lastResizeAt = dropAt = double.NaN;
        Version++;
        SettleCount++;
    }
}
