using System.Numerics;

namespace Engine;

/// <summary>Computes the skinning weights of a solid's vertices for the joints it is bound to.</summary>
internal sealed class SkinBinding(Skeleton skeleton, string[] names)
{
    // A vertex on the centre line is shared equally by both sides; at this distance it belongs to one side only.
    private const float MIDDLE = 0.1f;

    private readonly (int Left, int Right)[] sides = [.. names.Select(skeleton.FindSides)];

    /// <summary>Returns a vertex's joints and weights, and its position after applying the figure's proportions.</summary>
    public (Byte4 Joints, Byte4 Weights, Vector3 Position) Bind(Vector3 point, float place)
    {
        if (sides is [var (only, other)] && only == other && skeleton.Joints[only] is { IsSocket: true } socket)
            return (new((byte)only), new(255), socket.FittedPosition + Vector3.Transform(point, socket.Rotation));
        int first = Math.Clamp((int)place, 0, sides.Length - 1), second = Math.Min(first + 1, sides.Length - 1);
        float onSecond = second == first ? 0 : Math.Clamp(place - first, 0, 1);
        float left = Math.Clamp(point.X / (2 * MIDDLE) + 0.5f, 0, 1);
        Span<(int Joint, float Share)> shares = stackalloc (int, float)[4];
        Share(sides[first], 1 - onSecond, left, shares);
        Share(sides[second], onSecond, left, shares[2..]);
        var moved = Vector3.Zero;
        foreach (var (joint, share) in shares)
            moved += Skeleton.Moved(skeleton.Joints[joint], point) * share;
        return (
            new((byte)shares[0].Joint, (byte)shares[1].Joint, (byte)shares[2].Joint, (byte)shares[3].Joint),
            ToBytes(shares), moved);
    }

    private static void Share((int Left, int Right) joints, float share, float left, Span<(int Joint, float Share)> into)
    {
        bool isOne = joints.Left == joints.Right;
        into[0] = (joints.Left, isOne ? share : share * left);
        into[1] = (joints.Right, isOne ? 0 : share * (1 - left));
    }

    /// <summary>The weights must sum to 255, or the rounding loss would pull the vertex towards the origin.</summary>
    private static Byte4 ToBytes(ReadOnlySpan<(int Joint, float Share)> shares)
    {
        Span<int> bytes = stackalloc int[4];
        int max = 0, rest = 255;
        for (int i = 0; i < 4; i++)
        {
            rest -= bytes[i] = (int)(shares[i].Share * 255 + 0.5f);
            if (bytes[i] > bytes[max])
                max = i;
        }
        bytes[max] += rest;
        return new((byte)bytes[0], (byte)bytes[1], (byte)bytes[2], (byte)bytes[3]);
    }
}
