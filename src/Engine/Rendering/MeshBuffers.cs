using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>A mesh's copy on the graphics chip, sent again only when the mesh has changed.</summary>
internal sealed unsafe class MeshBuffers
{
    /// <summary>In the order in which the shaders count them.</summary>
    private static readonly (int Parts, int Type, int Offset)[] fields =
    [
        (3, Rlgl.FLOAT, OffsetOf(nameof(UIVertex.Position))),
        (4, Rlgl.UNSIGNED_BYTE, OffsetOf(nameof(UIVertex.Color))),
        (2, Rlgl.FLOAT, OffsetOf(nameof(UIVertex.Uv))),
        (2, Rlgl.FLOAT, OffsetOf(nameof(UIVertex.Uv2))),
        (1, Rlgl.FLOAT, OffsetOf(nameof(UIVertex.Shine))),
    ];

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

    /// <returns>Whether there was anything new to send.</returns>
    public bool Send(UIMesh mesh)
    {
        if (version == mesh.Version)
            return false;
        if (array == 0)
            array = Rlgl.LoadVertexArray();
        Bind();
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
        for (uint place = 0; place < fields.Length; place++)
        {
            var (parts, type, offset) = fields[place];
            offset += vertex * sizeof(UIVertex);
            Rlgl.SetVertexAttribute(place, parts, type, type == Rlgl.UNSIGNED_BYTE, sizeof(UIVertex), offset);
            Rlgl.EnableVertexAttribute(place);
        }
    }

    private static int OffsetOf(string field) => (int)Marshal.OffsetOf<UIVertex>(field);
}
