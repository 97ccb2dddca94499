using System.Numerics;

namespace Engine;

/// <summary>The window's drawing surface, in its own pixels.</summary>
public static partial class Screen
{
    public static int Width { get; private set; } = 1280;
    public static int Height { get; private set; } = 720;
    public static Vector2 Size => new(Width, Height);
}
