using System.Diagnostics;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Benchmarks;

/// <summary>Runs the game without a window, with the veteran in the hub, and times what he does there.</summary>
internal static class HubRun
{
    private const int REPEATS = 40;

    public static EngineHost Open()
    {
        var host = EngineHost.Headless();
        var boot = App.Run(ScreenBoot.Run(ScreenBoot.CreateBootObject(), "Veteran", "en"));
        while (!boot.Done)
            host.Frame();
        return host;
    }

    public static void Settle(EngineHost host, int frames)
    {
        for (int i = 0; i < frames; i++)
            host.Frame();
    }

    /// <summary>Runs frames until the server's answer has filled the window.</summary>
    /// <typeparam name="T">Stands on the window once it shows everything.</typeparam>
    public static void WaitFor<T>(EngineHost host) where T : Component
    {
        for (; Scenes.All<T>().Count == 0; Thread.Sleep(1))
            host.Frame();
        Settle(host, 200);
    }

    /// <summary>Repeats a step that returns its own time. The first runs, which are the compiler's, don't count.</summary>
    public static string Times(Func<TimeSpan> step)
    {
        for (int i = 0; i < REPEATS / 3; i++)
            step();
        var times = Enumerable.Range(0, REPEATS).Select(_ => step().TotalMilliseconds).Order().ToList();
        return $"{times.Average(),6:F1} ms   longest {times[^1],6:F1} ms";
    }

    /// <summary>Times from the tap to the first whole frame, then closes the window.</summary>
    /// <typeparam name="T">Stands on the window once it shows everything.</typeparam>
    public static TimeSpan TimeOpening<T>(EngineHost host, Action tap) where T : Component
    {
        long start = Stopwatch.GetTimestamp();
        tap();
        while (Scenes.All<T>().Count == 0)
            host.Frame();
        host.Frame();
        var time = Stopwatch.GetElapsedTime(start);
        Settle(host, 90);
        WindowsManager.Instance!.GetTopWindowConfig()!.winController!.Close();
        Settle(host, 90);
        return time;
    }
}
