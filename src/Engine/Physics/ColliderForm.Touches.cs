/*
 * Decides whether two forms, each a box or a line with a radius, overlap. Touch first rejects
 * pairs whose enclosing spheres are apart, then picks a test by kind. LineTouches searches along a
 * line using DistanceSquared, while BoxesTouch compares projections using Axis and Extent. Forms
 * that just touch count as overlapping.
 */
using System.Numerics;

namespace Engine;

// Whether two of them overlap.
internal readonly partial struct ColliderForm
{
    /// <summary>
    /// Each step keeps two thirds of the range, so 24 steps narrow its length from 2 to about
    /// 0.0001.
    /// </summary>
    private const int SEARCH_STEPS = 24;

    public static bool Touch(in ColliderForm a, in ColliderForm b)
    {
        float reach = a.reach + b.reach;
        if (Vector3.DistanceSquared(a.center, b.center) > reach * reach)
            return false;
        // A line has to come first, because LineTouches searches along its first argument; the
        // second may be of either kind.
        return !a.isBox ? LineTouches(a, b) : !b.isBox ? LineTouches(b, a) : BoxesTouch(a, b);
    }

    /// <summary>Looks for the point of the line that is nearest to the other: the distance falls towards it from both ends.</summary>
    private static bool LineTouches(in ColliderForm line, in ColliderForm other)
    {
        float enough = (line.radius + other.radius) * (line.radius + other.radius);
        if (line.arm == Vector3.Zero)
            return other.DistanceSquared(line.center) <= enough;
        float from = -1, to = 1;
        for (int i = 0; i < SEARCH_STEPS; i++)
        {
            float third = (to - from) / 3;
            float lower = other.DistanceSquared(line.center + line.arm * (from + third));
            float upper = other.DistanceSquared(line.center + line.arm * (to - third));
            if (MathF.Min(lower, upper) <= enough)
                return true;
            // The nearest point can't lie beyond the farther probe, so the third outside it is
            // dropped.
            if (lower < upper)
                to -= third;
            else
                from += third;
        }
        return false;
    }

    /// <summary>Two boxes are apart if they are so along a side of one of them, or across two edges.</summary>
    private static bool BoxesTouch(in ColliderForm a, in ColliderForm b)
    {
        var way = b.center - a.center;
        for (int i = 0; i < 3; i++)
        {
            if (AreApart(a, b, way, a.Axis(i)) || AreApart(a, b, way, b.Axis(i)))
                return false;
            for (int j = 0; j < 3; j++)
                if (AreApart(a, b, way, Vector3.Cross(a.Axis(i), b.Axis(j))))
                    return false;
        }
        return true;
    }

    /// <summary>
    /// Both sides scale with the length of the axis, so it needn't be normalized. Parallel edges
    /// give a zero axis, where 0 &gt; 0 is false and nothing is separated.
    /// </summary>
    private static bool AreApart(in ColliderForm a, in ColliderForm b, Vector3 way, Vector3 along) =>
        MathF.Abs(Vector3.Dot(way, along)) > a.Extent(along) + b.Extent(along);

    private static float DistanceSquared(Vector3 point, Vector3 from, Vector3 to)
    {
        var way = to - from;
        float length = way.LengthSquared();
        // A line without length would divide 0 by 0, so its start is used.
        float part = length == 0 ? 0 : Math.Clamp(Vector3.Dot(point - from, way) / length, 0, 1);
        return Vector3.DistanceSquared(point, from + way * part);
    }

    /// <summary>From a point to the box or line.</summary>
    private float DistanceSquared(Vector3 point)
    {
        if (!isBox)
            return DistanceSquared(point, center - arm, center + arm);
        var away = point - center;
        // In the box's own axes, a component is negative where the point lies between the two
        // faces.
        var aside = Vector3.Abs(new(Vector3.Dot(away, x), Vector3.Dot(away, y), Vector3.Dot(away, z))) - half;
        return Vector3.Max(aside, Vector3.Zero).LengthSquared();
    }

    private Vector3 Axis(int number) => number == 0 ? x : number == 1 ? y : z;

    private float Extent(Vector3 along) =>
        MathF.Abs(Vector3.Dot(x, along)) * half.X + MathF.Abs(Vector3.Dot(y, along)) * half.Y + MathF.Abs(Vector3.Dot(z, along)) * half.Z;
}
