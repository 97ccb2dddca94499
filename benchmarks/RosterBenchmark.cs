using System.Diagnostics;
using Brask.Sarvik;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Benchmarks;

/// <summary>The roster of a player with 500 heroes that wear talismans, without a window.</summary>
public static class RosterBenchmark
{
    private const int SORTS = 60;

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
        var times = new List<double>(SORTS);
        for (int i = 0; i < SORTS; i++)
        {
            roster.OnSortButtonClicked();
            var popup = WindowsManager.GetLayerComponent<UISortController>(UILayer.POPUP)!;
            Settle(host, 60);
            popup.SetOption((i + 1) % 6);
            long start = Stopwatch.GetTimestamp();
            popup.OnComfirmed();
            host.Frame();
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            Settle(host, 60);
        }

        var measured = times.Skip(SORTS / 3).Order().ToList();
        return $"{measured.Average(),6:F1} ms   longest {measured[^1],6:F1} ms";
    }

    internal static EngineHost OpenRoster(out CardCollectionController roster)
    {
        var host = EngineHost.Headless();
        var boot = App.Run(ScreenBoot.Run(ScreenBoot.CreateBootObject(), "Veteran", "en"));
        while (!boot.Done)
            host.Frame();
        PartyManagementMode.ShowPartyMode(new() { RequiredScreen = PartyManagementMode.ScreenName.CharacterCollection });
        Settle(host, 200);
        roster = WindowsManager.GetLayerComponent<CardCollectionController>(UILayer.POPUP)!;
        return host;
    }

    internal static void Settle(EngineHost host, int frames)
    {
        for (int i = 0; i < frames; i++)
            host.Frame();
    }
}
