/*
 * Casts a fixed bundle of rays from the origin into 100 colliders scattered around it, and reports
 * the time with the share of rays that hit. Colliders and rays are drawn from one seeded generator
 * before the timing starts, so runs stay comparable as long as the order of the draws does.
 */
using System.Numerics;
using Engine;

namespace Brask.Benchmarks;

public static class PhysicsBenchmark
{
    private const int RAYS = 100;

    /// <summary>A tap into a crowded hub: boxes, balls and capsules all round, of which the ray meets a few.</summary>
    [Measure]
    public static string RaysAgainst100Colliders()
    {
        using var host = EngineHost.Headless();
        Rand.Seed(1);
        for (int i = 0; i < 100; i++)
        {
            var collider = new SceneObject("thing").Add<Collider>();
            // The shapes take turns: 34 of the first, 33 each of the other two.
            collider.Shape = (ColliderShape)(i % 3);
            collider.Transform.WorldPosition = Rand.Direction() * Rand.Range(3, 30f);
            collider.Transform.WorldEuler = new(i * 7, i * 13, 0);
        }
        // Made into an array so that the rays are drawn once and not anew in each step.
        var ways = Enumerable.Range(0, RAYS).Select(_ => new Ray(Vector3.Zero, Rand.Direction())).ToArray();
        int hits = 0;
        string cost = Benchmark.Steps(2000, () =>
        {
            foreach (var way in ways)
                if (Physics.Ray(way) is not null)
                    hits++;
        }, warmUp: 2000);
        // The counter also runs during the warm-up, so it is divided by 2000 + 2000 steps: 100,000
        // hits would mean 25 of the rays. Change 4000 along with the steps.
        return $"{cost}   for {RAYS} rays, of which {hits / 4000} hit";
    }
}
