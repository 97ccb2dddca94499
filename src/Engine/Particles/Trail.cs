using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Leaves ribbons behind on its way through the world, one over another.</summary>
public sealed class Trail : Renderer
{
    private readonly EffectPainter painter = new();
    private readonly EffectMesh mesh = new();
    private readonly Ribbon ribbon = new(0.5f);

    public Trail() => SharedMaterials = [Material.Effect];

    /// <summary>Off, no more of the way is shown; what is there vanishes in its time.</summary>
    public bool Emitting { get; set; } = true;

    /// <summary>How long each stretch of the way stays in sight, in seconds.</summary>
    public float Lifetime
    {
        get => ribbon.Lifetime;
        set => ribbon.Lifetime = value;
    }

    /// <summary>Of the widest ribbon where it begins.</summary>
    public float Width { get; set; } = 0.3f;

    /// <summary>Of the ribbons, from the widest to the narrowest; at most four.</summary>
    public List<Color> Colors { get; set; } = [Color.White];

    public override Bounds Bounds => ribbon.Widen(new(Transform.WorldPosition, Transform.WorldPosition));

    private protected override Matrix4x4 MeshToWorld => Matrix4x4.Identity;

    /// <summary>Forgets the way so far.</summary>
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
        (trail.Emitting, trail.Lifetime, trail.Width, trail.Colors) = (Emitting, Lifetime, Width, [.. Colors]);
    }

    /// <summary>Step 10 of each frame.</summary>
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
