using Brask.Sarvik.UI;
using Engine;

namespace Brask.Benchmarks;

public static class ListBenchmark
{
    /// <summary>The grid of 500 heroes, whose cells are used again and again.</summary>
    [Measure]
    public static string FlungGridOf500Heroes() => FlingSample("Grid");

    /// <summary>Messages of all lengths, some 100,000 units a second.</summary>
    [Measure]
    public static string FlungChatOf5000Messages() => FlingSample("Chat");

    private static string FlingSample(string screen)
    {
        using var host = EngineHost.Headless();
        SampleBoot.Start();
        SampleContent.Screens[screen].Open();
        for (int i = 0; i < 200; i++)
            host.Frame();
        var area = WindowsManager.Instance!.GetInChildren<ScrollArea>()!;
        // Once for the texts, which are drawn when they first come into view, and for the compiler.
        CanvasBenchmark.Fling(host, area);
        return CanvasBenchmark.Fling(host, area);
    }
}
