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
                GameWindow.FillDisplay(value);
        }
    }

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
