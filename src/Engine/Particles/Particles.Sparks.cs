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
        int alive = 0;
        for (int i = 0; i < sparkCount; i++)
        {
            ref var spark = ref sparks[i];
            spark.Advance(seconds, GravityOf(spark));
            if (spark.TimeLeft > 0)
                sparks[alive++] = spark;
        }
        sparkCount = alive;
    }

    private float GravityOf(in Spark spark) => ((SparkTrack)runs[spark.Track].Track).Gravity;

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
            spark.Advance(until - track.BirthOf(number) + rest, track.Gravity);
            if (spark.TimeLeft <= 0)
                continue;
            if (sparkCount == sparks.Length)
                Array.Resize(ref sparks, Math.Max(16, sparkCount * 2));
            sparks[sparkCount++] = spark;
        }
    }
}
