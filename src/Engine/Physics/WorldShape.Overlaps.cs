/*
 * Tests two world shapes for overlap, for sphere queries and trigger contacts. Overlap compares
 * bounding spheres first, as that is cheap, and only then runs the exact test for the pair. Any
 * pair with a capsule or sphere goes to CapsuleOverlaps, which minimizes a point distance along
 * the axis; two boxes go to BoxesOverlap. The tests only read the shapes, and contact without
 * depth counts as overlap.
 */
using System.Numerics;

namespace Engine;

// Overlap tests.
internal readonly partial struct WorldShape
{
    private const int SEARCH_STEPS = 24;

    public static bool Overlap(in WorldShape a, in WorldShape b)
    {
        float boundingRadius = a.boundingRadius + b.boundingRadius;
        if (Vector3.DistanceSquared(a.center, b.center) > boundingRadius * boundingRadius)
            return false;
        return !a.isBox ? CapsuleOverlaps(a, b) : !b.isBox ? CapsuleOverlaps(b, a) : BoxesOverlap(a, b);
    }

    /// <summary>Searches the capsule's axis for the point nearest to the other shape; the distance is convex along it.</summary>
    private static bool CapsuleOverlaps(in WorldShape line, in WorldShape other)
    {
        // DistanceSquared measures to a capsule's axis, not its surface, so the radii are added
        // here. Squaring the sum avoids square roots.
        float enough = (line.radius + other.radius) * (line.radius + other.radius);
        // A sphere is a capsule whose axis has no length, so a single distance settles it.
        if (line.halfAxis == Vector3.Zero)
            return other.DistanceSquared(line.center) <= enough;
        // Positions along the axis, in half lengths from the centre: -1 and 1 are its ends.
        float from = -1, to = 1;
        for (int i = 0; i < SEARCH_STEPS; i++)
        {
            float third = (to - from) / 3;
            float lower = other.DistanceSquared(line.center + line.halfAxis * (from + third));
            float upper = other.DistanceSquared(line.center + line.halfAxis * (to - third));
            if (MathF.Min(lower, upper) <= enough)
                return true;
            if (lower < upper)
                to -= third;
            else
                from += third;
        }
        return false;
    }

    /// <summary>The separating axis test: the face normals of both boxes and the cross products of their edges.</summary>
    private static bool BoxesOverlap(in WorldShape a, in WorldShape b)
    {
        var offset = b.center - a.center;
        for (int i = 0; i < 3; i++)
        {
            if (AreSeparated(a, b, offset, a.Axis(i)) || AreSeparated(a, b, offset, b.Axis(i)))
                return false;
            // Catches boxes that pass each other edge to edge, which no face normal separates.
            for (int j = 0; j < 3; j++)
                if (AreSeparated(a, b, offset, Vector3.Cross(a.Axis(i), b.Axis(j))))
                    return false;
        }
        return true;
    }

    private static bool AreSeparated(in WorldShape a, in WorldShape b, Vector3 offset, Vector3 along) =>
        MathF.Abs(Vector3.Dot(offset, along)) > a.Extent(along) + b.Extent(along);

    private static float DistanceSquared(Vector3 point, Vector3 from, Vector3 to)
    {
        var offset = to - from;
        float length = offset.LengthSquared();
        // Limits the nearest point to the segment: from x = 0 to 4, a point at x = 6 gives 24 / 16
        // = 1.5, clamped to 1.
        float part = length == 0 ? 0 : Math.Clamp(Vector3.Dot(point - from, offset) / length, 0, 1);
        return Vector3.DistanceSquared(point, from + offset * part);
    }

    /// <summary>The squared distance from a point to the box or the capsule's axis.</summary>
    private float DistanceSquared(Vector3 point)
    {
        if (!isBox)
            return DistanceSquared(point, center - halfAxis, center + halfAxis);
        var away = point - center;
        // With half sizes of 1, a point at (3, 0, 0) in the box's axes gives (2, -1, -1), then (2,
        // 0, 0) and the result 4. A point inside gives 0.
        var aside = Vector3.Abs(new(Vector3.Dot(away, x), Vector3.Dot(away, y), Vector3.Dot(away, z))) - half;
        return Vector3.Max(aside, Vector3.Zero).LengthSquared();
    }

    private Vector3 Axis(int number) => number == 0 ? x : number == 1 ? y : z;

    /// <summary>
    /// Half the length of the box's projection onto the axis, times the axis's length.
    /// </summary>
    private float Extent(Vector3 along) =>
        MathF.Abs(Vector3.Dot(x, along)) * half.X + MathF.Abs(Vector3.Dot(y, along)) * half.Y + MathF.Abs(Vector3.Dot(z, along)) * half.Z;
}
