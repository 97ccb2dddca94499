using System.Runtime.InteropServices;

namespace Engine;

/// <summary>On Windows a program with a window has no terminal of its own, so a double click opens none.</summary>
public static partial class Terminal
{
    private const int StandardOutput = -11;
    private const int ParentProcess = -1;

    /// <summary>Writes to the terminal from which the program was started, unless its output goes elsewhere already.</summary>
    public static void Attach()
    {
        if (OperatingSystem.IsWindows() && GetStdHandle(StandardOutput) is 0 or -1)
            AttachConsole(ParentProcess);
    }

    [LibraryImport("kernel32")]
    private static partial nint GetStdHandle(int kind);

    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int processId);
}
