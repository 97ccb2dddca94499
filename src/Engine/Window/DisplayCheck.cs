using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Checks for a display before Raylib opens its window, which would crash without one.</summary>
/// <remarks>
/// Dispose it only after the window is open: a virtual display resets when its last client leaves, and refuses connections
/// meanwhile.
/// </remarks>
internal sealed partial class DisplayCheck : IDisposable
{
    private nint display;

    /// <summary>A message for the player about what is missing, or null if a window can open.</summary>
    public string? FindProblem()
    {
        if (!OperatingSystem.IsLinux())
            return null;
        try
        {
            display = XOpenDisplay(0);
            if (display == 0)
            {
                string? name = Environment.GetEnvironmentVariable("DISPLAY");
                return string.IsNullOrEmpty(name)
                    ? "There is no display: start the game from a desktop, or set DISPLAY."
                    : $"The display '{name}' doesn't answer.";
            }
            if (XQueryExtension(display, "GLX", out _, out _, out _) == 0)
                return "This display has no OpenGL (its GLX extension is missing).";
            return HasOpenGL() ? null : "The library libGL.so.1 is missing: install the package libgl1.";
        }
        catch (DllNotFoundException)
        {
            return "The library libX11.so.6 is missing: install the package libx11-6.";
        }
    }

    public void Dispose()
    {
        if (display != 0)
            _ = XCloseDisplay(display);
        display = 0;
    }

    // Tries both library names that Raylib looks for.
    private static bool HasOpenGL() =>
        NativeLibrary.TryLoad("libGLX.so.0", out _) || NativeLibrary.TryLoad("libGL.so.1", out _);

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int opcode, out int firstEvent, out int firstError);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
