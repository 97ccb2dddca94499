using System.Numerics;

namespace Engine;

/// <summary>The turn or shift of a joint over time. Each component is rounded through the keys without overshooting them.</summary>
internal sealed class JointCurve
{
    private readonly float[] times;
    private readonly Segment[] segments;
    private readonly Vector4 end;

    /// <param name="keys">In the order of their times: rotations, or offsets in x, y and z.</param>
    /// <param name="loops">The last key is the first one again: between them it goes on without a halt.</param>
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

    /// <summary>A rotation and its negative are the same, but the way from one to the other isn't: each follows its neighbour's side.</summary>
    public static JointCurve FromRotations(JointKey[] keys, bool loops)
    {
        for (int i = 1; i < keys.Length; i++)
            if (Vector4.Dot(keys[i - 1].Value, keys[i].Value) < 0)
                keys[i] = keys[i] with { Value = -keys[i].Value };
        return new(keys, loops);
    }

    /// <summary>Holds at both ends.</summary>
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

    // Flat at every turn, so that no component goes past its keys.
    private static float MonotoneSlope(float before, float after) => before * after > 0 ? 2 * before * after / (before + after) : 0;

    /// <summary>The way from one key to the next, as a cubic over its part from 0 to 1.</summary>
    private readonly struct Segment(Vector4 from, Vector4 to, Vector4 leaving, Vector4 arriving, float span)
    {
        private readonly Vector4 first = leaving * span;
        private readonly Vector4 second = 3 * (to - from) - (2 * leaving + arriving) * span;
        private readonly Vector4 third = 2 * (from - to) + (leaving + arriving) * span;

        public Vector4 At(float part) => ((third * part + second) * part + first) * part + from;
    }
}
