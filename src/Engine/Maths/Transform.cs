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
    /// Turns about z, then x, then y. Read back, each angle lies in [0, 360). Angles that were set come back as they
    /// were, not as another triple for the same rotation: so one of them can be changed alone.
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

    /// <summary>Hands its own values to the transform of a fresh copy.</summary>
    protected internal virtual void CopyTo(Transform copy)
    {
        copy.localPosition = localPosition;
        copy.localRotation = localRotation;
        copy.givenEuler = givenEuler;
        copy.localScale = localScale;
    }

    /// <summary>Its own values changed, not only those of something above it.</summary>
    protected internal virtual void OnLocalChanged() => InvalidateWorld();

    /// <summary>It hangs below another parent now.</summary>
    protected internal virtual void ParentChanged() => InvalidateWorld();

    /// <summary>Its children came, went, were reordered, or switched on or off.</summary>
    protected internal virtual void ChildrenChanged() { }
}
