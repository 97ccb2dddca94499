namespace Engine;

public sealed partial class SceneObject
{
    /// <summary>
    /// Clones it with all below into the parent, or to the root of the active scene. References inside the tree
    /// lead to the copies. All OnCreate hooks run, then all OnEnable, then the call returns.
    /// </summary>
    public SceneObject Copy(SceneObject? parent = null, bool keepWorld = false)
    {
        var copy = Copier.Clone(this);
        copy.name += "(Clone)";
        if (keepWorld)
            copy.Transform.TakeWorldPlace(Transform.WorldPosition, Transform.WorldRotation, Transform.WorldScale);
        if (parent is null || !parent.Destroyed)
            copy.MoveTo(parent, parent is null ? Scenes.Active : null, keepWorld);
        return copy;
    }

    /// <summary>A bare object with its own values and placement, in no scene yet.</summary>
    internal SceneObject CloneBare()
    {
        var copy = new SceneObject(name, Rect is not null) { tag = tag, layer = layer, active = active };
        Transform.CopyTo(copy.Transform);
        return copy;
    }

    internal void AdoptClone(SceneObject child) => child.Place(this, null);
}
