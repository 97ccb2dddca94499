using System.Numerics;

namespace Engine;

// Copies: references inside the tree lead to the copies, and the name gets "(Clone)" appended.
public sealed partial class SceneObject
{
    /// <summary>
    /// Clones it with all below into the parent, or to the root of the active scene.
    /// All OnCreate hooks run, then all OnEnable, then the call returns.
    /// </summary>
    /// <param name="keepWorld">The copy stands where the original does, else it keeps its local values.</param>
    public SceneObject Copy(SceneObject? parent = null, bool keepWorld = false)
    {
        var copy = MakeCopy();
        if (keepWorld)
            copy.Transform.SetWorldPose(Transform.WorldPosition, Transform.WorldRotation, Transform.WorldScale);
        copy.Enter(parent, keepWorld);
        return copy;
    }

    /// <summary>The same at a place in the world; hooks find it there already.</summary>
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

    /// <summary>A bare object with its own values and placement, in no scene yet.</summary>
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
