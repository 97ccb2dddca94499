using System.Numerics;
using Engine;

namespace Brask;

/// <summary>
/// Scatters glints over a rectangle around its object. Place it just above the water and below the banks, which then
/// hide the glints that fall on land.
/// </summary>
public sealed class WaterRipples : Component
{
    private static readonly UniformName time = "_Time";
    private static readonly Vector2[] lozenge = [new(-1, 0), new(0, -1), new(1, 0), new(0, 1)];

    public Vector2 Size = new(50, 50);
    public float GlintsPerSquareMetre = 0.3f;
    public Material Material = null!;

    private MeshRenderer renderer = null!;

    protected override void OnCreate()
    {
        renderer = GetOrAdd<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterials) = (CreateMesh(), [Material]);
    }

    protected override void OnLateFrame() => renderer.Overrides().Set(time, (float)Clock.SceneNow);

    /// <summary>A glint's vertices all lie at its centre. The UV is the corner, and the glow is the phase.</summary>
    private Mesh CreateMesh()
    {
        var mesh = new Mesh();
        var random = new Random(1);
        for (int i = 0; i < Size.X * Size.Y * GlintsPerSquareMetre; i++)
        {
            var center = new Vector3((random.NextSingle() - 0.5f) * Size.X, 0, (random.NextSingle() - 0.5f) * Size.Y);
            float phase = random.NextSingle();
            int first = mesh.VertexCount;
            foreach (var corner in lozenge)
                mesh.Add(new() { Position = center, Uv = corner, Glow = phase });
            mesh.AddQuad(first, first + 1, first + 2, first + 3);
        }
        return mesh;
    }
}
