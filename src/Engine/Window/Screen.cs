using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>The window's drawing surface, in pixels. Headless tests set its size.</summary>
public static partial class Screen
{
    private static double changedAt = double.NegativeInfinity;
    private static int spritesAwaitedAt = -1;
    private static bool isFullScreen;

    public static int Width { get; private set; } = 1280;
    public static int Height { get; private set; } = 720;
    public static Vector2 Size => new(Width, Height);

    /// <summary>Raised when the size has changed.</summary>
    public static Signal Changed { get; private set; } = new();

    /// <summary>Borderless full screen.</summary>
    public static bool FullScreen
    {
        get => isFullScreen;
        set
        {
            if (isFullScreen == value)
                return;
            isFullScreen = value;
            if (GameWindow.IsOpen)
                GameWindow.SetFullScreen(value);
        }
    }

    /// <summary>
    /// The height in pixels at which the world is rendered before scaling; 0 uses the window's. The UI always has full
    /// resolution.
    /// </summary>
    public static int SceneHeight { get; set; }

    /// <summary>The world's multisample count: 0, 2 or 4.</summary>
    public static int Samples
    {
        get;
        set => field = value is 0 or 2 or 4 ? value : throw new ArgumentOutOfRangeException(nameof(value), value, "The sample count must be 0, 2 or 4");
    }

    /// <summary>Scene pixels per window pixel.</summary>
    internal static float SceneScale => SceneHeight > 0 ? (float)SceneHeight / Height : 1;

    /// <summary>Whether the world must be rendered to a texture first.</summary>
    internal static bool NeedsOffscreenScene => Samples > 0 || (SceneHeight > 0 && SceneHeight != Height);

    /// <summary>Whether a view beside the window gets its sprites too, because it waits for them there.</summary>
    internal static bool AwaitsSprites => Clock.Frame - spritesAwaitedAt is 0 or 1;

    /// <summary>True until the window has kept its size for a moment.</summary>
    internal static bool IsResizing => Clock.RealNow - changedAt < 0.2;

    /// <summary>
    /// Draws a frame, then waits until the sprites that it lacked are rasterized, so that a view can be shown whole. It
    /// never waits longer than two seconds.
    /// </summary>
    public static IEnumerator<Wait> WaitForSprites()
    {
        double latest = Clock.RealNow + 2;
        do
        {
            spritesAwaitedAt = Clock.Frame;
            yield return Wait.Frame;
        }
        while (RasterJobs.Running > 0 && Clock.RealNow < latest);
    }

    internal static void ReadSize() => Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    /// <summary>Sets the size, after a window resize or from a headless test.</summary>
    internal static void Resize(int width, int height)
    {
        // A minimised window reports zero size; keep the last one.
        if (width <= 0 || height <= 0 || (width == Width && height == Height))
            return;
        Width = width;
        Height = height;
        changedAt = Clock.RealNow;
        Changed.Raise();
    }
}
