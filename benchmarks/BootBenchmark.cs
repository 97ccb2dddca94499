/*
 * Measures two things a player waits for: the start of the program up to the hub, and a large
 * download. For the first, the consent and login choice are stored in a temporary folder, and the
 * built game is started on it several times as a process that prints its steps. For the second, a
 * local TCP listener plays the content server, while a headless host runs frames until DLCManager
 * reports the end.
 */
using System.Diagnostics;
using System.Globalization;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Brask.Client;
using Brask.Pellam.UI;
using Brask.Sarvik.DevTools;
using Engine;

namespace Brask.Benchmarks;

/// <summary>How soon the game is there, and what a download costs.</summary>
public static class BootBenchmark
{
    /// <summary>
    /// The starts that count. One more goes before them and is dropped, so the program runs four
    /// times.
    /// </summary>
    private const int Starts = 3;

    // The film, the pause before the sign-in, and the fades of two mode changes.
    private const int WaitsMs = 3300 + 500 + 2 * 600;
    private const long DownloadBytes = 500L << 20;

    /// <summary>
    /// The real program, for a returning player: when each step had ended, and how long it took. Goals: first frame 0.8 s,
    /// hub 2 s beside the waits that are meant.
    /// </summary>
    [Measure]
    public static string FromProcessStartToHub()
    {
        if (!WindowRun.HasDisplay)
            return "needs a display";
        var data = Directory.CreateTempSubdirectory("sarvik-boot-");
        try
        {
            AgreeAndChooseGuest(data.FullName);
            // The first start makes the player and downloads.
            var fastest = Enumerable.Range(0, 1 + Starts).Select(_ => Start(data.FullName)).ToList().Skip(1).MinBy(steps => steps[^1].Ms)!;
            // The steps' times count from the start, so each line also shows the distance to the
            // step before. A hub reached at 6900 ms is told as 1900, as the waits add up to 5000.
            return $"hub {fastest[^1].Ms - WaitsMs} ms beside film, pause and fades"
                + string.Concat(fastest.Select((step, i) => $"\n    {step.Name,-22} {step.Ms,6} ms   +{step.Ms - (i > 0 ? fastest[i - 1].Ms : 0)}"));
        }
        finally
        {
            data.Delete(recursive: true);
        }
    }

    /// <summary>Goal: the memory doesn't grow with the file.</summary>
    [Measure]
    public static string DownloadOf500Megabytes()
    {
        // Port 0 lets the system choose a free one, which LocalEndpoint then tells.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        _ = Task.Run(() => ServeZeros(listener));

        using var host = EngineHost.Headless();
        var downloads = ScreenBoot.StartOffline().Add<DLCManager>();
        DLCManager.DlcHost = ClientManager.ContentNetworkURI = $"http://{listener.LocalEndpoint}";
        downloads.InitializeDLC(BuildInfo.CL);
        // Counts all threads of the process, so the serving side's allocations are in it too.
        long bytes = GC.GetTotalAllocatedBytes(precise: true), start = Stopwatch.GetTimestamp();
        bool? succeeded = null;
        App.Run(downloads.DownloadFile("large", "large", result => succeeded = result));
        // The download is a routine that App runs within the frames, so without them it would
        // never finish. The sleep keeps the loop near 60 frames a second.
        for (; succeeded == null; Thread.Sleep(16))
            host.Frame();
        return $"{Stopwatch.GetElapsedTime(start).TotalSeconds,6:F1} s   {(GC.GetTotalAllocatedBytes(precise: true) - bytes) / 1024} kB allocated in all";
    }

    private static void AgreeAndChooseGuest(string folder) => EngineHost.Run(new()
    {
        Title = "Sarvik",
        Folder = folder,
        Start = () =>
        {
            Prefs.SetInt(LoginConsentController.CONSENT_COMPLETE, 1);
            Prefs.SetText(LoginMethodController.METHOD_KEY, LoginMethodController.GUEST);
            App.Quit();
        },
    });

    private static List<(string Name, int Ms)> Start(string folder)
    {
        // The game must have been built in Release before, as nothing here builds it.
        string program = Path.Combine(Assets.FindContentFolder()!, "../src/App/bin/Release/net10.0/Sarvik.dll");
        using var game = Process.Start(new ProcessStartInfo("dotnet", [program, "--probe", "--data", folder, "--player", "AfterTutorial"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        })!;
        List<(string Name, int Ms)> steps = [];
        while (steps is not [.., ("HubMode", _)])
        {
            string line = game.StandardOutput.ReadLine() ?? throw new InvalidOperationException("The game ended before the hub");
            // Only lines such as "at 6900 HubMode" are steps; others are passed over. The loop
            // ends with the step named HubMode.
            if (line.Split(' ') is ["at", var ms, var name])
                steps.Add((name, int.Parse(ms, CultureInfo.InvariantCulture)));
        }
        game.StandardInput.Close();
        // Read to the end before waiting, because a process that still writes would block on a
        // full pipe and never exit.
        game.StandardOutput.ReadToEnd();
        game.WaitForExit();
        return steps;
    }

    private static void ServeZeros(TcpListener listener)
    {
        using var client = listener.AcceptTcpClient();
        var stream = client.GetStream();
        byte[] block = new byte[1 << 16];
        // Waits until a request begins to arrive; what it asks for doesn't matter. The same block
        // then serves as the body.
        stream.ReadAtLeast(block, 1);
        stream.Write(Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nContent-Length: {DownloadBytes}\r\n\r\n"));
        // 500 MB are 8000 blocks of 65536 bytes exactly, so the body is as long as the header
        // says.
        for (long sent = 0; sent < DownloadBytes; sent += block.Length)
            stream.Write(block);
    }
}
