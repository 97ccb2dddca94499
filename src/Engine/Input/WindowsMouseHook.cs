/*
 * Copies left, right and middle button messages into MouseHook's queue as the window receives
 * them. Install registers OnMessage as a subclass procedure, which the system then calls for the
 * window's messages; those that ToButton recognises are queued with their position. Every message,
 * queued or not, goes on down the chain.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Observes button messages on Windows, by subclassing the window.</summary>
internal static unsafe partial class WindowsMouseHook
{
    private const uint LEFT_DOWN = 0x201, LEFT_UP = 0x202, RIGHT_DOWN = 0x204, RIGHT_UP = 0x205, MIDDLE_DOWN = 0x207, MIDDLE_UP = 0x208;

    public static void Install(nint window)
    {
        // Zero means failure. MouseHook.Install catches this exception and logs that buttons are
        // only polled.
        if (SetWindowSubclass(window, &OnMessage, 0, 0) == 0)
            throw new NotSupportedException("The window can't be subclassed");
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvStdcall)])]
    private static nint OnMessage(nint window, uint message, nuint wParam, nint lParam, nuint subclassId, nuint data)
    {
        // The position is two signed 16-bit numbers: while a button is held it may lie outside the window.
        if (ToButton(message) is { } button)
            MouseHook.Enqueue(button, message is LEFT_DOWN or RIGHT_DOWN or MIDDLE_DOWN, new((short)lParam, (short)(lParam >> 16)));
        // Must run for every message: one that stops here would never reach the window's own
        // procedure, so Raylib would miss it.
        return DefSubclassProc(window, message, wParam, lParam);
    }

    private static PointerButton? ToButton(uint message) => message switch
    {
        LEFT_DOWN or LEFT_UP => PointerButton.Left,
        RIGHT_DOWN or RIGHT_UP => PointerButton.Right,
        MIDDLE_DOWN or MIDDLE_UP => PointerButton.Middle,
        _ => null,
    };

    [LibraryImport("comctl32.dll")]
    private static partial int SetWindowSubclass(
        nint window, delegate* unmanaged[Stdcall]<nint, uint, nuint, nint, nuint, nuint, nint> procedure, nuint subclassId, nuint data);

    [LibraryImport("comctl32.dll")]
    private static partial nint DefSubclassProc(nint window, uint message, nuint wParam, nint lParam);
}
