using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Observes button events on macOS, where Raylib's library exports its window layer, by chaining that layer's callback.</summary>
internal static unsafe partial class MacMouseHook
{
    private const int PRESS = 1;

    private static delegate* unmanaged<nint, int, int, int, void> previous;

    public static void Install() => previous = glfwSetMouseButtonCallback(glfwGetCurrentContext(), &OnButton);

    [UnmanagedCallersOnly]
    private static void OnButton(nint window, int button, int action, int modifiers)
    {
        if (previous is not null)
            previous(window, button, action, modifiers);
        // Events arrive in order, so the last reported position is where this one happened.
        if (button <= (int)PointerButton.Middle)
            MouseHook.Enqueue((PointerButton)button, action == PRESS, Raylib.GetMousePosition());
    }

    [LibraryImport(Raylib.NativeLibName)]
    private static partial nint glfwGetCurrentContext();

    /// <returns>The previous callback.</returns>
    [LibraryImport(Raylib.NativeLibName)]
    private static partial delegate* unmanaged<nint, int, int, int, void> glfwSetMouseButtonCallback(
        nint window, delegate* unmanaged<nint, int, int, int, void> callback);
}
