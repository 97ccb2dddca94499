using System.Numerics;

namespace Engine;

/// <summary>Collects solids into one skinned mesh, mirrored into the engine's space.</summary>
internal sealed class FigureMesh(Skeleton skeleton)
{
    /// <summary>The joint limit per mesh, which every driver supports.</summary>
    public const int MAX_JOINTS = 48;

    private const int NO_FACE = -1;

    private readonly SolidBuilder builder = new();
    private readonly List<int> vertexOfPoint = [];
    private readonly List<int> faceOfVertex = [];
    private int faces;
    private float totalBreadth;
    private int bodyPoints;

    public Mesh Mesh { get; } = new();

    /// <summary>The max distance of each joint's vertices from the joint.</summary>
    public float[] JointRadii { get; } = new float[skeleton.Joints.Count];

    /// <summary>The mean distance of the body's vertices from its vertical axis, ignoring held items.</summary>
    public float Breadth => bodyPoints == 0 ? 0 : totalBreadth / bodyPoints;

    /// <summary>From the ground to its highest vertex, ignoring held items.</summary>
    public float Height { get; private set; }

    public void Add(Solid solid, Func<string, Color32> colorOf, bool hasInk)
    {
        builder.Begin(solid);
        var binding = new SkinBinding(skeleton, solid.On);
        var (joints, weights) = (new Byte4[builder.Points.Length], new Byte4[builder.Points.Length]);
        for (int i = 0; i < joints.Length; i++)
        {
            ref var point = ref builder.Points[i];
            (joints[i], weights[i], point.Position) = binding.Bind(point.Position, point.Place);
            GrowRadii(joints[i], weights[i], point.Position);
        }
        builder.MakeFaces();
        vertexOfPoint.Clear();
        vertexOfPoint.AddRange(Enumerable.Repeat(NO_FACE, joints.Length));
        foreach (var face in builder.Faces)
        {
            var look = new Vertex { Normal = RightHanded.Mirror(face.Normal), Color = colorOf(face.Color), Glow = solid.Glow ? 1 : 0 };
            faces++;
            for (int i = face.First; i < face.First + face.Count; i += 3)
                AddTriangle(builder.Triangles.Slice(i, 3), look, joints, weights, hasInk && solid.Ink);
        }
    }

    /// <summary>
    /// Flat shading reads a triangle's last vertex. Picks one that no other face uses for that, and duplicates a vertex
    /// only if all are taken.
    /// </summary>
    private void AddTriangle(ReadOnlySpan<int> corners, Vertex look, Byte4[] joints, Byte4[] weights, bool hasInk)
    {
        Span<int> vertices = stackalloc int[3];
        for (int i = 0; i < 3; i++)
            vertices[i] = VertexOf(corners[i], joints, weights, hasInk);
        int own = Find(vertices, faces);
        if (own < 0)
            own = Find(vertices, NO_FACE);
        if (own < 0)
        {
            own = 0;
            vertexOfPoint[corners[0]] = NO_FACE;
            vertices[0] = VertexOf(corners[0], joints, weights, hasInk);
        }
        ref var vertex = ref Mesh.Vertices[vertices[own]];
        vertex.Normal = look.Normal;
        vertex.Color = look.Color;
        vertex.Glow = look.Glow;
        faceOfVertex[vertices[own]] = faces;
        Mesh.AddTriangle(vertices[(own + 1) % 3], vertices[(own + 2) % 3], vertices[own]);
    }

    /// <summary>
    /// Finds the vertex owned by that face. The middle one is tried last, since the other half of a quad doesn't share it.
    /// </summary>
    private int Find(ReadOnlySpan<int> vertices, int face) =>
        faceOfVertex[vertices[0]] == face ? 0 : faceOfVertex[vertices[2]] == face ? 2 : faceOfVertex[vertices[1]] == face ? 1 : -1;

    private int VertexOf(int point, Byte4[] joints, Byte4[] weights, bool hasInk)
    {
        if (vertexOfPoint[point] >= 0)
            return vertexOfPoint[point];
        var (position, outwards) = (builder.Points[point].Position, builder.Points[point].Outwards);
        faceOfVertex.Add(NO_FACE);
        return vertexOfPoint[point] = Mesh.Add(new()
        {
            Position = RightHanded.Mirror(position),
            Ink = hasInk && outwards.LengthSquared() > 1e-6f ? RightHanded.Mirror(Vector3.Normalize(outwards)) : default,
            Joints = joints[point],
            Weights = weights[point],
        });
    }

    private void GrowRadii(Byte4 joints, Byte4 weights, Vector3 position)
    {
        for (int i = 0; i < 4; i++)
            if (weights[i] > 0)
                JointRadii[joints[i]] = Math.Max(JointRadii[joints[i]], Vector3.Distance(position, skeleton.Joints[joints[i]].FittedPosition));
        if (skeleton.Joints[joints.X].IsSocket)
            return;
        Height = Math.Max(Height, position.Y);
        totalBreadth += new Vector2(position.X, position.Z).Length();
        bodyPoints++;
    }
}
