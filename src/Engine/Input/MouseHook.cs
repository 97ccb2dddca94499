using System.Numerics;
using Raylib_cs;

namespace Engine;

/// <summary>
/// Queues the mouse button events of the operating system. Raylib only reports a button's latest state, so it loses a
/// click that begins and ends within one frame, as a touchpad tap does.
/// </summary>
/// <remarks>The hooks only observe: Raylib still receives every event. They run on the main thread.</remarks>
internal static class MouseHook
{
    /// <param name="Position">In Raylib's window coordinates, from the top left.</param>
    public readonly record struct ButtonEvent(PointerButton Button, bool IsDown, Vector2 Position);

    private static readonly Queue<ButtonEvent> events = new();

    /// <summary>Whether it may have seen events that Raylib hasn't handled yet.</summary>
    public static bool IsAhead => X11MouseHook.IsAhead;

    /// <summary>Hooks into the window that was just opened. The hook ends with that window.</summary>
    public static unsafe void Install()
    {
        events.Clear();
        try
        {
            if (OperatingSystem.IsWindows())
                WindowsMouseHook.Install((nint)Raylib.GetWindowHandle());
            else if (OperatingSystem.IsMacOS())
                MacMouseHook.Install();
            else
                X11MouseHook.Install();
        }
        catch (Exception error) when (error is DllNotFoundException or EntryPointNotFoundException or NotSupportedException)
        {
            Log.Warn($"Mouse buttons are only polled, so very short clicks may be lost: {error.Message}");
        }
    }

    public static void Enqueue(PointerButton button, bool isDown, Vector2 position) => events.Enqueue(new(button, isDown, position));

    public static bool TryDequeue(out ButtonEvent next) => events.TryDequeue(out next);
}
