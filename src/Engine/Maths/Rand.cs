using System.Numerics;

namespace Engine;

/// <summary>Random numbers for visuals and audio only. Battles and rewards use their own generators.</summary>
public static class Rand
{
    private static Random random = new();

    /// <summary>A value in [0, 1).</summary>
    public static float Value => random.NextSingle();

    /// <summary>Makes what follows repeatable.</summary>
    public static void Seed(int seed) => random = new Random(seed);

    public static float Range(float min, float max) => min + (max - min) * Value;

    /// <summary>An integer from the first argument up to, but excluding, the second.</summary>
    public static int Range(int min, int end) => random.Next(min, end);

    /// <summary>A random unit vector.</summary>
    public static Vector3 Direction()
    {
        float height = Range(-1f, 1f), angle = Range(0, MathF.Tau), radius = MathF.Sqrt(1 - height * height);
        return new Vector3(radius * MathF.Cos(angle), height, radius * MathF.Sin(angle));
    }

    internal static void Reset() => random = new Random();
}
