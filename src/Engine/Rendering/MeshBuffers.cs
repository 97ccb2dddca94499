/*
 * Holds a vertex array with its vertex and index buffers. Upload creates or enlarges them when
 * needed and copies the data; Draw then issues a range of indices. Bind must come before Draw,
 * which doesn't bind the array itself. The finalizer only queues the handles, because it runs off
 * the main thread.
 */
using Raylib_cs;

namespace Engine;

/// <summary>A mesh's GPU buffers, uploaded only when the mesh has changed.</summary>
internal sealed unsafe class MeshBuffers(VertexLayout layout)
{
    private GpuHandle array, vertices, indices;
    private int vertexCapacity, indexCapacity;
    private int version = -1;
    private int baseVertex;

    ~MeshBuffers()
    {
        array.Release();
        vertices.Release();
        indices.Release();
    }

    public void Bind() => Rlgl.EnableVertexArray(array.Id);

    /// <param name="version">The mesh's version. An unchanged mesh is skipped.</param>
    public void Upload<T>(int version, ReadOnlySpan<T> newVertices, ReadOnlySpan<ushort> newIndices) where T : unmanaged
    {
        // The id reads 0 once its window has closed, so even an unchanged mesh is uploaded again
        // for a new one.
        if (this.version == version && array.Id != 0)
            return;
        Painter.CountUpload();
        if (array.Id == 0)
            (array, vertexCapacity, indexCapacity) = (new(GpuResourceKind.VertexArray, Rlgl.LoadVertexArray()), 0, 0);
        // The vertex array records the index buffer and the attributes, so it must be bound before
        // Grow and the updates. The size of T must equal layout.Size.
        Bind();
        this.version = version;
        if (newVertices.Length > vertexCapacity || newIndices.Length > indexCapacity)
            Grow(newVertices.Length, newIndices.Length);
        fixed (T* data = newVertices)
            Rlgl.UpdateVertexBuffer(vertices.Id, data, newVertices.Length * layout.Size, 0);
        fixed (ushort* data = newIndices)
            Rlgl.UpdateVertexBufferElements(indices.Id, data, newIndices.Length * sizeof(ushort), 0);
    }

    /// <param name="baseVertex">The offset added to the 16-bit indices.</param>
    public void Draw(int firstIndex, int indexCount, int baseVertex = 0)
    {
        if (this.baseVertex != baseVertex)
            SetBaseVertex(baseVertex);
        Rlgl.DrawVertexArrayElements(firstIndex, indexCount, null);
    }

    private void Grow(int vertexCount, int indexCount)
    {
        Rlgl.UnloadVertexBuffer(vertices.Id);
        Rlgl.UnloadVertexBuffer(indices.Id);
        // At least doubles, so steady growth rarely reallocates: from 64, a need of 65 gives 128
        // and a need of 200 gives 200. Both buffers are replaced even if only one was too small.
        vertexCapacity = Math.Max(vertexCount, vertexCapacity * 2);
        indexCapacity = Math.Max(indexCount, indexCapacity * 2);
        vertices = new(GpuResourceKind.Buffer, Rlgl.LoadVertexBuffer(null, vertexCapacity * layout.Size, true));
        indices = new(GpuResourceKind.Buffer, Rlgl.LoadVertexBufferElement(null, indexCapacity * sizeof(ushort), true));
        // The attributes still refer to the deleted vertex buffer and must be pointed at the new
        // one.
        SetBaseVertex(0);
    }

    private void SetBaseVertex(int vertex)
    {
        baseVertex = vertex;
        Rlgl.EnableVertexBuffer(vertices.Id);
        for (uint location = 0; location < layout.Fields.Length; location++)
        {
            var (parts, type, toOne, offset) = layout.Fields[location];
            if (parts == 0)
                continue;
            // Moves the start of the attributes instead of changing indices: with 32-byte
            // vertices, base 100 adds 3200 bytes, so index 0 reads vertex 100.
            Rlgl.SetVertexAttribute(location, parts, type, toOne, layout.Size, offset + vertex * layout.Size);
            Rlgl.EnableVertexAttribute(location);
        }
    }
}
