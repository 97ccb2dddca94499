/*
 * Tests points, segments and boxes against each other in fixed-point numbers. Both segment tests
 * compute a determinant, reject nearly parallel lines and leave the crossing itself to Intersect.
 * They differ only in whether the determinant's sign matters. When no crossing is found, pos is
 * zero.
 */
namespace Brask.Simulation;

public static partial class SimMath
{
    /// <summary>
    /// Compared with the raw determinant, so it amounts to about 0.041.
    /// </summary>
    private const int ParallelLimit = 42;

    public static bool IsPointInPolygon(List<FIntVector2> verts, FIntVector2 p)
    {
        bool inside = false;
        // j trails i by one and starts at the last vertex, which closes the polygon. An empty list
        // returns false.
        for (int i = 0, j = verts.Count - 1; i < verts.Count; j = i++)
        {
            var a = verts[i];
            var b = verts[j];
            // Counting only one end as inclusive makes a shared vertex count once and skips
            // horizontal edges, so the division below never meets zero. Each crossing to the left
            // of p flips the result.
            if ((a.Y < p.Y && b.Y >= p.Y) || (b.Y < p.Y && a.Y >= p.Y))
                inside ^= a.X + (p.Y - a.Y) / (b.Y - a.Y) * (b.X - a.X) < p.X;
        }
        return inside;
    }

    /// <summary>Finds a crossing from one side only, which makes every collision line a one-way wall.</summary>
    public static bool LineIntersection(FIntVector2 startA, FIntVector2 endA, FIntVector2 startB, FIntVector2 endB,
        out FIntVector2 pos)
    {
        var a = endA - startA;
        var b = endB - startB;
        // The sign tells on which side B crosses A. A from (0, 0) to (4, 0) and B from (2, -1) to
        // (2, 1) give 8 and meet at (2, 0); with B reversed it is -8 and no crossing is reported.
        var determinant = -b.X * a.Y + a.X * b.Y;
        pos = FIntVector2.zero;
        return determinant.RawValue > ParallelLimit && Intersect(startA, startB, a, b, determinant, ref pos);
    }

    public static bool LineIntersection2Way(FIntVector2 startA, FIntVector2 endA, FIntVector2 startB, FIntVector2 endB,
        out FIntVector2 pos)
    {
        var a = endA - startA;
        var b = endB - startB;
        var determinant = -b.X * a.Y + a.X * b.Y;
        pos = FIntVector2.zero;
        return Abs(determinant).RawValue > ParallelLimit && Intersect(startA, startB, a, b, determinant, ref pos);
    }

    /// <summary>
    /// s is the position along B and t along A, both from 0 to 1 with the ends included. The
    /// determinant keeps its sign, so both fractions come out right in either direction.
    /// </summary>
    private static bool Intersect(FIntVector2 startA, FIntVector2 startB, FIntVector2 a, FIntVector2 b,
        FInt determinant, ref FIntVector2 pos)
    {
        var offset = startA - startB;
        var s = (-a.Y * offset.X + a.X * offset.Y) / determinant;
        var t = (b.X * offset.Y - b.Y * offset.X) / determinant;
        if (s < FInt.ZeroF || s > FInt.OneF || t < FInt.ZeroF || t > FInt.OneF)
            return false;
        pos = new(startA.X + t * a.X, startA.Y + t * a.Y);
        return true;
    }

    /// <summary>
    /// Touching edges count as overlap. Each minimum must not exceed its maximum.
    /// </summary>
    public static bool TestRectAABB(FIntRectAbs rect1, FIntRectAbs rect2) =>
        rect2.Xmin <= rect1.Xmax && rect2.Xmax >= rect1.Xmin && rect2.Ymin <= rect1.Ymax && rect2.Ymax >= rect1.Ymin;
}
