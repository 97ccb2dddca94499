using System.Numerics;

namespace Engine;

/// <summary>
/// UI triangles in draw order, in spans of equal texture and material. Its buffers never shrink, so refilling it allocates
/// nothing.
/// </summary>
public sealed class UIMesh
{
    // Room for one quad: most graphics are one, and there are thousands.
    private UIVertex[] vertices = new UIVertex[4];
    private ushort[] indices = new ushort[6];
    private readonly List<Span> spans = [];

    /// <summary>A range that is drawn with one call.</summary>
    /// <param name="BaseVertex">The offset added to its 16-bit indices.</param>
    internal readonly record struct Span(Texture? Texture, Material? Material, int BaseVertex, int FirstIndex, int IndexCount);

    public int VertexCount { get; private set; }
    public int IndexCount { get; private set; }

    /// <summary>The vertices so far, to be changed in place; call <see cref="MarkDirty"/> afterwards.</summary>
    public Span<UIVertex> Vertices => vertices.AsSpan(0, VertexCount);

    internal ReadOnlySpan<ushort> Indices => indices.AsSpan(0, IndexCount);
    internal List<Span> Spans => spans;

    internal MeshBuffers? Buffers { get; set; }

    /// <summary>Incremented on changes, so that an unchanged mesh isn't uploaded again.</summary>
    internal int Version { get; private set; }

    public void Clear()
    {
        VertexCount = IndexCount = 0;
        spans.Clear();
        Version++;
    }

    /// <summary>Sets the texture (null for white) and material (null for the default) of the following triangles.</summary>
    public void SetTexture(Texture? texture, Material? material = null)
    {
        if (spans.Count > 0)
        {
            var last = spans[^1];
            if (last.Texture == texture && last.Material == material)
                return;
            if (last.IndexCount == 0)
                spans.RemoveAt(spans.Count - 1);
        }
        spans.Add(new(texture, material, VertexCount, IndexCount, 0));
    }

    /// <summary>The corners in turn: lower left, upper left, upper right, lower right.</summary>
    public void AddQuad(in UIVertex lowerLeft, in UIVertex upperLeft, in UIVertex upperRight, in UIVertex lowerRight)
    {
        int first = Reserve(4, 6);
        vertices[VertexCount++] = lowerLeft;
        vertices[VertexCount++] = upperLeft;
        vertices[VertexCount++] = upperRight;
        vertices[VertexCount++] = lowerRight;
        AddIndices(first, first + 1, first + 2);
        AddIndices(first, first + 2, first + 3);
    }

    /// <summary>Adds an axis-aligned rectangle.</summary>
    public void AddQuad(Vector2 min, Vector2 max, in UvRect uv, Color32 color, float shine = 0) =>
        AddQuad(min, max, uv, Vector2.Zero, Vector2.One, color, shine);

    /// <summary>Adds an axis-aligned rectangle that covers part of its graphic.</summary>
    /// <param name="partMin">Where it begins within the graphic, from 0 to 1.</param>
    public void AddQuad(Vector2 min, Vector2 max, in UvRect uv, Vector2 partMin, Vector2 partMax, Color32 color, float shine = 0)
    {
        var corner = new UIVertex { Color = color, Shine = shine };
        AddQuad(
            corner with { Position = new(min, 0), Uv = uv.Min, Uv2 = partMin },
            corner with { Position = new(min.X, max.Y, 0), Uv = new(uv.Min.X, uv.Max.Y), Uv2 = new(partMin.X, partMax.Y) },
            corner with { Position = new(max, 0), Uv = uv.Max, Uv2 = partMax },
            corner with { Position = new(max.X, min.Y, 0), Uv = new(uv.Max.X, uv.Min.Y), Uv2 = new(partMax.X, partMin.Y) });
    }

    public void AddTriangle(in UIVertex a, in UIVertex b, in UIVertex c)
    {
        int first = Reserve(3, 3);
        vertices[VertexCount++] = a;
        vertices[VertexCount++] = b;
        vertices[VertexCount++] = c;
        AddIndices(first, first + 1, first + 2);
    }

    /// <summary>Appends one span's triangles to the current span.</summary>
    internal void Append(UIMesh part, int span, in Matrix4x4 matrix, float opacity = 1)
    {
        var (_, _, start, firstIndex, indexCount) = part.spans[span];
        if (indexCount == 0)
            return;
        int end = span + 1 < part.spans.Count ? part.spans[span + 1].BaseVertex : part.VertexCount;
        int first = Reserve(end - start, indexCount);
        for (int i = start; i < end; i++)
        {
            ref var vertex = ref vertices[VertexCount++];
            vertex = part.vertices[i];
            vertex.Position = Vector3.Transform(vertex.Position, matrix);
            if (opacity != 1)
                vertex.Color = vertex.Color.Fade(opacity);
        }
        for (int i = firstIndex; i < firstIndex + indexCount; i++)
            indices[IndexCount++] = (ushort)(part.indices[i] + first);
        spans[^1] = spans[^1] with { IndexCount = spans[^1].IndexCount + indexCount };
    }

    /// <summary>Ensures capacity and returns the index of the next vertex within its span.</summary>
    private int Reserve(int vertexCount, int indexCount)
    {
        if (spans.Count == 0)
            SetTexture(null);
        if (VertexCount + vertexCount - spans[^1].BaseVertex > ushort.MaxValue)
            spans.Add(spans[^1] with { BaseVertex = VertexCount, FirstIndex = IndexCount, IndexCount = 0 });
        if (VertexCount + vertexCount > vertices.Length)
            Array.Resize(ref vertices, Math.Max(vertices.Length * 2, VertexCount + vertexCount));
        if (IndexCount + indexCount > indices.Length)
            Array.Resize(ref indices, Math.Max(indices.Length * 2, IndexCount + indexCount));
        Version++;
        return VertexCount - spans[^1].BaseVertex;
    }

    private void AddIndices(int a, int b, int c)
    {
        indices[IndexCount++] = (ushort)a;
        indices[IndexCount++] = (ushort)b;
        indices[IndexCount++] = (ushort)c;
        spans[^1] = spans[^1] with { IndexCount = spans[^1].IndexCount + 3 };
    }
}
