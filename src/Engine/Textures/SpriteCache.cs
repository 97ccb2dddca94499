using System.Collections.Concurrent;
using System.Numerics;

namespace Engine;

/// <summary>Decides at which sizes pictures are drawn, and when those sizes go again.</summary>
internal static class SpriteCache
{
    // A picture whose size is being animated must not be drawn anew each frame: beyond so many sizes it waits for rest.
    private const int MAX_NEW_SIZES = 4;

    private const double REST_SECONDS = 0.15;
    private const double DROP_SECONDS = 1;

    private static readonly TimeSpan maxWait = TimeSpan.FromMilliseconds(20);

    // Before it the window is black: better a little longer than half a screen.
    private static readonly TimeSpan firstFrameMaxWait = TimeSpan.FromSeconds(2);

    private static readonly List<SpriteRaster> renditions = [];
    private static readonly ConcurrentQueue<List<SpriteRaster>> abandoned = new();

    private static double lastResizeAt = double.NaN;
    private static double dropAt = double.NaN;
    private static int dropBelow;
    private static Vector2 restedSize;
    private static bool hasShown;

    /// <summary>Counts up when pixels moved or new ones came: whoever kept texture places asks for them again.</summary>
    public static int Version { get; private set; }

    /// <summary>Counts the times at which all sizes had come to rest.</summary>
    public static int SettleCount { get; private set; }

    public static void Start()
    {
        FrameLoop.Add(FrameStep.Clocks, Update);
        FrameLoop.Add(FrameStep.Draw, TakeFinished);
        EngineHost.OnReset(Reset);
        if (GameWindow.IsOpen)
            RasterJobs.WarmUp();
    }

    /// <summary>The picture in so many pixels; until those are drawn the nearest size there is, or null.</summary>
    public static SpriteRaster? Request(Sprite sprite, int width, int height)
    {
        SpriteRaster? nearest = null;
        bool started = false;
        foreach (var rendition in sprite.Rasters)
        {
            if (rendition.Width == width && rendition.Height == height)
            {
                rendition.RequestedAt = Version;
                if (rendition.IsReady)
                    return rendition;
                started = true;
            }
            else if (rendition.IsReady && (nearest is null || Math.Abs(rendition.Width - width) < Math.Abs(nearest.Width - width)))
            {
                nearest = rendition;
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
        renditions.Add(added);
        if (GameWindow.IsOpen)
        {
            RasterJobs.Start(sprite, added, urgent: nearest is null);
            return nearest;
        }
        added.Upload(default);
        return added;
    }

    /// <summary>Somebody shows stretched pixels for now: once all rests, everybody is asked to look again.</summary>
    public static void MarkUnsettled() => lastResizeAt = Clock.RealNow;

    /// <summary>The pixels of a sprite that is gone. From any thread.</summary>
    public static void Abandon(List<SpriteRaster> renditions)
    {
        if (renditions.Count > 0)
            abandoned.Enqueue(renditions);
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
            foreach (var rendition in gone)
            {
                renditions.Remove(rendition);
                rendition.Release();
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

    /// <summary>Everybody asks for the sizes that are needed now; the others go a moment later.</summary>
    private static void Settle()
    {
        lastResizeAt = double.NaN;
        SettleCount++;
        Version++;
        dropAt = Clock.RealNow + DROP_SECONDS;
        dropBelow = Version;
        // Glyphs of another window size are of no use any more.
        if (Screen.Size != restedSize || GlyphCache.IsFull)
            GlyphCache.Clear();
        restedSize = Screen.Size;
    }

    /// <summary>Frees the sizes that nobody wanted since the last rest; each sprite keeps one to show at once.</summary>
    private static void DropOldSizes()
    {
        for (int i = renditions.Count - 1; i >= 0; i--)
        {
            var rendition = renditions[i];
            if (!rendition.IsReady || rendition.RequestedAt >= dropBelow || !rendition.Siblings.Exists(other => other != rendition && other.IsReady))
                continue;
            renditions.RemoveAt(i);
            rendition.Siblings.Remove(rendition);
            rendition.Release();
        }
    }

    private static void Reset()
    {
        foreach (var rendition in renditions)
        {
            rendition.Siblings.Remove(rendition);
            rendition.Release();
        }
        renditions.Clear();
        GlyphCache.Clear();
        hasShown = false;
        lastResizeAt = dropAt = double.NaN;
        Version++;
        SettleCount++;
    }
}
