namespace Engine;

// Parents, children and scenes.
public sealed partial class SceneObject
{
    private readonly SnapshotList<SceneObject> children = new();
    private SceneObject? parent;
    private Scene? rootOf;

    public SceneObject? Parent => parent.Live();

    public SnapshotList<SceneObject> Children => children;

    /// <summary>The scene of its root; null in a template.</summary>
    public Scene? Scene => Root.rootOf;

    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Destroyed || isBeingDestroyed || Siblings is not { } siblings)
                return;
            int index = Math.Clamp(value, 0, siblings.Count - 1);
            if (siblings.IndexOf(this) == index)
                return;
            siblings.Remove(this);
            siblings.Insert(index, this);
            parent?.Transform.ChildrenChanged();
        }
    }

    private SceneObject Root
    {
        get
        {
            var at = this;
            while (at.parent is { } above)
                at = above;
            return at;
        }
    }

    private SnapshotList<SceneObject>? Siblings => parent is null ? rootOf?.Roots : parent.children;

    /// <summary>
    /// Moves it to another parent, or to the root of the active scene, keeping either its world placement or its local
    /// values.
    /// </summary>
    public void SetParent(SceneObject? parent, bool keepWorld = false)
    {
        if (Destroyed || isBeingDestroyed || parent is { Destroyed: true })
            return;
        if (parent is not null && parent.IsWithin(this))
            throw new ArgumentException($"{parent.Path} lies below {Path} and can't become its parent");
        if (parent == this.parent)
            return;
        // An object detached from a template stays outside all scenes.
        MoveTo(parent, parent is null && Scene is not null ? Scenes.Active : null, keepWorld);
    }

    /// <summary>Moves all children to the root of the scene immediately.</summary>
    public void DetachChildren()
    {
        foreach (var child in children)
            child.SetParent(null, keepWorld: true);
    }

    /// <summary>Keeps its tree alive across non-additive scene loads.</summary>
    public void Persist()
    {
        var root = Root;
        if (!Destroyed && root.rootOf is not null)
            root.MoveTo(null, Scenes.Persistent, keepWorld: false);
    }

    public bool IsWithin(SceneObject other)
    {
        for (var at = this; at is not null; at = at.parent)
            if (at == other)
                return true;
        return false;
    }

    internal void MoveTo(SceneObject? newParent, Scene? scene, bool keepWorld)
    {
        var (position, rotation, scale) = keepWorld
            ? (Transform.WorldPosition, Transform.WorldRotation, Transform.WorldScale)
            : default;
        var oldParent = parent;
        Siblings?.Remove(this);
        Place(newParent, scene);
        Transform.ParentChanged();
        if (keepWorld)
            Transform.SetWorldPose(position, rotation, scale);
        oldParent?.Transform.ChildrenChanged();
        RefreshActive();
    }

    private void Place(SceneObject? newParent, Scene? scene)
    {
        parent = newParent;
        rootOf = scene;
        Siblings?.Add(this);
        newParent?.Transform.ChildrenChanged();
    }

    /// <summary>Collects this object and its descendants, parents first.</summary>
    internal void Flatten(List<SceneObject> into)
    {
        into.Add(this);
        for (int i = 0; i < children.Count; i++)
            children[i].Flatten(into);
    }
}
