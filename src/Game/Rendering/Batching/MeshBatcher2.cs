/*
 * Merges scenery by lightmap. FindAndMerge walks the tree and runs Batch on each matching object;
 * Batch groups the usable renderers by lightmap index, and BatchLightmap fills a MeshBatch for
 * each group. Emit turns every full or final batch into a new child object. Sources are only
 * listed in renderersToRemove, which the next Batch clears.
 */
using System.Numerics;
using Engine;

namespace Brask;

/// <summary>A level tool that merges the meshes below its object into one for each lightmap. The sources stay as they are.</summary>
public sealed class MeshBatcher2 : Component
{
    /// <summary>
    /// Checked before a mesh is added to a batch that has vertices, so a single larger mesh still
    /// goes in whole.
    /// </summary>
    private const int MaxVertices = 65_000;
    private const int MaxLightmapIndex = 255;

    /// <summary>The renderers that were merged.</summary>
    public List<MeshRenderer> renderersToRemove { get; } = [];

    /// <summary>Batches every object below the root whose name contains "MergeGroup".</summary>
    public static void FindAndMerge(SceneObject root)
    {
        foreach (var child in root.Children)
        {
            if (child.Name.Contains("MergeGroup"))
                child.GetOrAdd<MeshBatcher2>().Batch();
            // Matching objects are searched further too. Batch adds its results below the child,
            // not the root, so the list being walked here doesn't change.
            FindAndMerge(child);
        }
    }

    public static Vector3 Bake(Transform aOld, Transform aNew, Vector3 position) => aNew.PointToLocal(aOld.PointToWorld(position));

    public void Batch()
    {
        renderersToRemove.Clear();
        MeshBatcherLog.Log("BATCHING: " + Object.Name);
        List<MeshRenderer> renderers = [];
        // The sources are collected before anything is emitted, so this run's own results aren't
        // merged again.
        GetAllInChildren(renderers);
        MeshBatcherLog.Log("UNIQUE MATERIAL = " + renderers.SelectMany(renderer => renderer.SharedMaterials).Distinct().Count());
        var byLightmap = renderers
            .Where(renderer => renderer is { Enabled: true, Mesh: not null, LightmapIndex: >= -1 and <= MaxLightmapIndex })
            .GroupBy(renderer => renderer.LightmapIndex);
        foreach (var group in byLightmap.OrderBy(group => group.Key))
            BatchLightmap(group.Key, group);
    }

    private void BatchLightmap(int lightmapIndex, IEnumerable<MeshRenderer> sources)
    {
        var batch = new MeshBatch(Transform);
        foreach (var source in sources)
        {
            // With 60,000 vertices present, a mesh of 6,000 would pass the limit, so the batch is
            // emitted and the mesh starts the next one.
            if (batch.VertexCount > 0 && batch.VertexCount + source.Mesh!.VertexCount > MaxVertices)
            {
                MeshBatcherLog.Log("VERT COUNT EXCEEDED..");
                Emit(batch, lightmapIndex);
                batch = new(Transform);
            }
            // Indices 0 to 254 get their UVs moved into the whole lightmap; -1 and 255 keep them.
            batch.Add(source, hasLightmapUvs: lightmapIndex is >= 0 and < MaxLightmapIndex);
            renderersToRemove.Add(source);
        }
        Emit(batch, lightmapIndex);
    }

    private void Emit(MeshBatch batch, int lightmapIndex)
    {
        var child = new SceneObject($"MeshLightmapIndex_{lightmapIndex}_{batch.VertexCount}", Object) { Layer = Object.Layer };
        var renderer = child.Add<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterials) = batch.Finish();
        renderer.LightmapIndex = lightmapIndex;
        MeshBatcherLog.Log("Vert count = " + batch.VertexCount, child.Name);
        MeshBatcherLog.Log("submesh count = " + renderer.Mesh.SubmeshCount, child.Name);
        if (lightmapIndex == -1)
            return;
        // Add has already applied the region to the UVs of indices 0 to 254, so scale 1 and offset
        // 0 keep it from being applied twice.
        var lightmap = child.Add<LightmapSerializer>();
        (lightmap.lightmapIndex, lightmap.lightmapOffset) = (lightmapIndex, new(1, 1, 0, 0));
    }
}
