using System.Numerics;

namespace Engine;

/// <summary>Keys, typed text, pointer and touches of this frame. Places are window pixels from the lower left.</summary>
public static partial class Input
{
    /// <summary>Whether fingers beyond the first count.</summary>
    public static bool MultiTouch { get; set; } = true;

    public static Vector2 PointerPosition => default;
    public static Vector2 PointerDelta => default;

    /// <summary>How far the wheel turned: y up is positive.</summary>
    public static Vector2 Wheel => default;

    /// <summary>What was typed this frame.</summary>
    public static ReadOnlySpan<char> Typed => default;

    public static ReadOnlySpan<Touch> Touches => default;

    /// <summary>The back key: Escape, when it is let go.</summary>
    public static bool Back => false;

    public static bool IsHeld(PointerButton button) => false;
    public static bool IsPressed(PointerButton button) => false;
    public static bool IsReleased(PointerButton button) => false;

    public static bool IsHeld(Key key) => false;

    /// <summary>Went down this frame.</summary>
    public static bool IsPressed(Key key) => false;

    /// <summary>Went down this frame or repeats because it is held, as for text entry.</summary>
    public static bool IsStruck(Key key) => false;

    public static bool IsReleased(Key key) => false;

    /// <summary>The text that copying and pasting share with other programs.</summary>
    public static string Clipboard { get; set; } = "";
}
