using System.Numerics;

namespace Engine;

/// <summary>
/// A joint's rotation or offset over time. Each component is interpolated with a monotone cubic, so it never overshoots.
/// </summary>
internal sealed class JointCurve
{
    private readonly float[] times;
    private readonly Segment[] segments;
    private readonly Vector4 end;

    /// <param name="keys">Rotations or offsets, sorted by time.</param>
    /// <param name="loops">The last key equals the first, and the slope is continuous across the loop point.</param>
    public JointCurve(ReadOnlySpan<JointKey> keys, bool loops)
    {
        times = new float[keys.Length];
        segments = new Segment[keys.Length - 1];
        end = keys[^1].Value;
        // Before the first key, between all keys, and after the last.
        var slopes = new Vector4[keys.Length + 1];
        for (int i = 0; i < keys.Length; i++)
            times[i] = keys[i].Time;
        for (int i = 0; i < segments.Length; i++)
            slopes[i + 1] = (keys[i + 1].Value - keys[i].Value) / (times[i + 1] - times[i]);
        if (loops)
        {
            int side = keys[0].Value == keys[^1].Value ? 1 : -1;
            (slopes[0], slopes[^1]) = (slopes[^2] * side, slopes[1] * side);
        }
        for (int i = 0; i < segments.Length; i++)
        {
            var leaving = keys[i].Stops ? default : MonotoneSlope(slopes[i], slopes[i + 1]);
            var arriving = keys[i + 1].Stops ? slopes[i + 1] * 2 : MonotoneSlope(slopes[i + 1], slopes[i + 2]);
            segments[i] = new(keys[i].Value, keys[i + 1].Value, leaving, arriving, times[i + 1] - times[i]);
        }
    }

    /// <summary>
    /// Builds a rotation curve. Each key is flipped into its predecessor's hemisphere, so that it turns the short way.
    /// </summary>
    public static JointCurve FromRotations(JointKey[] keys, bool loops)
    {
        for (int i = 1; i < keys.Length; i++)
            if (Vector4.Dot(keys[i - 1].Value, keys[i].Value) < 0)
                keys[i] = keys[i] with { Value = -keys[i].Value };
        return new(keys, loops);
    }

    /// <summary>Evaluates the curve, clamped at both ends.</summary>
    public Vector4 At(float time)
    {
        if (time >= times[^1])
            return end;
        int piece = 0;
        while (times[piece + 1] <= time)
            piece++;
        return segments[piece].At(MathF.Max(0, time - times[piece]) / (times[piece + 1] - times[piece]));
    }

    private static Vector4 MonotoneSlope(Vector4 before, Vector4 after) =>
        new(MonotoneSlope(before.X, after.X), MonotoneSlope(before.Y, after.Y), MonotoneSlope(before.Z, after.Z), MonotoneSlope(before.W, after.W));

    // The slope is zero at extremes, so that no component overshoots its keys.
    private static float MonotoneSlope(float before, float after) => before * after > 0 ? 2 * before * after / (before + after) : 0;

    /// <summary>The cubic between two keys, over a parameter from 0 to 1.</summary>
    private readonly struct Segment(Vector4 from, Vector4 to, Vector4 leaving, Vector4 arriving, float span)
    {
        private readonly Vector4 first = leaving * span;
        private readonly Vector4 second = 3 * (to - from) - (2 * leaving + arriving) * span;
        private readonly Vector4 third = 2 * (from - to) + (leaving + arriving) * span;

        public Vector4 At(float part) => ((third * part + second) * part + first) * part + from;
    }
}
