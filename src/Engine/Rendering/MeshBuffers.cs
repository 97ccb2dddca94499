using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>A mesh's copy on the graphics chip, sent again only when the mesh has changed.</summary>
internal sealed unsafe class MeshBuffers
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

    /// <returns>Whether anything had to be sent.</returns>
    public bool Bind(UIMesh mesh)
    {
        if (array == 0)
            array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        if (version == mesh.Version)
            return false;
        version = mesh.Version;
        if (mesh.VertexCount > vertexRoom || mesh.IndexCount > indexRoom)
            MakeRoom(mesh);
        fixed (UIVertex* data = mesh.Vertices)
            Rlgl.UpdateVertexBuffer(vertices, data, mesh.VertexCount * sizeof(UIVertex), 0);
        fixed (ushort* data = mesh.Indices)
            Rlgl.UpdateVertexBufferElements(indices, data, mesh.IndexCount * sizeof(ushort), 0);
        return true;
    }

    public void Draw(in UIMesh.Span span)
    {
        if (span.BaseVertex != baseVertex)
            CountFrom(span.BaseVertex);
        Rlgl.DrawVertexArrayElements(span.FirstIndex, span.IndexCount, null);
    }

    private void MakeRoom(UIMesh mesh)
    {
        Rlgl.UnloadVertexBuffer(vertices);
        Rlgl.UnloadVertexBuffer(indices);
        vertexRoom = Math.Max(mesh.VertexCount, vertexRoom * 2);
        indexRoom = Math.Max(mesh.IndexCount, indexRoom * 2);
        vertices = Rlgl.LoadVertexBuffer(null, vertexRoom * sizeof(UIVertex), true);
        indices = Rlgl.LoadVertexBufferElement(null, indexRoom * sizeof(ushort), true);
        CountFrom(0);
    }

    /// <summary>Indices have 16 bits: what lies beyond is reached by moving their zero.</summary>
    private void CountFrom(int vertex)
    {
        baseVertex = vertex;
        Rlgl.EnableVertexBuffer(vertices);
        Describe(0, 3, Rlgl.FLOAT, nameof(UIVertex.Position));
        Describe(1, 4, Rlgl.UNSIGNED_BYTE, nameof(UIVertex.Color));
        Describe(2, 2, Rlgl.FLOAT, nameof(UIVertex.Uv));
        Describe(3, 2, Rlgl.FLOAT, nameof(UIVertex.Uv2));
        Describe(4, 1, Rlgl.FLOAT, nameof(UIVertex.Shine));
    }

    private void Describe(uint place, int parts, int type, string field)
    {
        int offset = baseVertex * sizeof(UIVertex) + (int)Marshal.OffsetOf<UIVertex>(field);
        Rlgl.SetVertexAttribute(place, parts, type, type == Rlgl.UNSIGNED_BYTE, sizeof(UIVertex), offset);
        Rlgl.EnableVertexAttribute(place);
    }
}
