using System.Diagnostics;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Benchmarks;

/// <summary>The roster of a player with 500 heroes that wear talismans, without a window.</summary>
public static class RosterBenchmark
{
    /// <summary>The goal is a 99th percentile of 8 ms.</summary>
    [Measure]
    public static string FlungRoster()
    {
        using var host = OpenRoster(out var roster);
        var area = roster.GetInChildren<ScrollArea>()!;
        // Once for the names, which are drawn when they first come into view, and for the compiler.
        CanvasBenchmark.Fling(host, area);
        return CanvasBenchmark.Fling(host, area);
    }

    /// <summary>From the tap that confirms another sort key to the frame with the new list. The goal is 16 ms.</summary>
    [Measure]
    public static string AnotherSortKey()
    {
        using var host = OpenRoster(out var roster);
        int key = 0;
        return HubRun.Times(() =>
        {
            roster.OnSortButtonClicked();
            var popup = WindowsManager.GetLayerComponent<UISortController>(UILayer.POPUP)!;
            HubRun.Settle(host, 60);
            popup.SetOption(++key % 6);
            long start = Stopwatch.GetTimestamp();
            popup.OnComfirmed();
            host.Frame();
            var time = Stopwatch.GetElapsedTime(start);
            HubRun.Settle(host, 60);
            return time;
        });
    }

    /// <summary>Opens the list of all heroes over the hub.</summary>
    internal static EngineHost OpenRoster(out CardCollectionController roster)
    {
        var host = HubRun.Open();
        PartyManagementMode.ShowPartyMode(new() { RequiredScreen = PartyManagementMode.ScreenName.CharacterCollection });
        HubRun.Settle(host, 200);
        roster = WindowsManager.GetLayerComponent<CardCollectionController>(UILayer.POPUP)!;
        return host;
    }
}
