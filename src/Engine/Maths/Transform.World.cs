using System.Numerics;

namespace Engine;

// The world transform, computed lazily.
public partial class Transform
{
    // If it is dirty, so are all descendants, and invalidation can stop here.
    private bool isDirty = true;
    private bool isInverseDirty = true;
    private int version = 1;
    private Matrix4x4 toWorld = Matrix4x4.Identity;
    private Matrix4x4 toLocal = Matrix4x4.Identity;
    private Quaternion worldRotation = Quaternion.Identity;

    /// <summary>The local-to-world matrix, for row vectors.</summary>
    public ref readonly Matrix4x4 ToWorld
    {
        get
        {
            Compute();
            return ref toWorld;
        }
    }

    public ref readonly Matrix4x4 ToLocal
    {
        get
        {
            Compute();
            if (isInverseDirty)
            {
                isInverseDirty = false;
                // A zero scale can't be inverted; map everything to the origin.
                if (!Matrix4x4.Invert(toWorld, out toLocal))
                    toLocal = default;
            }
            return ref toLocal;
        }
    }

    /// <summary>Incremented on every change of the world transform, including changes of ancestors.</summary>
    public int Version
    {
        get
        {
            Compute();
            return version;
        }
    }

    public Vector3 WorldPosition
    {
        get => ToWorld.Translation;
        set => LocalPosition = Parent is { } parent ? parent.PointToLocal(value) : value;
    }

    public Quaternion WorldRotation
    {
        get
        {
            Compute();
            return worldRotation;
        }
        set => LocalRotation = Parent is { } parent
            ? Quaternion.Normalize(Quaternion.Conjugate(parent.WorldRotation) * value)
            : value;
    }

    public Vector3 WorldEuler
    {
        get => Angles.ToEuler(WorldRotation);
        set => WorldRotation = Angles.FromEuler(value);
    }

    /// <summary>The scale along its own axes. Exact unless a turned child lies below an uneven scale.</summary>
    public Vector3 WorldScale
    {
        get
        {
            var straight = ToWorld * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(worldRotation));
            return new Vector3(straight.M11, straight.M22, straight.M33);
        }
        set
        {
            var now = WorldScale;
            var scale = LocalScale;
            LocalScale = new Vector3(
                Rescale(scale.X, now.X, value.X), Rescale(scale.Y, now.Y, value.Y), Rescale(scale.Z, now.Z, value.Z));
        }
    }

    /// <summary>Marks the world transforms of this tree as dirty.</summary>
    protected internal void InvalidateWorld()
    {
        if (isDirty)
            return;
        isDirty = true;
        version++;
        var children = Object.Children;
        for (int i = 0; i < children.Count; i++)
            children[i].Transform.InvalidateWorld();
    }

    internal void SetWorldPose(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        WorldRotation = rotation;
        WorldScale = scale;
        WorldPosition = position;
    }

    /// <summary>Keeps the last world transform readable after the object is destroyed.</summary>
    internal void Freeze() => Compute();

    private static float Rescale(float local, float world, float wanted) =>
        world == 0 ? wanted : local * wanted / world;

    private void Compute()
    {
        if (!isDirty)
            return;
        var matrix = Matrix4x4.CreateScale(LocalScale) * Matrix4x4.CreateFromQuaternion(LocalRotation);
        matrix.Translation = LocalPosition;
        if (Parent is { } parent)
        {
            toWorld = matrix * parent.ToWorld;
            worldRotation = parent.worldRotation * LocalRotation;
        }
        else
        {
            toWorld = matrix;
            worldRotation = LocalRotation;
        }
        isDirty = false;
        isInverseDirty = true;
    }
}
