using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>The keyboard, text, pointer and touch state of this frame. Positions are window pixels from the lower left.</summary>
public static partial class Input
{
    private static readonly ButtonStates keys = new(512);
    private static readonly ButtonStates buttons = new(3);
    private static readonly List<char> typed = [];
    private static readonly List<Touch> touches = [];
    private static string clipboard = "";

    /// <summary>Whether touches beyond the first are reported.</summary>
    public static bool MultiTouch { get; set; } = true;

    public static Vector2 PointerPosition { get; private set; }
    public static Vector2 PointerDelta { get; private set; }

    /// <summary>The time at which any key, button or finger last went down.</summary>
    internal static double LastPress { get; private set; } = double.NegativeInfinity;

    /// <summary>The time at which any key last went down or up.</summary>
    public static double LastKeyChange { get; private set; } = double.NegativeInfinity;

    /// <summary>The wheel movement in notches; positive is up.</summary>
    public static Vector2 Wheel { get; private set; }

    /// <summary>What was typed this frame.</summary>
    public static ReadOnlySpan<char> Typed => CollectionsMarshal.AsSpan(typed);

    /// <summary>The active touches. The left mouse button counts as the first.</summary>
    public static ReadOnlySpan<Touch> Touches => CollectionsMarshal.AsSpan(touches);

    /// <summary>Whether the back key, Escape, was released this frame.</summary>
    public static bool Back => IsReleased(Key.Escape);

    /// <summary>The system clipboard's text.</summary>
    public static string Clipboard
    {
        get => GameWindow.IsOpen ? Raylib.GetClipboardText_() ?? "" : clipboard;
        set
        {
            clipboard = value;
            if (GameWindow.IsOpen)
                Raylib.SetClipboardText(value);
        }
    }

    public static bool IsHeld(PointerButton button) => buttons.IsHeld((int)button);

    /// <summary>Went down this frame.</summary>
    public static bool IsPressed(PointerButton button) => buttons.IsPressed((int)button);

    /// <summary>Was released this frame.</summary>
    public static bool IsReleased(PointerButton button) => buttons.IsReleased((int)button);

    public static bool IsHeld(Key key) => keys.IsHeld((int)key);

    /// <summary>Went down this frame.</summary>
    public static bool IsPressed(Key key) => keys.IsPressed((int)key);

    /// <summary>Went down this frame or repeats because it is held, as for text entry.</summary>
    public static bool IsPressedOrRepeated(Key key) => keys.IsPressed((int)key) || keys.IsRepeated((int)key);

    /// <summary>Was released this frame.</summary>
    public static bool IsReleased(Key key) => keys.IsReleased((int)key);

    /// <summary>Marks the key as handled, hiding this frame's press or release from later callers.</summary>
    public static void Consume(Key key) => keys.ClearTransitions((int)key);
}
