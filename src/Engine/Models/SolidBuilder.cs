/*
 * Builds one solid in two steps: Begin clears the lists and places the vertices by shape, then
 * MakeFaces adds triangle indices, face records and the summed normals of the corners. Vertices
 * moved through Points in between are respected, because normals and triangles are computed from
 * the positions at that time. Faces of all shapes end in AddFace, which also handles mirroring.
 * The lists are reused, so results must be taken before the next Begin.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// Turns solids into vertices and faces in the authored space, one at a time. Faces wind counter-clockwise seen from
/// outside.
/// </summary>
internal sealed partial class SolidBuilder
{
    private readonly List<SolidPoint> points = [];
    private readonly List<int> triangles = [];
    private readonly List<SolidFace> faces = [];
    private Solid solid = null!;

    /// <summary>
    /// A view into the list itself, so writes change the vertices. It must not be held while points
    /// are added, since the list may then move to new storage.
    /// </summary>
    public Span<SolidPoint> Points => CollectionsMarshal.AsSpan(points);
    public ReadOnlySpan<int> Triangles => CollectionsMarshal.AsSpan(triangles);
    public ReadOnlySpan<SolidFace> Faces => CollectionsMarshal.AsSpan(faces);

    /// <summary>Computes the vertices. They may be moved before the faces are built.</summary>
    public void Begin(Solid solid)
    {
        this.solid = solid;
        points.Clear();
        triangles.Clear();
        faces.Clear();
        switch (solid.Shape)
        {
            case SolidShape.Loft or SolidShape.Limb: PlaceRings(); break;
            case SolidShape.Slab: PlaceSlab(); break;
            case SolidShape.Mark: PlaceOutline(default); break;
        }
        if (solid.IsMirrored)
            foreach (ref var point in Points)
                point.Position = RightHanded.Mirror(point.Position);
    }

    public void MakeFaces()
    {
        switch (solid.Shape)
        {
            case SolidShape.Loft or SolidShape.Limb: JoinRings(); break;
            case SolidShape.Slab: JoinSlab(); break;
            case SolidShape.Mark: AddOutline(0, points.Count, false, solid.Colors[0]); break;
        }
    }

    /// <summary>Points without explicit positions are spread evenly over the joints.</summary>
    private float PlaceOf(int point) =>
        solid.Places?[point] ?? (solid.Points.Length < 2 ? 0 : (float)point / (solid.Points.Length - 1) * (solid.On.Length - 1));

    private void AddQuad(int a, int b, int c, int d, string color)
    {
        var corners = Points;
        // The cross product of the diagonals takes in all four corners, so it also suits a quad
        // that is not quite flat.
        var normal = Vector3.Cross(corners[c].Position - corners[a].Position, corners[d].Position - corners[b].Position);
        int first = triangles.Count;
        triangles.AddRange([a, b, c, a, c, d]);
        AddFace(first, normal, color);
    }

    private void AddTriangle(int a, int b, int c, string color)
    {
        var corners = Points;
        var normal = Vector3.Cross(corners[b].Position - corners[a].Position, corners[c].Position - corners[a].Position);
        int first = triangles.Count;
        triangles.AddRange([a, b, c]);
        AddFace(first, normal, color);
    }

    /// <summary>Adds a polygon face, which may be concave.</summary>
    private void AddOutline(int start, int count, bool reversed, string color)
    {
        var outline = Points.Slice(start, count);
        var normal = NormalOf(outline);
        // The first two corners must differ, as they set the direction of the flat x axis.
        var across = Vector3.Normalize(outline[1].Position - outline[0].Position);
        var up = Vector3.Cross(normal, across);
        Span<Vector2> flat = stackalloc Vector2[count];
        for (int i = 0; i < count; i++)
            flat[i] = new(Vector3.Dot(outline[i].Position, across), Vector3.Dot(outline[i].Position, up));
        int first = triangles.Count;
        Triangulator.Triangulate(flat, triangles);
        // The new indices count from the outline's first corner. With start 8 and reversed set,
        // (0, 1, 2) becomes (10, 9, 8).
        for (int i = first; i < triangles.Count; i += 3)
        {
            if (reversed)
                (triangles[i], triangles[i + 2]) = (triangles[i + 2], triangles[i]);
            for (int corner = i; corner < i + 3; corner++)
                triangles[corner] += start;
        }
        AddFace(first, reversed ? -normal : normal, color);
    }

    private void AddFace(int first, Vector3 normal, string color)
    {
        // A face without area gets an upward normal, since normalizing zero would give NaN and
        // spoil the sums in its corners.
        normal = normal.LengthSquared() > 0 ? Vector3.Normalize(normal) : Vector3.UnitY;
        // Mirroring turns the winding round, so the normal computed from the moved corners points
        // inwards; both are flipped back.
        if (solid.IsMirrored)
        {
            normal = -normal;
            for (int i = first; i < triangles.Count; i += 3)
                (triangles[i], triangles[i + 2]) = (triangles[i + 2], triangles[i]);
        }
        faces.Add(new(first, triangles.Count - first, normal, color));
        var corners = Points;
        // Each corner once, though two triangles of the face may share it.
        for (int i = first; i < triangles.Count; i++)
            if (triangles.IndexOf(triangles[i], first, i - first) < 0)
                corners[triangles[i]].Outwards += normal;
    }

    /// <summary>
    /// Sums the signed triangles fanned out from the first corner, so dents in a concave outline
    /// cancel out. The square (0, 0), (1, 0), (1, 1), (0, 1) sums to z = 2 and gives (0, 0, 1).
    /// </summary>
    private static Vector3 NormalOf(ReadOnlySpan<SolidPoint> outline)
    {
        var sum = Vector3.Zero;
        for (int i = 0; i < outline.Length; i++)
            sum += Vector3.Cross(outline[i].Position - outline[0].Position, outline[(i + 1) % outline.Length].Position - outline[0].Position);
        return Vector3.Normalize(sum);
    }
}
