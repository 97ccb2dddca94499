using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>The window's drawing surface, in its own pixels. Headless it is as large as a test says.</summary>
public static partial class Screen
{
    private static double changedAt = double.NegativeInfinity;

    public static int Width { get; private set; } = 1280;
    public static int Height { get; private set; } = 720;
    public static Vector2 Size => new(Width, Height);

    /// <summary>Raised when the size has changed.</summary>
    public static Signal Changed { get; private set; } = new();

    /// <summary>Fills the display, without a frame round it.</summary>
    public static bool FullScreen
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (GameWindow.IsOpen)
                GameWindow.SetFullScreen(value);
        }
    }

    /// <summary>How many lines the world is drawn with before it is scaled to the window; 0 follows the window. The interface always has all pixels.</summary>
    public static int SceneHeight { get; set; }

    /// <summary>How often each pixel of the world is drawn, for smooth edges: 0, 2 or 4 times.</summary>
    public static int Samples
    {
        get;
        set => field = value is 0 or 2 or 4 ? value : throw new ArgumentOutOfRangeException(nameof(value), value, "A pixel has 0, 2 or 4 samples");
    }

    /// <summary>Scene lines in one of the window's.</summary>
    internal static float SceneScale => SceneHeight > 0 ? (float)SceneHeight / Height : 1;

    /// <summary>The world can't be drawn straight into the window.</summary>
    internal static bool NeedsOffscreenScene => Samples > 0 || (SceneHeight > 0 && SceneHeight != Height);

    /// <summary>True until the window has kept its size for a moment.</summary>
    internal static bool IsResizing => Clock.RealNow - changedAt < 0.2;

    internal static void ReadSize() => Resize(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    /// <summary>What the window's frame does in play, and a test without a window.</summary>
    internal static void Resize(int width, int height)
    {
        // A minimised window has no size; what is drawn next is drawn at the last one.
        if (width <= 0 || height <= 0 || (width == Width && height == Height))
            return;
        (Width, Height, changedAt) = (width, height, Clock.RealNow);
        Changed.Raise();
    }
}
