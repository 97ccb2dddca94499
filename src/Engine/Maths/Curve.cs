/*
 * Evaluates a value over time by cubic interpolation between sorted keys. Straight and Rounded
 * derive each key's slopes from its neighbours, Parse picks one of them from text, and all go
 * through the constructor, which checks the order and copies the keys. At then finds the two keys
 * around a time and lets Between blend them. Nothing changes after construction, so the shared
 * Linear and Smooth instances can be reused freely.
 */
using System.Globalization;

namespace Engine;

/// <summary>An immutable keyframed curve, clamped at both ends.</summary>
public sealed class Curve
{
    private const string SMOOTH = "smooth";

    private readonly CurveKey[] keys;

    /// <param name="keys">Sorted by time.</param>
    public Curve(params ReadOnlySpan<CurveKey> keys)
    {
        if (keys.IsEmpty)
            throw new ArgumentException("A curve needs at least one key");
        // Equal times pass, because two keys at one time express a jump.
        for (int i = 1; i < keys.Length; i++)
            if (keys[i].Time < keys[i - 1].Time)
                throw new ArgumentException($"The key at {keys[i].Time} comes after the one at {keys[i - 1].Time}");
        this.keys = keys.ToArray();
    }

    /// <summary>From 0 to 1 at even speed.</summary>
    public static Curve Linear { get; } = Straight((0, 0), (1, 1));

    /// <summary>From 0 to 1, easing in and out.</summary>
    public static Curve Smooth { get; } = Rounded((0, 0), (1, 1));

    public ReadOnlySpan<CurveKey> Keys => keys;

    /// <summary>The time of the last key.</summary>
    public float Length => keys[^1].Time;

    /// <summary>
    /// Straight and Rounded curves have their extremes at keys, so for them nothing in between
    /// needs checking.
    /// </summary>
    internal float MaxAbsValue
    {
        get
        {
            float farthest = 0;
            foreach (var key in keys)
                farthest = MathF.Max(farthest, MathF.Abs(key.Value));
            return farthest;
        }
    }

    /// <summary>Creates a piecewise linear curve.</summary>
    public static Curve Straight(params ReadOnlySpan<(float Time, float Value)> points)
    {
        var keys = new CurveKey[points.Length];
        // Each key arrives with the slope of the segment before it and leaves with that of the one
        // after, which makes the cubic in Between a straight line.
        for (int i = 0; i < keys.Length; i++)
            keys[i] = new CurveKey(points[i].Time, points[i].Value, SlopeAfter(points, i - 1), SlopeAfter(points, i));
        return new Curve(keys);
    }

    /// <summary>Creates a monotone cubic curve, which never overshoots and is flat at the ends and extremes.</summary>
    public static Curve Rounded(params ReadOnlySpan<(float Time, float Value)> points)
    {
        var keys = new CurveKey[points.Length];
        for (int i = 0; i < keys.Length; i++)
        {
            float before = SlopeAfter(points, i - 1), after = SlopeAfter(points, i);
            // The harmonic mean stays close to the gentler slope: 1 and 3 give 1.5. Slopes of
            // opposite sign, or a flat one, give 0, which also keeps the division away from a zero
            // sum.
            float slope = before * after > 0 ? 2 * before * after / (before + after) : 0;
            keys[i] = new CurveKey(points[i].Time, points[i].Value, slope, slope);
        }
        return new Curve(keys);
    }

    /// <summary>Parses "0:0 0.3:1" as a linear curve, or as a cubic one after the word "smooth".</summary>
    public static Curve Parse(string text)
    {
        var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        bool smooth = parts is [SMOOTH, ..];
        // A malformed point throws its own FormatException here, outside the try, so its message
        // isn't wrapped twice.
        var points = parts.Skip(smooth ? 1 : 0).Select(part => ParsePoint(part, text)).ToArray();
        try
        {
            // Text without points, or with times out of order, fails in the constructor and is
            // reported as a format error.
            return smooth ? Rounded(points) : Straight(points);
        }
        catch (ArgumentException e)
        {
            throw new FormatException($"'{text}' is not a valid curve: {e.Message}");
        }
    }

    public float At(float time)
    {
        if (time <= keys[0].Time)
            return keys[0].Value;
        if (time >= keys[^1].Time)
            return keys[^1].Value;
        int next = 1;
        // Passing equal times makes the later key win at a jump: with keys at 0, 1, 1 and 2, time
        // 1 starts from the third. The last key ends the loop, as time is below it, and the span
        // stays above zero.
        while (keys[next].Time <= time)
            next++;
        return Between(keys[next - 1], keys[next], time);
    }

    private static float Between(in CurveKey a, in CurveKey b, float time)
    {
        float span = b.Time - a.Time;
        float t = (time - a.Time) / span;
        float rest = 1 - t;
        // Cubic Hermite form; slopes are per unit of time, hence the factor span. From 0 to 1 over
        // one second with both slopes 1, t = 0.25 gives 0.140625 + 0.109375 = 0.25.
        return rest * rest * ((1 + 2 * t) * a.Value + t * span * a.SlopeOut)
            + t * t * ((3 - 2 * t) * b.Value - rest * span * b.SlopeIn);
    }

    // Two keys at one time are a jump: it has no slope.
    private static float SlopeAfter(ReadOnlySpan<(float Time, float Value)> points, int index)
    {
        if (index < 0 || index + 1 >= points.Length)
            return 0;
        float span = points[index + 1].Time - points[index].Time;
        return span > 0 ? (points[index + 1].Value - points[index].Value) / span : 0;
    }

    private static (float Time, float Value) ParsePoint(string part, string text)
    {
        int colon = part.IndexOf(':');
        if (colon > 0
            && float.TryParse(part.AsSpan(0, colon), NumberStyles.Float, CultureInfo.InvariantCulture, out float time)
            && float.TryParse(part.AsSpan(colon + 1), NumberStyles.Float, CultureInfo.InvariantCulture, out float value))
            return (time, value);
        throw new FormatException($"'{text}' is not a valid curve: '{part}' isn't time:value");
    }
}
