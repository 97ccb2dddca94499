using System.Numerics;

namespace Engine;

/// <summary>The last stretch of a way through the world, which vanishes behind whoever goes it.</summary>
internal sealed class Ribbon(float keep)
{
    // Closer points are one.
    private const float MIN_STEP = 0.01f;

    private static ushort[] strip = [];

    private Point[] points = new Point[16];
    private int count;
    private bool isBroken = true;

    /// <param name="Begins">No ribbon leads from the point before to this one.</param>
    public record struct Point(Vector3 Position, float Age, bool Begins);

    /// <summary>How long each point stays, in seconds.</summary>
    public float Lifetime { get; set; } = keep;

    public bool IsEmpty => count == 0;

    /// <summary>The oldest first.</summary>
    public ReadOnlySpan<Point> Points => points.AsSpan(0, count);

    /// <summary>Triangles between that many pairs of corners.</summary>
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

    /// <param name="here">Where the way goes on now; null interrupts it.</param>
    public void Advance(float seconds, Vector3? here)
    {
        int gone = 0;
        for (int i = 0; i < count; i++)
        {
            points[i].Age += seconds;
            // The one before the oldest in sight is where the ribbon comes to its point.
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

    /// <summary>The box around that one and the whole ribbon.</summary>
    public Bounds Widen(Bounds box)
    {
        foreach (ref readonly var point in Points)
            box = box.Including(point.Position);
        return box;
    }

    /// <summary>The first point behind that one's unbroken stretch.</summary>
    public int EndOfSegment(int first)
    {
        int end = first + 1;
        while (end < count && !points[end].Begins)
            end++;
        return end;
    }

    private void Extend(Vector3 position)
    {
        // The head always lies where the way has come to; the point behind it is kept once it is far enough from the next.
        if (!isBroken && count > 1 && !points[count - 1].Begins
            && Vector3.DistanceSquared(points[count - 1].Position, points[count - 2].Position) < MIN_STEP * MIN_STEP)
            count--;
        if (count == points.Length)
            Array.Resize(ref points, count * 2);
        points[count++] = new(position, 0, isBroken);
        isBroken = false;
    }
}
