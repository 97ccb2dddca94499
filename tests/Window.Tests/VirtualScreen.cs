using System.Buffers.Binary;
using System.Diagnostics;
using System.Drawing;
using System.Globalization;
using System.Runtime.InteropServices;

namespace Brask.Tests.Window;

/// <summary>A screen in memory, with a mouse and a keyboard.</summary>
public sealed class VirtualScreen : IDisposable
{
    private const int CLIENT_MESSAGE = 33;

    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("sarvik-screen-");
    private readonly Process server;

    /// <param name="outlivesClients">Keeps running between two windows. Otherwise it ends with its last client.</param>
    public VirtualScreen(int width, int height, bool outlivesClients = false)
    {
        // Xvfb takes the first free display number and prints it.
        server = Process.Start(new ProcessStartInfo(
            "Xvfb", ["-displayfd", "1", "-screen", "0", $"{width}x{height}x24", "-fbdir", folder.FullName, "-nolisten", "tcp",
                outlivesClients ? "-noreset" : "-terminate"])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        server.ErrorDataReceived += (_, _) => { };
        server.BeginErrorReadLine();
        Display = $":{server.StandardOutput.ReadLine() ?? throw new InvalidOperationException("Xvfb doesn't start")}";
    }

    /// <summary>What a program needs as DISPLAY.</summary>
    public string Display { get; }

    /// <summary>What is seen in a part of it.</summary>
    public ScreenPicture Read(Rectangle part)
    {
        // The server keeps its pixels in a window dump: a header of big-endian numbers, the colours, then the rows.
        using var file = new FileStream(Path.Combine(folder.FullName, "Xvfb_screen0"), FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        Span<byte> header = stackalloc byte[100];
        file.ReadExactly(header);
        uint start = Number(header, 0) + Number(header, 19) * 12, rowLength = Number(header, 12);
        var picture = new ScreenPicture(part.Width, part.Height);
        for (int y = 0; y < part.Height; y++)
        {
            file.Position = start + (part.Top + y) * rowLength + part.Left * 4;
            file.ReadExactly(picture.Row(y));
        }
        return picture;
    }

    /// <summary>Moves the mouse, strikes keys and the like.</summary>
    public void Do(params string[] words) => Ask(words);

    /// <summary>Does what the button in the window's title bar does.</summary>
    public void CloseWindow(string title)
    {
        nint window = nint.Parse(Ask("search", "--name", title), CultureInfo.InvariantCulture), display = XOpenDisplay(Display);
        nint protocols = XInternAtom(display, "WM_PROTOCOLS", 0), close = XInternAtom(display, "WM_DELETE_WINDOW", 0);
        // An XClientMessageEvent: each field takes eight bytes.
        nint[] message = new nint[24];
        (message[0], message[4], message[5], message[6], message[7]) = (CLIENT_MESSAGE, window, protocols, 32, close);
        Assert.NotEqual(0, XSendEvent(display, window, 0, 0, message));
        _ = XCloseDisplay(display);
    }

    public void Dispose()
    {
        if (!server.HasExited)
            server.Kill();
        server.WaitForExit();
        server.Dispose();
        folder.Delete(recursive: true);
    }

    private string Ask(params string[] words)
    {
        using var tool = Process.Start(new ProcessStartInfo("xdotool", words) { RedirectStandardOutput = true, Environment = { ["DISPLAY"] = Display } })!;
        string answer = tool.StandardOutput.ReadToEnd();
        tool.WaitForExit();
        Assert.True(tool.ExitCode == 0, $"xdotool {string.Join(' ', words)} failed");
        return answer;
    }

    private static uint Number(ReadOnlySpan<byte> header, int index) => BinaryPrimitives.ReadUInt32BigEndian(header[(index * 4)..]);

    [DllImport("libX11.so.6", CharSet = CharSet.Ansi, BestFitMapping = false)]
    private static extern nint XOpenDisplay(string name);

    [DllImport("libX11.so.6", CharSet = CharSet.Ansi, BestFitMapping = false)]
    private static extern nint XInternAtom(nint display, string name, int onlyIfExists);

    [DllImport("libX11.so.6")]
    private static extern int XSendEvent(nint display, nint window, int propagate, nint mask, nint[] message);

    [DllImport("libX11.so.6")]
    private static extern int XCloseDisplay(nint display);
}
