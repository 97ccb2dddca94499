/*
 * Builds one mesh out of many. Add copies a source's vertices at once but only collects its
 * triangles by material, because different sources can share a material. Finish then writes the
 * collected triangles, one submesh after the other, and returns the materials in the same order.
 * Call it once, after the last Add: a second call would append the triangles again.
 */
using System.Numerics;
using Engine;

namespace Brask;

/// <summary>Collects meshes in the space of one transform, with a submesh for each material.</summary>
internal sealed class MeshBatch(Transform space)
{
    private readonly Mesh merged = new();
    private readonly List<(Material? Material, List<int> Strip)> strips = [];

    public int VertexCount => merged.VertexCount;

    /// <param name="hasLightmapUvs">Moves the UVs from the source's region of the lightmap into the whole lightmap.</param>
    public void Add(MeshRenderer source, bool hasLightmapUvs)
    {
        var (mesh, from, region) = (source.Mesh!, source.Transform, source.LightmapScaleOffset);
        // Source indices count from zero, so they are shifted by the vertices already present:
        // after 100 vertices, index 3 becomes 103.
        int first = merged.VertexCount;
        foreach (var vertex in mesh.Vertices)
            merged.Add(vertex with
            {
                Position = MeshBatcher2.Bake(from, space, vertex.Position),
                Normal = space.DirectionToLocal(from.DirectionToWorld(vertex.Normal * Vector3.CopySign(Vector3.One, from.WorldScale))),
                Uv = hasLightmapUvs ? vertex.Uv * new Vector2(region.X, region.Y) + new Vector2(region.Z, region.W) : vertex.Uv,
            });

        // A negative determinant means an odd number of mirrored axes, which reverses the winding.
        // Corners 0, 1, 2 are then stored as 1, 0, 2.
        bool isMirrored = from.ToWorld.GetDeterminant() < 0;
        // A submesh without a material slot is left out, and surplus materials are ignored.
        for (int submesh = 0; submesh < Math.Min(mesh.SubmeshCount, source.SharedMaterials.Length); submesh++)
        {
            var strip = GetStrip(source.SharedMaterials[submesh]);
            var indices = mesh.GetIndices(submesh);
            // The last corner gives a face its colour, so mirroring swaps the other two.
            for (int i = 0; i < indices.Length; i += 3)
                strip.AddRange(first + indices[isMirrored ? i + 1 : i], first + indices[isMirrored ? i : i + 1], first + indices[i + 2]);
        }
    }

    public (Mesh Mesh, Material?[] Materials) Finish()
    {
        foreach (var (index, (_, strip)) in strips.Index())
        {
            if (index > 0)
                merged.BeginSubmesh();
            for (int i = 0; i < strip.Count; i += 3)
                merged.AddTriangle(strip[i], strip[i + 1], strip[i + 2]);
        }
        return (merged, [.. strips.Select(entry => entry.Material)]);
    }

    private List<int> GetStrip(Material? material)
    {
        // Null counts as a material of its own. The entry must exist before Find, whose default
        // would have no list.
        if (!strips.Exists(entry => entry.Material == material))
            strips.Add((material, []));
        return strips.Find(entry => entry.Material == material).Strip;
    }
}
