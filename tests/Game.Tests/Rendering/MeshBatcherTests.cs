/*
 * Checks how MeshBatcher2 joins the meshes of a group into few large ones. Add hangs small pieces
 * under the group, the batcher appends the merged objects as further children, and the tests read
 * those.
 */
using System.Numerics;
using Engine;

namespace Brask.Tests.Rendering;

public sealed class MeshBatcherTests : RenderingTest
{
    private readonly SceneObject group = new("MergeGroup", new("level"));

    [Fact]
    public void Meshes_merge_by_lightmap_and_size_past_renderers_without_a_mesh()
    {
        // The first and third piece would make 70,000 vertices together and stay apart, and the
        // later 3 join the 30,000. The pieces without a mesh or switched off add nothing.
        Add(40_000);
        Add(3).Mesh = null;
        Add(30_000);
        Add(3);
        Add(3).Enabled = false;
        var lit = Add(6);
        (lit.LightmapIndex, lit.LightmapScaleOffset) = (2, new(0.5f, 0.5f, 0.25f, 0));

        MeshBatcher2.FindAndMerge(group.Parent!);

        // The six pieces added above come first among the children. Adding another means changing
        // this number.
        var merged = group.Children.Skip(6).ToList();
        Assert.Equal(["MeshLightmapIndex_-1_40000", "MeshLightmapIndex_-1_30003", "MeshLightmapIndex_2_6"], merged.Select(child => child.Name));
        Assert.Equal([null, null, 2], merged.Select(child => child.Get<LightmapSerializer>()?.lightmapIndex));
        // The lightmap's scale and offset are worked into the coordinates: 1 * 0.5 + 0.25 = 0.75.
        Assert.Equal(new(0.75f, 0), merged[2].Get<MeshRenderer>()!.Mesh!.Vertices[1].Uv);
    }

    [Fact]
    public void A_mirrored_mesh_keeps_its_faces_outward()
    {
        // A negative scale on one axis turns a triangle's corners the other way round. Unless the
        // batcher reverses their order, the cross product below points to -Z.
        Add(3).Transform.LocalScale = new(-1, 1, 1);

        group.Add<MeshBatcher2>().Batch();

        var mesh = group.Children.Last().Get<MeshRenderer>()!.Mesh!;
        var corners = mesh.Indices.ToArray().Select(index => mesh.Vertices[index].Position).ToList();
        Assert.Equal(Vector3.UnitZ, Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]));
    }

    private MeshRenderer Add(int vertices)
    {
        var renderer = new SceneObject("piece", group).Add<MeshRenderer>();
        renderer.Mesh = new();
        // Lays the vertices out in two columns, so the first three form a triangle facing +Z. At
        // least 3 are needed.
        for (int i = 0; i < vertices; i++)
            renderer.Mesh.Add(new() { Position = new(i % 2, i / 2, 0), Normal = Vector3.UnitZ, Uv = new(i % 2, 0) });
        renderer.Mesh.AddTriangle(0, 1, 2);
        return renderer;
    }
}
