using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Draws layered ribbons along its object's path.</summary>
public sealed class Trail : Renderer
{
    private readonly EffectPainter painter = new();
    private readonly EffectMesh mesh = new();
    private readonly Ribbon ribbon = new(0.5f);

    public Trail() => SharedMaterials = [Material.Effect];

    /// <summary>If false, the trail stops growing and the rest expires.</summary>
    public bool Emitting { get; set; } = true;

    /// <summary>The lifetime of each point in seconds.</summary>
    public float Lifetime
    {
        get => ribbon.Lifetime;
        set => ribbon.Lifetime = value;
    }

    /// <summary>The width of the widest ribbon at its head.</summary>
    public float Width { get; set; } = 0.3f;

    /// <summary>Up to four ribbon colours, from the widest to the narrowest.</summary>
    public List<Color> Colors { get; set; } = [Color.White];

    public override Bounds Bounds => ribbon.Widen(new(Transform.WorldPosition, Transform.WorldPosition));

    private protected override Matrix4x4 MeshToWorld => Matrix4x4.Identity;

    /// <summary>Removes the trail recorded so far.</summary>
    public void Clear() => ribbon.Clear();

    protected override void OnEnable()
    {
        base.OnEnable();
        Effects.Add(this);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Effects.Remove(this);
        Clear();
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var trail = (Trail)copy;
        trail.Emitting = Emitting;
        trail.Lifetime = Lifetime;
        trail.Width = Width;
        trail.Colors = [.. Colors];
    }

    internal void Advance() => ribbon.Advance(Clock.Delta, Emitting ? Transform.WorldPosition : null);

    internal override IMesh? MeshFor(Camera camera)
    {
        if (ribbon.IsEmpty)
            return null;
        painter.Begin(mesh, camera, Transform.ToWorld);
        painter.SetColors(CollectionsMarshal.AsSpan(Colors));
        painter.Add(ribbon, Width * painter.Unit);
        return mesh;
    }
}
