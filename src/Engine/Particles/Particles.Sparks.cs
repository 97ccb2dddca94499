using System.Numerics;

namespace Engine;

// The sparks of all tracks, in one list, oldest first.
public sealed partial class Particles
{
    private Spark[] sparks = [];
    private int sparkCount;
    private Vector3 seed;

    /// <summary>The live sparks. They may be modified in place.</summary>
    public Span<Spark> Sparks => sparks.AsSpan(0, sparkCount);

    private void AdvanceSparks(float seconds)
    {
        var home = LocalHome;
        int alive = 0;
        for (int i = 0; i < sparkCount; i++)
        {
            ref var spark = ref sparks[i];
            Advance(ref spark, seconds, home);
            if (spark.TimeLeft > 0)
                sparks[alive++] = spark;
        }
        sparkCount = alive;
    }

    private void Advance(ref Spark spark, float seconds, Vector3? home)
    {
        var track = (SparkTrack)runs[spark.Track].Track;
        spark.Advance(seconds, track.Gravity, track.GoesHome ? home : null);
    }

    /// <summary>The homing target in local space.</summary>
    private Vector3? LocalHome => Home is { } home ? Transform.PointToLocal(home) / FigureScale : null;

    /// <summary>Emits a track's sparks that are due between two times of the pass.</summary>
    private void EmitSparks(SparkTrack track, int run, float from, float until, float rest)
    {
        int end = track.BornBy(until);
        for (int number = track.BornBy(from); number < end && sparkCount < MaxSparks; number++)
        {
            var spark = track.Spawn(number, seed);
            spark.Track = run;
            spark.Velocity *= Speed;
            spark.Lifetime *= Lifetime;
            Advance(ref spark, until - track.BirthOf(number) + rest, LocalHome);
            if (spark.TimeLeft <= 0)
                continue;
            if (sparkCount == sparks.Length)
                Array.Resize(ref sparks, Math.Max(16, sparkCount * 2));
            sparks[sparkCount++] = spark;
        }
    }
}
