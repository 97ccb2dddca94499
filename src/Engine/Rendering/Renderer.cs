using System.Numerics;

namespace Engine;

/// <summary>Shows something in the world to the cameras that look at its layer.</summary>
public abstract class Renderer : Component, IDrawable
{
    private static readonly UniformName lightmapped = "Lightmapped";
    private static readonly UniformName lightmap = "lightmap";
    private static readonly UniformName lightmapScaleOffset = "lightmapPlace";

    private readonly List<UniformOverrides?> blocks = [];
    private Material?[] shared = [];
    private Material?[] own = [];

    /// <summary>The materials by the mesh's parts, common to all that use them. The last one serves further parts too.</summary>
    public Material?[] SharedMaterials
    {
        get => shared;
        set => (shared, own) = (value, []);
    }

    /// <summary>Light that was painted beforehand, laid on by the mesh's texture places.</summary>
    public Texture? Lightmap { get; set; }

    /// <summary>Its part of the lightmap: width and height, then left and upper edge, as fractions.</summary>
    public Vector4 LightmapScaleOffset { get; set; } = new(1, 1, 0, 0);

    /// <summary>The box in the world around what it shows.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>The material of that part as this renderer's own, which it becomes with the first call.</summary>
    public Material OwnMaterial(int part = 0)
    {
        if (own.Length <= part)
            Array.Resize(ref own, part + 1);
        return own[part] ??= (MaterialOf(part) ?? throw new InvalidOperationException($"{this} has no material {part}")).Copy();
    }

    /// <summary>Values that count for this renderer alone and touch no material.</summary>
    public UniformOverrides Overrides(int part = 0)
    {
        while (blocks.Count <= part)
            blocks.Add(null);
        return blocks[part] ??= new();
    }

    /// <summary>What that camera sees of it; null shows nothing.</summary>
    internal abstract IMesh? MeshFor(Camera camera);

    /// <summary>From the mesh to the world, unless joints lead there.</summary>
    private protected virtual Matrix4x4 MeshToWorld => Transform.ToWorld;

    /// <summary>Three rows a joint for meshes that bend; none for those that move as one with the object.</summary>
    private protected virtual ReadOnlySpan<Vector4> JointRows => [];

    protected override void OnEnable() => Cameras.Add(this);

    protected override void OnDisable() => Cameras.Remove(this);

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var renderer = (Renderer)copy;
        (renderer.shared, renderer.Lightmap, renderer.LightmapScaleOffset) = (shared, Lightmap, LightmapScaleOffset);
        renderer.own = [.. own.Select(material => material?.Copy())];
    }

    DrawSortKey? IDrawable.GetSortKey(Camera? camera)
    {
        if (MaterialOf(0) is not { } material)
            return null;
        var stage = material.Shader.Passes is [{ Blend: null }, ..] ? DrawStage.Opaque : DrawStage.Transparent;
        if (Canvases.FindEnclosing(Object) is var (canvas, order))
            // After all graphics of that order, and what lets light through after what doesn't.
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
        if (Canvases.FindEnclosing(Object) is var (canvas, _))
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
