/*
 * Cuts a polygon into triangles by repeatedly clipping an ear, a convex corner whose triangle
 * holds no other remaining vertex. An outline of n points gives n - 2 triangles, and fewer than
 * three points give none. The indices refer to the outline and are appended to the caller's list,
 * which isn't cleared. The sign of the area is found once and passed to each test, so that one set
 * of comparisons serves both windings.
 */
using System.Numerics;

namespace Engine;

/// <summary>Triangulates polygons, including concave ones, by ear clipping.</summary>
internal static class Triangulator
{
    /// <summary>Adds three indices per triangle, with the outline's winding.</summary>
    public static void Triangulate(ReadOnlySpan<Vector2> outline, List<int> triangles)
    {
        var left = new List<int>(outline.Length);
        for (int i = 0; i < outline.Length; i++)
            left.Add(i);
        // With an area of zero no corner passes as an ear, so the fallback below clips the first
        // one each time.
        float turn = MathF.Sign(Area(outline));
        while (left.Count > 3)
        {
            int ear = 0;
            while (ear < left.Count && !IsEar(outline, left, ear, turn))
                ear++;
            // A self-touching or self-intersecting outline has no ear left; clip any corner, so that the loop ends.
            if (ear == left.Count)
                ear = 0;
            Add(left, ear, triangles);
            left.RemoveAt(ear);
        }
        // Corner 1 with its neighbours gives the order 0, 1, 2.
        if (left.Count == 3)
            Add(left, 1, triangles);
    }

    private static float Area(ReadOnlySpan<Vector2> outline)
    {
        float area = 0;
        for (int i = 0; i < outline.Length; i++)
            area += Cross(outline[i], outline[(i + 1) % outline.Length]);
        // This is twice the signed area, but callers need just the sign.
        return area;
    }

    private static void Add(List<int> left, int ear, List<int> triangles)
    {
        triangles.Add(left[(ear + left.Count - 1) % left.Count]);
        triangles.Add(left[ear]);
        triangles.Add(left[(ear + 1) % left.Count]);
    }

    private static bool IsEar(ReadOnlySpan<Vector2> outline, List<int> left, int ear, float turn)
    {
        int before = left[(ear + left.Count - 1) % left.Count], after = left[(ear + 1) % left.Count];
        var (a, b, c) = (outline[before], outline[left[ear]], outline[after]);
        // Reflex and straight corners are no ears.
        if (Cross(b - a, c - b) * turn <= 0)
            return false;
        foreach (int other in left)
        {
            // Compared by position, so that a duplicate of a corner doesn't block the ear. Points
            // on an edge do.
            var point = outline[other];
            if (point != a && point != b && point != c
                && Cross(b - a, point - a) * turn >= 0 && Cross(c - b, point - b) * turn >= 0 && Cross(a - c, point - c) * turn >= 0)
                return false;
        }
        return true;
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
