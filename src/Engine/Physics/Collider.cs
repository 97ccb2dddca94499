using System.Numerics;

namespace Engine;

/// <summary>A body that rays, spheres and trigger volumes find. Nothing ever falls or bumps into it.</summary>
public class Collider : Component
{
    private WorldShape worldShape;
    private int placed = -1;

    public ColliderShape Shape
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Its middle, in the space of its object like all that follows.</summary>
    public Vector3 Center
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Of a box.</summary>
    public Vector3 Size
    {
        get;
        set => Set(ref field, value);
    } = Vector3.One;

    /// <summary>Of a sphere or capsule.</summary>
    public float Radius
    {
        get;
        set => Set(ref field, value);
    } = 0.5f;

    /// <summary>Of a capsule that stands upright, with its round ends.</summary>
    public float Height
    {
        get;
        set => Set(ref field, value);
    } = 2;

    /// <summary>Trigger volumes feel it come and go.</summary>
    public bool Moving { get; set; }

    /// <summary>As it lies in the world now.</summary>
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
        (other.Shape, other.Center, other.Size, other.Radius, other.Height, other.Moving) = (Shape, Center, Size, Radius, Height, Moving);
    }

    private void Set<T>(ref T field, T value)
    {
        field = value;
        placed = -1;
    }
}
