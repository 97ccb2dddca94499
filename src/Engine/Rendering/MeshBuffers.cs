using Raylib_cs;

namespace Engine;

/// <summary>A mesh's copy on the graphics chip, sent again only when the mesh has changed.</summary>
internal sealed unsafe class MeshBuffers(VertexLayout layout)
{
    private uint array, vertices, indices;
    private int vertexRoom, indexRoom;
    private int version = -1;
    private int baseVertex;

    ~MeshBuffers()
    {
        GpuBin.Throw(GpuThing.VertexArray, array);
        GpuBin.Throw(GpuThing.Buffer, vertices);
        GpuBin.Throw(GpuThing.Buffer, indices);
    }

    public void Bind() => Rlgl.EnableVertexArray(array);

    /// <param name="version">That of the mesh: an unchanged one isn't sent again.</param>
    public void Send<T>(int version, ReadOnlySpan<T> newVertices, ReadOnlySpan<ushort> newIndices) where T : unmanaged
    {
        if (this.version == version)
            return;
        Painter.CountUpload();
        if (array == 0)
            array = Rlgl.LoadVertexArray();
        Bind();
        this.version = version;
        if (newVertices.Length > vertexRoom || newIndices.Length > indexRoom)
            MakeRoom(newVertices.Length, newIndices.Length);
        fixed (T* data = newVertices)
            Rlgl.UpdateVertexBuffer(vertices, data, newVertices.Length * layout.Size, 0);
        fixed (ushort* data = newIndices)
            Rlgl.UpdateVertexBufferElements(indices, data, newIndices.Length * sizeof(ushort), 0);
    }

    /// <param name="baseVertex">What the indices count from: they have 16 bits.</param>
    public void Draw(int firstIndex, int indexCount, int baseVertex = 0)
    {
        if (this.baseVertex != baseVertex)
            CountFrom(baseVertex);
        Rlgl.DrawVertexArrayElements(firstIndex, indexCount, null);
    }

    private void MakeRoom(int vertexCount, int indexCount)
    {
        Rlgl.UnloadVertexBuffer(vertices);
        Rlgl.UnloadVertexBuffer(indices);
        vertexRoom = Math.Max(vertexCount, vertexRoom * 2);
        indexRoom = Math.Max(indexCount, indexRoom * 2);
        vertices = Rlgl.LoadVertexBuffer(null, vertexRoom * layout.Size, true);
        indices = Rlgl.LoadVertexBufferElement(null, indexRoom * sizeof(ushort), true);
        CountFrom(0);
    }

    private void CountFrom(int vertex)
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
