using Brask.Sarvik.UI;
using Engine;

namespace Brask.Benchmarks;

public static class ListBenchmark
{
    /// <summary>The grid of 500 heroes, whose cells are used again and again.</summary>
    [Measure]
    public static string FlungGridOf500Heroes()
    {
        using var host = EngineHost.Headless();
        SampleBoot.Start();
        SampleScreens.All["Grid"]();
        var area = WindowsManager.Instance!.GetBelow<ScrollView>()!.ScrollArea;
        for (int i = 0; i < 200; i++)
            host.Frame();
        // Once for the texts, which are drawn when they first come into view, and for the compiler.
        CanvasBenchmark.Fling(host, area);
        return CanvasBenchmark.Fling(host, area);
    }
}
