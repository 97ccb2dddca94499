using System.Numerics;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Finds places for the floating texts at which they cover each other as little as possible. All is in UI units.</summary>
internal sealed class CalloutPlaces
{
    private const int NumberTries = 40, WordTries = 4;

    /// <summary>How long a text can be read, and how far a number rises in that time.</summary>
    private const float Seconds = 0.75f, NumberRise = 38;

    /// <summary>Between two texts. Two numbers side by side must not read as one, and the older one of two moves ahead.</summary>
    private static readonly Vector2 gap = new(14, 8);

    private readonly Shown[] recent = new Shown[48];
    private int count;

    /// <summary>A random place beside or above the middle, the nearer the better.</summary>
    /// <param name="highest">Above it lie the plates of the HUD. What has no room below it stands lower than the middle.</param>
    public Vector2 ForNumber(Vector2 middle, float spread, float highest, Vector2 size)
    {
        var best = middle;
        float leastCovered = float.MaxValue;
        for (int i = 0; i < NumberTries && leastCovered > 0; i++)
        {
            float reach = spread * Ease.Lerp(0.25f, 1, (float)i / NumberTries);
            var place = middle + new Vector2(Rand.Range(-reach, reach), Rand.Range(0, reach));
            if (place.Y > highest)
                place.Y = 2 * highest - place.Y;
            Compare(place, size, ref best, ref leastCovered);
        }

        return Keep(best, size, NumberRise);
    }

    /// <summary>There, or some lines lower. At the lower edge of the view the lines go upwards.</summary>
    public Vector2 ForWord(Vector2 first, float lowest, Vector2 size)
    {
        var best = first;
        float leastCovered = float.MaxValue;
        for (int i = 0; i < WordTries && leastCovered > 0; i++)
        {
            float y = first.Y - i * size.Y;
            Compare(first with { Y = y < lowest ? 2 * lowest - y : y }, size, ref best, ref leastCovered);
        }

        return Keep(best, size, rise: 0);
    }

    private void Compare(Vector2 place, Vector2 size, ref Vector2 best, ref float leastCovered)
    {
        float covered = 0;
        foreach (var other in recent)
        {
            float age = (float)(Clock.Now - other.Time) / Seconds;
            if (age >= 1)
                continue;
            var apart = Vector2.Abs(place - other.Place - new Vector2(0, other.Rise * age));
            var common = Vector2.Max(Vector2.Zero, (size + other.Size) / 2 + gap - apart);
            covered += common.X * common.Y;
        }

        if (covered < leastCovered)
            (best, leastCovered) = (place, covered);
    }

    private Vector2 Keep(Vector2 place, Vector2 size, float rise)
    {
        recent[count++ % recent.Length] = new(place, size, rise, Clock.Now);
        return place;
    }

    private readonly record struct Shown(Vector2 Place, Vector2 Size, float Rise, double Time);
}
