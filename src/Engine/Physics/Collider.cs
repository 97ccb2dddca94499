using System.Numerics;

namespace Engine;

/// <summary>A shape for raycasts, overlap tests and triggers. There is no collision response.</summary>
public class Collider : Component
{
    private WorldShape worldShape;
    private int placed = -1;

    public ColliderShape Shape
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The centre in local space, like the other dimensions.</summary>
    public Vector3 Center
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>The size of a box.</summary>
    public Vector3 Size
    {
        get;
        set => Set(ref field, value);
    } = Vector3.One;

    /// <summary>The radius of a sphere or capsule.</summary>
    public float Radius
    {
        get;
        set => Set(ref field, value);
    } = 0.5f;

    /// <summary>The height of an upright capsule, including its caps.</summary>
    public float Height
    {
        get;
        set => Set(ref field, value);
    } = 2;

    /// <summary>Whether triggers detect it.</summary>
    public bool Moving { get; set; }

    /// <summary>The current shape in world space.</summary>
    internal ref readonly WorldShape WorldShape
    {
        get
        {
            int version = Transform.Version;
            if (placed != version)
            {
                placed = version;
                worldShape = WorldShape.Of(this);
            }
            return ref worldShape;
        }
    }

    protected override void OnEnable() => Physics.Add(this);

    protected override void OnDisable() => Physics.Remove(this);

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var other = (Collider)copy;
        other.Shape = Shape;
        other.Center = Center;
        other.Size = Size;
        other.Radius = Radius;
        other.Height = Height;
        other.Moving = Moving;
    }

    private void Set<T>(ref T field, T value)
    {
        field = value;
        placed = -1;
    }
}
