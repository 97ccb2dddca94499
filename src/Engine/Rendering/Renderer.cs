using System.Numerics;

namespace Engine;

/// <summary>Shows something in the world to the cameras that look at its layer.</summary>
public abstract class Renderer : Component, IDrawn
{
    private readonly List<ValueBlock?> blocks = [];
    private Material?[] shared = [];
    private Material?[] own = [];

    /// <summary>The materials by the mesh's parts, common to all that use them. The last one serves further parts too.</summary>
    public Material?[] Shared
    {
        get => shared;
        set => (shared, own) = (value, []);
    }

    /// <summary>The box in the world around what it shows.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>The material of that part as this renderer's own, which it becomes with the first call.</summary>
    public Material Own(int part = 0)
    {
        if (own.Length <= part)
            Array.Resize(ref own, part + 1);
        return own[part] ??= (MaterialOf(part) ?? throw new InvalidOperationException($"{this} has no material {part}")).Copy();
    }

    /// <summary>Values that count for this renderer alone and touch no material.</summary>
    public ValueBlock Block(int part = 0)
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
        ((Renderer)copy).shared = shared;
    }

    DrawPlace? IDrawn.PlaceFor(Camera? camera)
    {
        if (camera is null || (camera.LayerMask & 1 << Object.Layer) == 0 || MaterialOf(0) is not { } material)
            return null;
        var bounds = Bounds;
        if (!camera.Sees(bounds))
            return null;
        bool isSolid = material.Shader.Passes[0].Blend is null;
        if (Canvases.Around(Object) is var (canvas, sortOrder))
            return canvas.IsOn && canvas.Camera == camera ? new(DrawStage.Canvas, sortOrder, isSolid ? float.Epsilon : 0) : null;
        float distance = Vector3.Dot(bounds.Center - camera.Transform.WorldPosition, camera.Transform.Forward);
        return new(isSolid ? DrawStage.Solid : DrawStage.Clear, material.Queue, distance);
    }

    void IDrawn.Draw(Camera? camera)
    {
        if (MeshFor(camera!) is not { } mesh)
            return;
        var joints = JointRows;
        for (int part = 0; part < mesh.PartCount; part++)
            if (MaterialOf(part) is { } material)
                MeshPainter.Draw(mesh, part, material, part < blocks.Count ? blocks[part] : null, MeshToWorld, joints);
    }

    private Material? MaterialOf(int part) =>
        part < own.Length && own[part] is { } mine ? mine
        : shared.Length == 0 ? null
        : shared[Math.Min(part, shared.Length - 1)];
}
