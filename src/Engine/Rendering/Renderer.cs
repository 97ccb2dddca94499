using System.Numerics;

namespace Engine;

/// <summary>Draws something in the world for the cameras that see its layer.</summary>
public abstract class Renderer : Component, IDrawable
{
    private static readonly UniformName inCanvas = "InCanvas";
    private static readonly UniformName lightmapped = "Lightmapped";
    private static readonly UniformName lightmap = "lightmap";
    private static readonly UniformName lightmapScaleOffset = "lightmapPlace";

    private readonly List<UniformOverrides?> blocks = [];
    private Material?[] shared = [];
    private Material?[] own = [];

    /// <summary>The shared materials by submesh. The last one is also used for any further submeshes.</summary>
    public Material?[] SharedMaterials
    {
        get => shared;
        set => (shared, own) = (value, []);
    }

    /// <summary>Baked lighting, sampled with the mesh's UVs.</summary>
    public Texture? Lightmap { get; set; }

    /// <summary>Which of its level's lightmaps that is, for tools; -1 for none.</summary>
    public int LightmapIndex { get; set; } = -1;

    /// <summary>Its region of the lightmap as fractions: width, height, left and top.</summary>
    public Vector4 LightmapScaleOffset { get; set; } = new(1, 1, 0, 0);

    /// <summary>The world-space bounding box.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>Returns this renderer's private material for a submesh, copying the shared one on the first call.</summary>
    public Material OwnMaterial(int part = 0)
    {
        if (own.Length <= part)
            Array.Resize(ref own, part + 1);
        return own[part] ??= (MaterialOf(part) ?? throw new InvalidOperationException($"{this} has no material {part}")).Copy();
    }

    /// <summary>The per-renderer uniform overrides for a submesh. They don't modify the material.</summary>
    public UniformOverrides Overrides(int part = 0)
    {
        while (blocks.Count <= part)
            blocks.Add(null);
        return blocks[part] ??= new();
    }

    /// <summary>The mesh to draw for that camera, or null.</summary>
    internal abstract IMesh? MeshFor(Camera camera);

    /// <summary>The mesh-to-world matrix of a rigid mesh.</summary>
    private protected virtual Matrix4x4 MeshToWorld => Transform.ToWorld;

    /// <summary>Three matrix rows per joint for a skinned mesh; empty for a rigid one.</summary>
    private protected virtual ReadOnlySpan<Vector4> JointRows => [];

    protected override void OnEnable() => Cameras.Add(this);

    protected override void OnDisable() => Cameras.Remove(this);

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var renderer = (Renderer)copy;
        renderer.shared = shared;
        renderer.Lightmap = Lightmap;
        renderer.LightmapScaleOffset = LightmapScaleOffset;
        renderer.LightmapIndex = LightmapIndex;
        renderer.own = [.. own.Select(material => material?.Copy())];
    }

    DrawSortKey? IDrawable.GetSortKey(Camera? camera)
    {
        if (MaterialOf(0) is not { } material)
            return null;
        var stage = material.Shader.Passes is [{ Blend: null }, ..] ? DrawStage.Opaque : DrawStage.Transparent;
        if (Canvases.FindEnclosing(Object) is var (canvas, order))
            // Draw after all graphics of that sort order, opaque before transparent.
            return canvas.IsActive && canvas.Camera == camera ? new(DrawStage.Canvas, order, stage == DrawStage.Opaque ? 0 : -1) : null;
        if (camera is null || (camera.LayerMask & 1 << Object.Layer) == 0 || (camera.OpaqueOnly && stage != DrawStage.Opaque))
            return null;
        var bounds = Bounds;
        return camera.IsInFrustum(bounds)
            ? new(stage, material.Queue, Vector3.Dot(bounds.Center - camera.Transform.WorldPosition, camera.Transform.Forward))
            : null;
    }

    void IDrawable.Draw(Camera? camera)
    {
        var enclosing = Canvases.FindEnclosing(Object);
        ShaderGlobals.View.Set(inCanvas, enclosing is not null);
        if (enclosing is var (canvas, _))
            MeshPainter.BeginOverCanvas(camera = canvas.ModelCamera);
        if (MeshFor(camera!) is not { } mesh)
            return;
        ShaderGlobals.View.Set(lightmapped, Lightmap is not null);
        if (Lightmap is not null)
        {
            ShaderGlobals.View.Set(lightmap, Lightmap);
            ShaderGlobals.View.Set(lightmapScaleOffset, LightmapScaleOffset);
        }
        var joints = JointRows;
        for (int part = 0; part < mesh.SubmeshCount; part++)
            if (MaterialOf(part) is { } material)
                MeshPainter.Draw(mesh, part, material, part < blocks.Count ? blocks[part] : null, MeshToWorld, joints);
    }

    private Material? MaterialOf(int part) =>
        part < own.Length && own[part] is { } mine ? mine
        : shared.Length == 0 ? null
        : shared[Math.Min(part, shared.Length - 1)];
}
