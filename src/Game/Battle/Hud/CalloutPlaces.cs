using System.Numerics;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Finds places for the floating texts at which they and the health bars cover each other as little as possible. All is in UI units.</summary>
internal sealed class CalloutPlaces
{
    private const int NumberTries = 40, WordTries = 4;

    /// <summary>How long a text can be read, and how far a number rises in that time.</summary>
    private const float Seconds = 0.75f, NumberRise = 38;

    /// <summary>Two numbers side by side must not read as one, the older one of two moves ahead, and health bars move with their fighters.</summary>
    private static readonly Vector2 gap = new(14, 8);

    private readonly Shown[] recent = new Shown[48];
    private int count;

    /// <summary>What the floating health bars cover now. The caller keeps it up to date.</summary>
    public List<(Vector2 Middle, Vector2 Size)> HealthBars { get; } = [];

    /// <summary>A random place beside or above the middle, the nearer the better.</summary>
    /// <param name="highest">Above it lie the plates of the HUD. What has no room below it stands lower than the middle.</param>
    public Vector2 ForNumber(Vector2 middle, float spread, float highest, Vector2 size)
    {
        var (best, leastCost) = (middle, float.MaxValue);
        for (int i = 1; i <= NumberTries; i++)
        {
            float reach = spread * i / NumberTries;
            var place = middle + new Vector2(Rand.Range(-reach, reach), Rand.Range(0, reach));
            if (place.Y > highest)
                place.Y = 2 * highest - place.Y;
            float cost = GetCoveredArea(place, size, NumberRise) + Vector2.Distance(place, middle);
            if (cost < leastCost)
                (best, leastCost) = (place, cost);
        }

        return Keep(best, size, NumberRise);
    }

    /// <summary>There, or some lines lower. At the lower edge of the view the lines go upwards.</summary>
    public Vector2 ForWord(Vector2 first, float lowest, Vector2 size)
    {
        var (best, leastCovered) = (first, float.MaxValue);
        for (int i = 0; i < WordTries && leastCovered > 0; i++)
        {
            float y = first.Y - i * size.Y;
            var place = first with { Y = y < lowest ? 2 * lowest - y : y };
            float covered = GetCoveredArea(place, size, rise: 0);
            if (covered < leastCovered)
                (best, leastCovered) = (place, covered);
        }

        return Keep(best, size, rise: 0);
    }

    private float GetCoveredArea(Vector2 place, Vector2 size, float rise)
    {
        float covered = 0;
        foreach (var other in recent)
        {
            float age = (float)(Clock.Now - other.Time) / Seconds;
            if (age < 1)
                covered += GetCommonArea(place - other.Place - new Vector2(0, other.Rise * age), (size + other.Size) / 2 + gap);
        }

        // A number passes all the bars on its way.
        var way = new Vector2(0, rise / 2);
        foreach (var (middle, barSize) in HealthBars)
            covered += GetCommonArea(place + way - middle, (size + barSize) / 2 + way + gap);
        return covered;
    }

    /// <param name="apart">From the middle of one rectangle to that of the other.</param>
    /// <param name="reach">Half of both sizes: so far apart they only touch.</param>
    private static float GetCommonArea(Vector2 apart, Vector2 reach)
    {
        var common = Vector2.Max(Vector2.Zero, reach - Vector2.Abs(apart));
        return common.X * common.Y;
    }

    private Vector2 Keep(Vector2 place, Vector2 size, float rise)
    {
        recent[count++ % recent.Length] = new(place, size, rise, Clock.Now);
        return place;
    }

    private readonly record struct Shown(Vector2 Place, Vector2 Size, float Rise, double Time);
}
