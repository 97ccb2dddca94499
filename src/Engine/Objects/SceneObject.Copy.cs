using System.Numerics;

namespace Engine;

// Cloning. References within the tree are remapped, and "(Clone)" is appended to the name.
public sealed partial class SceneObject
{
    /// <summary>
    /// Clones the tree into the parent, or into the active scene. All OnCreate hooks and then all OnEnable hooks run before
    /// it returns.
    /// </summary>
    /// <param name="keepWorld">Keeps the world placement instead of the local values.</param>
    public SceneObject Copy(SceneObject? parent = null, bool keepWorld = false)
    {
        var copy = MakeCopy();
        if (keepWorld)
            copy.Transform.SetWorldPose(Transform.WorldPosition, Transform.WorldRotation, Transform.WorldScale);
        copy.Enter(parent, keepWorld);
        return copy;
    }

    /// <summary>Clones the tree at a world position and rotation, which are set before any hook runs.</summary>
    public SceneObject Copy(SceneObject? parent, Vector3 position, Quaternion rotation)
    {
        var copy = MakeCopy();
        copy.active = false;
        copy.Enter(parent, keepWorld: false);
        copy.Transform.WorldRotation = rotation;
        copy.Transform.WorldPosition = position;
        copy.Active = active;
        return copy;
    }

    /// <summary>Makes the copied children roots of a scene: all are created before the first is enabled.</summary>
    internal void CopyChildrenInto(Scene scene)
    {
        var woken = ListPool<SceneObject>.Rent();
        foreach (var child in Copier.Clone(this).children)
        {
            child.parent!.children.Remove(child);
            child.Place(null, scene);
            child.Transform.ParentChanged();
            child.MarkActive(woken);
        }
        Activate(woken);
        ListPool<SceneObject>.Return(woken);
    }

    /// <summary>Clones only the object's own values and transform, outside any scene.</summary>
    internal SceneObject CloneBare()
    {
        var copy = new SceneObject(name, Rect is not null) { tag = tag, layer = layer, active = active };
        Transform.CopyTo(copy.Transform);
        return copy;
    }

    internal void AdoptClone(SceneObject child) => child.Place(this, null);

    private SceneObject MakeCopy()
    {
        var copy = Copier.Clone(this);
        copy.name += "(Clone)";
        return copy;
    }

    private void Enter(SceneObject? parent, bool keepWorld)
    {
        if (parent is { Destroyed: true })
            FinishDestroy();
        else
            MoveTo(parent, parent is null ? Scenes.Active : null, keepWorld);
    }
}
