using System.Numerics;

namespace Engine;

/// <summary>Chance for what is only seen and heard. Battles and rewards draw from their own sources.</summary>
public static class Rand
{
    private static Random random = new();

    /// <summary>From 0 up to, but never, 1.</summary>
    public static float Value => random.NextSingle();

    /// <summary>Makes what follows repeatable.</summary>
    public static void Seed(int seed) => random = new Random(seed);

    public static float Range(float least, float most) => least + (most - least) * Value;

    /// <summary>At least the first, less than the second number.</summary>
    public static int Range(int least, int end) => random.Next(least, end);

    /// <summary>A direction of length 1.</summary>
    public static Vector3 Direction()
    {
        float height = Range(-1f, 1f), angle = Range(0, MathF.Tau), radius = MathF.Sqrt(1 - height * height);
        return new Vector3(radius * MathF.Cos(angle), height, radius * MathF.Sin(angle));
    }

    internal static void Reset() => random = new Random();
}
