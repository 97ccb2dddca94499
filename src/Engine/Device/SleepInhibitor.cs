using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Asks the system to leave the screen on.</summary>
internal static partial class SleepInhibitor
{
    private const uint UNTIL_CHANGED = 0x80000000;
    private const uint SCREEN_NEEDED = 0x2;

    // On Linux and macOS, a helper process prevents sleep until its input ends, at the latest with the game.
    private static Process? holder;

    public static void Set(bool on)
    {
        if (OperatingSystem.IsWindows())
        {
            _ = SetThreadExecutionState(on ? UNTIL_CHANGED | SCREEN_NEEDED : UNTIL_CHANGED);
            return;
        }
        if (on && holder is { HasExited: false })
            return;
        holder?.StandardInput.Close();
        holder?.Dispose();
        holder = on ? StartHolder() : null;
    }

    private static Process? StartHolder()
    {
        var start = OperatingSystem.IsMacOS()
            ? new ProcessStartInfo("caffeinate", ["-d", "cat"])
            : new ProcessStartInfo("systemd-inhibit", ["--what=idle", "--why=Playing", "cat"]);
        start.RedirectStandardInput = start.RedirectStandardError = true;
        try
        {
            return Process.Start(start);
        }
        catch (global::System.ComponentModel.Win32Exception)
        {
            return null;
        }
    }

    [LibraryImport("kernel32.dll")]
    private static partial uint SetThreadExecutionState(uint state);
}
