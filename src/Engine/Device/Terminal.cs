using System.Runtime.InteropServices;

namespace Engine;

/// <summary>On Windows a program with a window has no terminal of its own, so a double click opens none.</summary>
public static partial class Terminal
{
    private const int StandardOutput = -11;
    private const int ParentProcess = -1;

    /// <summary>Lets the program write to the terminal from which it was started, unless its output goes elsewhere already.</summary>
    public static void Attach()
    {
        if (OperatingSystem.IsWindows() && GetStdHandle(StandardOutput) is 0 or -1)
            AttachConsole(ParentProcess);
        Console.SetOut(new TerminalWriter(Console.Out));
        Console.SetError(new TerminalWriter(Console.Error));
    }

    [LibraryImport("kernel32")]
    private static partial nint GetStdHandle(int kind);

    [LibraryImport("kernel32")]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool AttachConsole(int processId);
}
