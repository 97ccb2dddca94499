namespace Engine;

/// <summary>A 3D triangle mesh. Its buffers never shrink, so refilling it allocates nothing.</summary>
public sealed class Mesh : IMesh
{
    private Vertex[] vertices = new Vertex[64];
    private ushort[] indices = new ushort[96];
    private readonly List<int> parts = [0];
    private Bounds? bounds;

    private MeshBuffers? buffers;

    /// <summary>Incremented on changes, so that an unchanged mesh isn't uploaded again.</summary>
    private int version;

    public int VertexCount { get; private set; }
    public int IndexCount { get; private set; }

    /// <summary>The vertices so far, to be changed in place; call <see cref="MarkDirty"/> afterwards.</summary>
    public Span<Vertex> Vertices => vertices.AsSpan(0, VertexCount);

    public ReadOnlySpan<ushort> Indices => indices.AsSpan(0, IndexCount);

    /// <summary>Each submesh is drawn with the renderer's material of the same index.</summary>
    public int SubmeshCount => parts.Count;

    /// <summary>The box around all vertices.</summary>
    public Bounds Bounds => bounds ??= Bounds.Around(Vertices);

    public void Clear()
    {
        VertexCount = IndexCount = 0;
        parts.Clear();
        parts.Add(0);
        MarkDirty();
    }

    /// <summary>Call after modifying <see cref="Vertices"/>.</summary>
    public void MarkDirty()
    {
        bounds = null;
        version++;
    }

    /// <summary>Starts a new submesh for the following triangles.</summary>
    public void BeginSubmesh() => parts.Add(IndexCount);

    /// <returns>The vertex's index.</returns>
    public int Add(in Vertex vertex)
    {
        if (VertexCount > ushort.MaxValue)
            throw new InvalidOperationException("A mesh can have at most 65536 vertices: split it");
        if (VertexCount == vertices.Length)
            Array.Resize(ref vertices, vertices.Length * 2);
        MarkDirty();
        vertices[VertexCount] = vertex;
        return VertexCount++;
    }

    /// <summary>Front faces wind counter-clockwise. The last vertex supplies the triangle's normal, colour and glow.</summary>
    public void AddTriangle(int a, int b, int c)
    {
        if (IndexCount + 3 > indices.Length)
            Array.Resize(ref indices, indices.Length * 2);
        indices[IndexCount++] = (ushort)a;
        indices[IndexCount++] = (ushort)b;
        indices[IndexCount++] = (ushort)c;
        MarkDirty();
    }

    /// <summary>Adds two triangles. The last vertex supplies their normal, colour and glow.</summary>
    public void AddQuad(int a, int b, int c, int d)
    {
        AddTriangle(a, b, d);
        AddTriangle(b, c, d);
    }

    public ReadOnlySpan<ushort> GetIndices(int submesh)
    {
        var (first, count) = ((IMesh)this).GetSubmesh(submesh);
        return indices.AsSpan(first, count);
    }

    (int First, int Count) IMesh.GetSubmesh(int number) =>
        (parts[number], (number + 1 < parts.Count ? parts[number + 1] : IndexCount) - parts[number]);

    MeshBuffers IMesh.Upload()
    {
        buffers ??= new(VertexLayout.World);
        buffers.Upload<Vertex>(version, Vertices, Indices);
        return buffers;
    }
}
