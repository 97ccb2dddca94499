using System.Numerics;
using Engine;

namespace Brask;

/// <summary>Bends the picture around its object, on profiles with distortion. The object's scale is the radius.</summary>
public sealed class DistortionSource : Component
{
    private static readonly UniformName age = "_Age";

    /// <summary>A material of content/shaders/distortion.glsl.</summary>
    public Material Material = null!;

    private MeshRenderer renderer = null!;
    private double enabledAt;

    protected override void OnCreate()
    {
        Object.Layer = GameLayers.Distortion;
        renderer = GetOrAdd<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterials) = (CreateQuad(), [Material]);
    }

    protected override void OnEnable() => enabledAt = Clock.Now;

    protected override void OnLateFrame() => renderer.Overrides().Set(age, (float)(Clock.Now - enabledAt));

    /// <summary>The shader turns it to the camera by its UVs; the positions only give the bounds.</summary>
    private static Mesh CreateQuad()
    {
        var mesh = new Mesh();
        foreach (var corner in (Vector2[])[new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)])
            mesh.Add(new() { Position = new(corner, corner.Y), Uv = corner });
        mesh.AddQuad(0, 1, 2, 3);
        return mesh;
    }
}
