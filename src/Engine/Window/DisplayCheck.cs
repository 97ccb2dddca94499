using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Asks for a display before the window library does: without one it would crash the process.</summary>
/// <remarks>Disposed once the window stands: a virtual display whose last visitor leaves starts anew, and refuses whoever comes meanwhile.</remarks>
internal sealed partial class DisplayCheck : IDisposable
{
    private nint display;

    /// <summary>What is missing, in words for the player, or null when a window can open.</summary>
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

    // Under either of the names that the window library looks for.
    private static bool HasOpenGL() =>
        NativeLibrary.TryLoad("libGLX.so.0", out _) || NativeLibrary.TryLoad("libGL.so.1", out _);

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int opcode, out int firstEvent, out int firstError);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
