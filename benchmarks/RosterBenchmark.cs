using System.Diagnostics;
using Brask.Sarvik;
using Brask.Sarvik.DevTools;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Benchmarks;

/// <summary>The roster of a player with 500 heroes that wear talismans, without a window.</summary>
public static class RosterBenchmark
{
    private const int REPEATS = 40;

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
        using var host = OpenRoster(out var opened);
        var roster = opened;
        int key = 0;
        return Times(() =>
        {
            roster.OnSortButtonClicked();
            var popup = WindowsManager.GetLayerComponent<UISortController>(UILayer.POPUP)!;
            Settle(host, 60);
            popup.SetOption(++key % 6);
            long start = Stopwatch.GetTimestamp();
            popup.OnComfirmed();
            host.Frame();
            var time = Stopwatch.GetElapsedTime(start);
            Settle(host, 60);
            return time;
        });
    }

    /// <summary>From the tap on a card to the hero's details with their page. The goal is 50 ms.</summary>
    [Measure]
    public static string DetailsFromACard()
    {
        using var host = OpenRoster(out _);
        return Times(() =>
        {
            var card = WindowsManager.Instance!.GetInChildren<CardCollectionController>()!.GetInChildren<UICharacterCardView>()!;
            long start = Stopwatch.GetTimestamp();
            card.OnClickCard();
            do
                host.Frame();
            while (!Scenes.All<CharacterInfoTabViewCell>().Exists(page => page.Object.ActiveInTree));
            var time = Stopwatch.GetElapsedTime(start);
            Settle(host, 90);
            WindowsManager.GetLayerComponent<CharacterInfoController>(UILayer.SCREEN)!.OnBackButton();
            Settle(host, 120);
            return time;
        });
    }

    internal static string Times(Func<TimeSpan> step)
    {
        for (int i = 0; i < REPEATS / 3; i++)
            step();
        var times = Enumerable.Range(0, REPEATS).Select(_ => step().TotalMilliseconds).Order().ToList();
        return $"{times.Average(),6:F1} ms   longest {times[^1],6:F1} ms";
    }

    internal static EngineHost OpenRoster(out CardCollectionController roster)
    {
        var host = OpenHub();
        roster = Open(host);
        return host;
    }

    internal static EngineHost OpenHub()
    {
        var host = EngineHost.Headless();
        var boot = App.Run(ScreenBoot.Run(ScreenBoot.CreateBootObject(), "Veteran", "en"));
        while (!boot.Done)
            host.Frame();
        return host;
    }

    private static CardCollectionController Open(EngineHost host)
    {
        PartyManagementMode.ShowPartyMode(new() { RequiredScreen = PartyManagementMode.ScreenName.CharacterCollection });
        Settle(host, 200);
        return WindowsManager.GetLayerComponent<CardCollectionController>(UILayer.POPUP)!;
    }

    internal static void Settle(EngineHost host, int frames)
    {
        for (int i = 0; i < frames; i++)
            host.Frame();
    }

    /// <summary>Runs frames until the server's answer has filled the window.</summary>
    /// <typeparam name="T">Stands on the window once it shows everything.</typeparam>
    internal static void WaitFor<T>(EngineHost host) where T : Component
    {
        for (; Scenes.All<T>().Count == 0; Thread.Sleep(1))
            host.Frame();
        Settle(host, 200);
    }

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
