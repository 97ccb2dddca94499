using System.Diagnostics;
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
}
