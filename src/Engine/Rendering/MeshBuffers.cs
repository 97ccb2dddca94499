using Raylib_cs;

namespace Engine;

/// <summary>A mesh's copy on the graphics chip, sent again only when the mesh has changed.</summary>
internal sealed unsafe class MeshBuffers(VertexLayout layout)
{
    private uint array, vertices, indices;
    private int vertexCapacity, indexCapacity;
    private int version = -1;
    private int baseVertex;

    ~MeshBuffers()
    {
        GpuReleaseQueue.Enqueue(GpuResourceKind.VertexArray, array);
        GpuReleaseQueue.Enqueue(GpuResourceKind.Buffer, vertices);
        GpuReleaseQueue.Enqueue(GpuResourceKind.Buffer, indices);
    }

    public void Bind() => Rlgl.EnableVertexArray(array);

    /// <param name="version">That of the mesh: an unchanged one isn't sent again.</param>
    public void Upload<T>(int version, ReadOnlySpan<T> newVertices, ReadOnlySpan<ushort> newIndices) where T : unmanaged
    {
        if (this.version == version)
            return;
        Painter.CountUpload();
        if (array == 0)
            array = Rlgl.LoadVertexArray();
        Bind();
        this.version = version;
        if (newVertices.Length > vertexCapacity || newIndices.Length > indexCapacity)
            Grow(newVertices.Length, newIndices.Length);
        fixed (T* data = newVertices)
            Rlgl.UpdateVertexBuffer(vertices, data, newVertices.Length * layout.Size, 0);
        fixed (ushort* data = newIndices)
            Rlgl.UpdateVertexBufferElements(indices, data, newIndices.Length * sizeof(ushort), 0);
    }

    /// <param name="baseVertex">What the indices count from: they have 16 bits.</param>
    public void Draw(int firstIndex, int indexCount, int baseVertex = 0)
    {
        if (this.baseVertex != baseVertex)
            SetBaseVertex(baseVertex);
        Rlgl.DrawVertexArrayElements(firstIndex, indexCount, null);
    }

    private void Grow(int vertexCount, int indexCount)
    {
        Rlgl.UnloadVertexBuffer(vertices);
        Rlgl.UnloadVertexBuffer(indices);
        vertexCapacity = Math.Max(vertexCount, vertexCapacity * 2);
        indexCapacity = Math.Max(indexCount, indexCapacity * 2);
        vertices = Rlgl.LoadVertexBuffer(null, vertexCapacity * layout.Size, true);
        indices = Rlgl.LoadVertexBufferElement(null, indexCapacity * sizeof(ushort), true);
        SetBaseVertex(0);
    }

    private void SetBaseVertex(int vertex)
    {
        baseVertex = vertex;
        Rlgl.EnableVertexBuffer(vertices);
        for (uint place = 0; place < layout.Fields.Length; place++)
        {
            var (parts, type, toOne, offset) = layout.Fields[place];
            if (parts == 0)
                continue;
            Rlgl.SetVertexAttribute(place, parts, type, toOne, layout.Size, offset + vertex * layout.Size);
            Rlgl.EnableVertexAttribute(place);
        }
    }
}
