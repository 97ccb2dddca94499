/*
 * Collects vertices and 16-bit indices in arrays that are reused from one fill to the next. A fill
 * starts with Clear, then each Add reserves a block that its caller writes through the returned
 * span, and Upload hands everything to the buffers. Write a span before the next Add, because
 * growing may replace the array behind it.
 */
using System.Numerics;

namespace Engine;

/// <summary>An effect's triangles for one draw, in painting order.</summary>
internal sealed class EffectMesh : IMesh
{
    private readonly MeshBuffers buffers = new(VertexLayout.Effect);
    private EffectVertex[] vertices = new EffectVertex[256];
    private ushort[] indices = new ushort[768];
    private int vertexCount, indexCount;
    private int version;

    public int SubmeshCount => 1;

    public ReadOnlySpan<EffectVertex> Vertices => vertices.AsSpan(0, vertexCount);

    public ReadOnlySpan<ushort> Indices => indices.AsSpan(0, indexCount);

    public void Clear()
    {
        vertexCount = indexCount = 0;
        // Add leaves the version alone, so everything added between two Clears is uploaded under
        // the same number.
        version++;
    }

    /// <summary>Reserves vertices and adds their triangles. Returns an empty span if the mesh is full.</summary>
    /// <param name="triangles">Indices relative to the first new vertex.</param>
    public Span<EffectVertex> Add(int corners, ReadOnlySpan<ushort> triangles)
    {
        // Refuses before anything has changed: with 65530 vertices, 10 more would exceed 65535,
        // the limit of ushort indices.
        if (vertexCount + corners > ushort.MaxValue)
            return [];
        Grow(ref vertices, vertexCount + corners);
        Grow(ref indices, indexCount + triangles.Length);
        // Makes the indices absolute: with 8 vertices present, 0, 1, 2 become 8, 9, 10.
        Shift(triangles, (ushort)vertexCount, indices.AsSpan(indexCount));
        indexCount += triangles.Length;
        vertexCount += corners;
        return vertices.AsSpan(vertexCount - corners, corners);
    }

    public (int First, int Count) GetSubmesh(int number) => (0, indexCount);

    public MeshBuffers Upload()
    {
        buffers.Upload(version, Vertices, Indices);
        return buffers;
    }

    private static void Shift(ReadOnlySpan<ushort> triangles, ushort by, Span<ushort> target)
    {
        // Whole vectors go first and the rest singly: with 8 lanes, 18 indices take two vector
        // steps and two single ones.
        int i = 0;
        for (var all = new Vector<ushort>(by); i + Vector<ushort>.Count <= triangles.Length; i += Vector<ushort>.Count)
            (new Vector<ushort>(triangles[i..]) + all).CopyTo(target[i..]);
        for (; i < triangles.Length; i++)
            target[i] = (ushort)(triangles[i] + by);
    }

    private static void Grow<T>(ref T[] array, int length)
    {
        if (length > array.Length)
            Array.Resize(ref array, Math.Max(length, array.Length * 2));
    }
}
