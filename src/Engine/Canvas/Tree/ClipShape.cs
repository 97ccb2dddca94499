using System.Numerics;

namespace Engine;

/// <summary>
/// The convex region left visible by a graphic's ancestor clips. Triangles are clipped on the CPU, so a clip costs no draw
/// call and may be rotated.
/// </summary>
internal sealed class ClipShape
{
    private const int MAX_CORNERS = 32;

    // x and y are the edge's normal, pointing inwards, z its distance: inside, x·X + y·Y + z is not negative.
    private readonly List<Vector3> edges = [];

    private Area area;
    private Matrix4x4 toCanvas;
    private ClipShape? above;
    private Area bounds;
    private bool isAxisAligned;

    /// <summary>Sets the shape to the rectangle in canvas space, intersected with the parent clip.</summary>
    public void Set(in Area area, in Matrix4x4 toCanvas, ClipShape? above)
    {
        this.area = area;
        this.toCanvas = toCanvas;
        this.above = above;
        Outline();
    }

    /// <summary>Translates the shape. If the parent clip moves too, shift that first.</summary>
    public void Shift(Vector3 offset)
    {
        toCanvas.Translation += offset;
        Outline();
    }

    public bool Contains(Vector2 point)
    {
        foreach (var edge in edges)
            if (Side(edge, point) < 0)
                return false;
        return true;
    }

    private void Outline()
    {
        Span<Vector2> corners =
        [
            ToCanvas(area.Min, toCanvas), ToCanvas(new(area.Min.X, area.Max.Y), toCanvas),
            ToCanvas(area.Max, toCanvas), ToCanvas(new(area.Max.X, area.Min.Y), toCanvas),
        ];
        bounds = Area.Empty;
        foreach (var corner in corners)
            bounds = bounds.Include(corner);
        isAxisAligned = corners[0].X == corners[1].X && corners[1].Y == corners[2].Y && (above?.isAxisAligned ?? true);
        if (above is not null)
            bounds = bounds.Intersect(above.bounds);
        edges.Clear();
        if (isAxisAligned)
        {
            edges.Add(new(1, 0, -bounds.Min.X));
            edges.Add(new(-1, 0, bounds.Max.X));
            edges.Add(new(0, 1, -bounds.Min.Y));
            edges.Add(new(0, -1, bounds.Max.Y));
            return;
        }
        if (above is not null)
            edges.AddRange(above.edges);
        AddEdges(corners);
    }

    /// <summary>Whether the area is completely clipped.</summary>
    public bool Hides(in Area area) => !bounds.Overlaps(area);

    /// <summary>Whether the area is completely visible.</summary>
    public bool Shows(in Area area)
    {
        foreach (var edge in edges)
        {
            // The corner that lies furthest out.
            var corner = new Vector2(edge.X > 0 ? area.Min.X : area.Max.X, edge.Y > 0 ? area.Min.Y : area.Max.Y);
            if (Side(edge, corner) < 0)
                return false;
        }
        return true;
    }

    /// <summary>Adds the visible part of a triangle.</summary>
    public void ClipTriangle(UIMesh into, in UIVertex a, in UIVertex b, in UIVertex c)
    {
        Span<UIVertex> shape = stackalloc UIVertex[MAX_CORNERS];
        Span<UIVertex> cut = stackalloc UIVertex[MAX_CORNERS];
        shape[0] = a;
        shape[1] = b;
        shape[2] = c;
        int count = 3;
        foreach (var edge in edges)
        {
            count = ClipToEdge(edge, shape[..count], cut);
            var rest = shape;
            shape = cut;
            cut = rest;
        }
        for (int i = 2; i < count; i++)
            into.AddTriangle(shape[0], shape[i - 1], shape[i]);
    }

    private static int ClipToEdge(Vector3 edge, ReadOnlySpan<UIVertex> shape, Span<UIVertex> cut)
    {
        int count = 0;
        for (int i = 0; i < shape.Length && count < cut.Length - 1; i++)
        {
            ref readonly var from = ref shape[i];
            ref readonly var to = ref shape[(i + 1) % shape.Length];
            float here = Side(edge, from.Position), there = Side(edge, to.Position);
            if (here >= 0)
                cut[count++] = from;
            if (here >= 0 != there >= 0)
                cut[count++] = UIVertex.Lerp(from, to, here / (here - there));
        }
        return count;
    }

    private static float Side(Vector3 edge, Vector3 point) => edge.X * point.X + edge.Y * point.Y + edge.Z;
    private static float Side(Vector3 edge, Vector2 point) => edge.X * point.X + edge.Y * point.Y + edge.Z;

    private static Vector2 ToCanvas(Vector2 point, in Matrix4x4 toCanvas)
    {
        var moved = Vector3.Transform(new Vector3(point, 0), toCanvas);
        return new(moved.X, moved.Y);
    }

    private void AddEdges(ReadOnlySpan<Vector2> corners)
    {
        var center = (corners[0] + corners[2]) / 2;
        for (int i = 0; i < 4; i++)
        {
            var along = corners[(i + 1) % 4] - corners[i];
            var edge = new Vector3(along.Y, -along.X, along.X * corners[i].Y - along.Y * corners[i].X);
            // A mirrored rectangle has the opposite winding.
            edges.Add(Side(edge, center) < 0 ? -edge : edge);
        }
    }
}
