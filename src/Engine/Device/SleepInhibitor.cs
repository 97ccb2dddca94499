using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Asks the system to leave the screen on.</summary>
internal static partial class SleepInhibitor
{
    private const uint UNTIL_CHANGED = 0x80000000;
    private const uint SCREEN_NEEDED = 0x2;

    // On Linux and macOS, a system helper process prevents sleep for as long as it runs.
    private static Process? holder;

    public static void Set(bool on)
    {
        if (OperatingSystem.IsWindows())
        {
            _ = SetThreadExecutionState(on ? UNTIL_CHANGED | SCREEN_NEEDED : UNTIL_CHANGED);
            return;
        }
        // Don't restart a running helper: killing its process tree means searching all processes of the machine.
        if (on && holder is { HasExited: false })
            return;
        holder?.Kill(entireProcessTree: true);
        holder?.Dispose();
        holder = on ? StartHolder() : null;
    }

    private static Process? StartHolder()
    {
        string own = Environment.ProcessId.ToString();
        var start = OperatingSystem.IsMacOS()
            ? new ProcessStartInfo("caffeinate", ["-d", "-w", own])
            : new ProcessStartInfo("systemd-inhibit", ["--what=idle", "--why=Playing", "tail", $"--pid={own}", "-f", "/dev/null"]);
        start.RedirectStandardError = true;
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
