/*
 * Opens and closes windows on a headless host, to time the opening and to count what stays behind.
 * The first benchmark times Open, once cold and then 50 times warm. The second runs Rounds between
 * two calls of Count and prints the differences. Both rely on Close, which returns only when the
 * window is gone, so one round doesn't run into the next.
 */
using System.Diagnostics;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Benchmarks;

/// <summary>How soon a window is there, and what it leaves behind.</summary>
public static class WindowBenchmark
{
    /// <summary>From Open until it moves in: its first frame passes out of sight.</summary>
    [Measure]
    public static string OpeningTheFilterOfTheHeroes()
    {
        using var host = EngineHost.Headless();
        ScreenBoot.StartOffline();
        // The game has both long before its first window.
        _ = (WindowsManager.Instance, ServiceLocator.Get<IGamedataProvider>()?.Gamedata);
        host.Frame();
        // This must be the first opening in this host, or it would no longer be the cold one.
        double cold = Open(host);
        // Sorted in ascending order, so of the 50 times index 25 is the upper median and the last
        // is the longest.
        var warm = Enumerable.Range(0, 50).Select(_ => Open(host)).Order().ToList();
        return $"cold {cold,6:F1} ms   warm {warm[25],5:F2} ms   longest {warm[^1],5:F2} ms";
    }

    /// <summary>Objects, listeners and memory that 50 more rounds of every window add.</summary>
    [Measure]
    public static string FiftyRoundsOfOpeningAndClosing()
    {
        using var host = EngineHost.Headless();
        ScreenBoot.StartOffline();
        // These rounds come before the first count, so that what is created once, on first use,
        // doesn't look like growth.
        Rounds(host, 5);
        var before = Count();
        Rounds(host, 50);
        var after = Count();
        return $"{after.Components - before.Components} components   {after.Listeners - before.Listeners} listeners   "
            + $"{(after.Bytes - before.Bytes) / 1024.0:F0} kB";
    }

    private static double Open(EngineHost host)
    {
        long start = Stopwatch.GetTimestamp();
        HeroListFilter.Open(HeroListFilter.Create(), static _ => { });
        var window = WindowsManager.Instance!.GetTopWindowConfig()!.winController!;
        host.Frame();
        host.Frame();
        // The time is taken before Close, so it covers the opening and two frames but not the
        // closing.
        double passed = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        Close(host, window);
        return passed;
    }

    private static void Rounds(EngineHost host, int rounds)
    {
        string[] windows = [Const.CHARACTER_SORT_OPTIONS, Const.MESSAGE_INPUT_POPUP_PREFAB, Alert.GENERIC_ALERT_PREFAB];
        for (int i = 0; i < rounds; i++)
        {
            foreach (string path in windows)
                Close(host, WindowsManager.Open<WindowController>(path, UILayer.POPUP)!);
            foreach (var type in Enum.GetValues<LoadingViewType>())
            {
                WindowsManager.ShowLoading(type, blockInput: true);
                host.Frame();
                WindowsManager.HideLoading(type);
            }
            GlobalCalloutsController.ShowCallout("Again");
            host.Frame();
            GlobalCalloutsController.CurrentCallout!.ForceComplete();
            host.Frame();
        }
    }

    private static void Close(EngineHost host, WindowController window)
    {
        host.Frame();
        window.Close();
        // Closing may take several frames, so frames run until the window is no longer alive.
        while (window.Live() != null)
            host.Frame();
    }

    /// <summary>
    /// Inactive components count too, and a full collection comes first, so that garbage isn't
    /// taken for memory still in use.
    /// </summary>
    private static (int Components, int Listeners, long Bytes) Count() =>
        (Scenes.All<Component>(inactive: true).Count, GameEventsManager.Instance.ListenerCount, GC.GetTotalMemory(forceFullCollection: true));
}
