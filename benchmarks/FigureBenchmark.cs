using System.Diagnostics;
using Brask.Sarvik;
using Engine;

namespace Brask.Benchmarks;

public static class FigureBenchmark
{
    /// <summary>From the recipes' text to meshes with joints, both forms of each hero. Every one has to stay far below a frame.</summary>
    [Measure]
    public static string BuildingTheWholeCast()
    {
        var times = new List<double>();
        // The first rounds are the compiler's.
        for (int round = 0; round < 10; round++)
        {
            using var host = EngineHost.Headless();
            Assets.Install(Path.Combine(Repository.Root, "content"));
            times.Clear();
            foreach (string id in Assets.List("figures/heroes").Concat(Assets.List("figures/foes")).Concat(Assets.List("figures/bosses")))
            {
                long start = Stopwatch.GetTimestamp();
                GC.KeepAlive(Assets.Load<Figure>(id)!.Awakened);
                times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            }
        }
        return $"{times.Count} figures, {times.Average():F2} ms each, the slowest {times.Max():F2} ms";
    }

    /// <summary>What the processor does for a frame of a battle: moves 25 heroes, sorts them and the yard's things, and hands out their joints.</summary>
    [Measure]
    public static string BattleFrameWithoutWindow()
    {
        using var host = EngineHost.Headless();
        GameContent.AddClasses();
        CrowdBenchmark.Fill();
        Assets.OpenBundle(Path.Combine(Repository.Root, "content/bundles/sc_lvl_gate_yard_bundle"));
        Scenes.Load("sc_lvl_gate_yard_bundle/sc_lvl_gate_yard", additive: true);
        return Benchmark.Steps(1000, () => host.Frame(), warmUp: 3000);
    }
}
