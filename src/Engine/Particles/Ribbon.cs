using System.Numerics;

namespace Engine;

/// <summary>The recent path of a moving object. Points expire with age.</summary>
internal sealed class Ribbon(float keep)
{
    // Closer points are merged.
    private const float MIN_STEP = 0.01f;

    private static ushort[] strip = [];

    private Point[] points = new Point[16];
    private int count;
    private bool isBroken = true;

    /// <param name="Begins">It starts a new segment, unconnected to the previous point.</param>
    public record struct Point(Vector3 Position, float Age, bool Begins);

    /// <summary>The lifetime of each point in seconds.</summary>
    public float Lifetime { get; set; } = keep;

    public bool IsEmpty => count == 0;

    /// <summary>The oldest first.</summary>
    public ReadOnlySpan<Point> Points => points.AsSpan(0, count);

    /// <summary>The indices of a strip with that many vertex pairs.</summary>
    public static ReadOnlySpan<ushort> Strip(int pairs)
    {
        int length = (pairs - 1) * 6;
        if (strip.Length < length)
        {
            strip = new ushort[Math.Max(length, strip.Length * 2)];
            for (int i = 0; i < strip.Length; i++)
                strip[i] = (ushort)(i / 6 * 2 + (i % 6) switch { 0 => 0, 1 or 3 => 2, 4 => 3, _ => 1 });
        }
        return strip.AsSpan(0, length);
    }

    /// <param name="here">The current position; null breaks the ribbon.</param>
    public void Advance(float seconds, Vector3? here)
    {
        int gone = 0;
        for (int i = 0; i < count; i++)
        {
            points[i].Age += seconds;
            // Keep one expired point, where the ribbon tapers to its tip.
            if (points[i].Age >= Lifetime && (i + 1 == count || points[i + 1].Begins || points[i + 1].Age + seconds >= Lifetime))
                gone = i + 1;
        }
        if (gone > 0)
        {
            points.AsSpan(gone, count - gone).CopyTo(points);
            count -= gone;
        }
        if (here is { } position)
            Extend(position);
        else
            isBroken = true;
    }

    public void Clear()
    {
        count = 0;
        isBroken = true;
    }

    /// <summary>1 at the head of the ribbon, 0 at its end.</summary>
    public float Freshness(in Point point) => Math.Clamp(1 - point.Age / Lifetime, 0, 1);

    /// <summary>Expands the box to contain the ribbon.</summary>
    public Bounds Widen(Bounds box)
    {
        foreach (ref readonly var point in Points)
            box = box.Including(point.Position);
        return box;
    }

    /// <summary>The index after the last point of the segment.</summary>
    public int EndOfSegment(int first)
    {
        int end = first + 1;
        while (end < count && !points[end].Begins)
            end++;
        return end;
    }

    private void Extend(Vector3 position)
    {
        // The head follows the current position. The point behind it is kept once it is far enough from its neighbour.
        if (!isBroken && count > 1 && !points[count - 1].Begins
            && Vector3.DistanceSquared(points[count - 1].Position, points[count - 2].Position) < MIN_STEP * MIN_STEP)
            count--;
        if (count == points.Length)
            Array.Resize(ref points, count * 2);
        points[count++] = new(position, 0, isBroken);
        isBroken = false;
    }
}
