using System.Diagnostics;
using Brask.Events;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Benchmarks;

/// <summary>The castle's screens, without a window.</summary>
public static class CastleBenchmark
{
    /// <summary>From the tap to the first frame with all rooms. The goal is 50 ms.</summary>
    [Measure]
    public static string OverviewFromATap() =>
        TimeOpening<CastleOverviewWindowController>(CastleOverviewWindowController.CastleOverview, () => Scenes.All<CastleOverviewRoomWidget>().Count > 0);

    /// <summary>What a change of the castle costs while the overview is open. The goal is 2 ms.</summary>
    [Measure]
    public static string CastleUpdateWithTheOverviewOpen() => TimeCastleUpdate(CastleOverviewWindowController.CastleOverview);

    /// <param name="isWhole">Whether the window shows all that belongs to it.</param>
    internal static string TimeOpening<T>(Action open, Func<bool> isWhole) where T : WindowController
    {
        using var host = HubRun.Open();
        return HubRun.Times(() =>
        {
            long start = Stopwatch.GetTimestamp();
            open();
            do
                host.Frame();
            while (!isWhole());
            var time = Stopwatch.GetElapsedTime(start);
            HubRun.Settle(host, 90);
            Scenes.All<T>()[^1].OnBackButton();
            HubRun.Settle(host, 90);
            return time;
        });
    }

    internal static string TimeCastleUpdate(Action open)
    {
        using var host = HubRun.Open();
        open();
        HubRun.Settle(host, 200);
        return HubRun.Times(() =>
        {
            long start = Stopwatch.GetTimestamp();
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_CASTLE_UPDATED);
            return Stopwatch.GetElapsedTime(start);
        });
    }
}
