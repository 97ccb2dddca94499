using System.Numerics;

namespace Engine;

/// <summary>An object's placement: y up, z forward, x right; angles in degrees.</summary>
public partial class Transform
{
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Vector3? givenEuler = Vector3.Zero;

    internal Transform(SceneObject owner) => Object = owner;

    public SceneObject Object { get; }

    public Transform? Parent => Object.Parent?.Transform;

    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value || Object.Destroyed)
                return;
            localPosition = value;
            OnLocalChanged();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation == value || Object.Destroyed)
                return;
            localRotation = value;
            givenEuler = null;
            OnLocalChanged();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value || Object.Destroyed)
                return;
            localScale = value;
            OnLocalChanged();
        }
    }

    /// <summary>
    /// Euler angles, applied about z, then x, then y, and read back in [0, 360). Assigned angles are kept rather than
    /// derived from the rotation, so that one can be changed alone.
    /// </summary>
    public Vector3 LocalEuler
    {
        get => givenEuler ?? Angles.ToEuler(localRotation);
        set
        {
            if (Object.Destroyed)
                return;
            LocalRotation = Angles.FromEuler(value);
            givenEuler = new Vector3(Angles.Wrap(value.X), Angles.Wrap(value.Y), Angles.Wrap(value.Z));
        }
    }

    /// <summary>Copies its local values to a clone's transform.</summary>
    protected internal virtual void CopyTo(Transform copy)
    {
        copy.localPosition = localPosition;
        copy.localRotation = localRotation;
        copy.givenEuler = givenEuler;
        copy.localScale = localScale;
    }

    /// <summary>Called when its local values change.</summary>
    protected internal virtual void OnLocalChanged() => InvalidateWorld();

    /// <summary>Called when it gets another parent.</summary>
    protected internal virtual void ParentChanged() => InvalidateWorld();

    /// <summary>Called when children are added, removed, reordered, activated or deactivated.</summary>
    protected internal virtual void ChildrenChanged() { }
}
