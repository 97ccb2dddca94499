using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Observes button events on Linux, by wrapping the function with which Xlib decodes them for the window's connection.</summary>
internal static unsafe partial class X11MouseHook
{
    private const int BUTTON_PRESS = 4, BUTTON_RELEASE = 5;

    private const int ALREADY_READ = 0;

    private static nint connection;
    private static delegate* unmanaged<nint, ButtonEvent*, nint, int> decodePress, decodeRelease;

    /// <summary>Whether Xlib has read and decoded events that the window's next poll will handle.</summary>
    public static bool IsAhead => connection != 0 && XEventsQueued(connection, ALREADY_READ) > 0;

    public static void Install()
    {
        // Raylib doesn't expose its connection, but its OpenGL context was created on it.
        connection = glXGetCurrentDisplay();
        if (connection == 0)
            throw new NotSupportedException("The window has no GLX context");
        decodePress = XESetWireToEvent(connection, BUTTON_PRESS, &OnPress);
        decodeRelease = XESetWireToEvent(connection, BUTTON_RELEASE, &OnRelease);
    }

    [UnmanagedCallersOnly]
    private static int OnPress(nint display, ButtonEvent* decoded, nint wire) => Record(decodePress(display, decoded, wire), decoded, true);

    [UnmanagedCallersOnly]
    private static int OnRelease(nint display, ButtonEvent* decoded, nint wire) => Record(decodeRelease(display, decoded, wire), decoded, false);

    private static int Record(int isValid, ButtonEvent* decoded, bool isDown)
    {
        if (isValid != 0 && ToButton(decoded->Button) is { } button)
            MouseHook.Enqueue(button, isDown, new(decoded->X, decoded->Y));
        return isValid;
    }

    // Higher numbers are the wheel and the side buttons.
    private static PointerButton? ToButton(uint number) => number switch
    {
        1 => PointerButton.Left,
        2 => PointerButton.Middle,
        3 => PointerButton.Right,
        _ => null,
    };

    [LibraryImport("libGL.so.1")]
    private static partial nint glXGetCurrentDisplay();

    [LibraryImport("libX11.so.6")]
    private static partial int XEventsQueued(nint display, int mode);

    /// <returns>The previous decoder.</returns>
    [LibraryImport("libX11.so.6")]
    private static partial delegate* unmanaged<nint, ButtonEvent*, nint, int> XESetWireToEvent(
        nint display, int eventType, delegate* unmanaged<nint, ButtonEvent*, nint, int> decoder);

    /// <summary>The fields of a decoded button event that are needed here, at their 64-bit offsets.</summary>
    [StructLayout(LayoutKind.Explicit)]
    private struct ButtonEvent
    {
        [FieldOffset(64)] public int X;
        [FieldOffset(68)] public int Y;
        [FieldOffset(84)] public uint Button;
    }
}
