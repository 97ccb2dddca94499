namespace Engine;

// Activation and destruction.
public sealed partial class SceneObject
{
    private bool active = true;
    private bool activeInTree;
    private bool isBeingDestroyed;

    /// <summary>The object's own flag, regardless of its ancestors.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || Destroyed)
                return;
            active = value;
            RefreshActive();
            parent?.Transform.ChildrenChanged();
        }
    }

    /// <summary>True if it is in a scene and it and all its ancestors are active.</summary>
    public bool ActiveInTree => activeInTree;

    private bool ShouldBeActive =>
        active && !isBeingDestroyed && (parent is null ? rootOf is not null : parent.activeInTree);

    /// <summary>Marks the tree for destruction at the next removal point. It stays usable until then.</summary>
    public void Destroy() => DestroyQueue.Mark(this);

    public void DestroyNow()
    {
        if (Destroyed || isBeingDestroyed)
            return;
        isBeingDestroyed = true;
        RunDisableHooks();
        RunDestroyHooks();
        FinishDestroy();
    }

    /// <summary>Whether it or an ancestor is marked for destruction.</summary>
    public bool IsMarkedInTree()
    {
        for (var at = this; at is not null; at = at.parent)
            if (at.MarkedForDestroy)
                return true;
        return false;
    }

    /// <summary>Recomputes ActiveInTree for the tree and runs the resulting hooks.</summary>
    internal void RefreshActive()
    {
        if (activeInTree == ShouldBeActive)
            return;
        var changed = ListPool<SceneObject>.Rent();
        MarkActive(changed);
        if (activeInTree)
            Activate(changed);
        else
            Deactivate(changed);
        ListPool<SceneObject>.Return(changed);
    }

    private void MarkActive(List<SceneObject> changed)
    {
        if (activeInTree == ShouldBeActive)
            return;
        activeInTree = !activeInTree;
        changed.Add(this);
        for (int i = 0; i < children.Count; i++)
            children[i].MarkActive(changed);
    }

    private static void Activate(List<SceneObject> tree)
    {
        foreach (var item in tree)
            foreach (var component in item.components)
                component.Create();
        foreach (var item in tree)
            foreach (var component in item.components)
                component.Refresh();
    }

    private static void Deactivate(List<SceneObject> tree)
    {
        var running = ListPool<HostedOperation>.Rent();
        foreach (var item in tree)
        {
            // An ancestor's hook may have moved it to an active parent.
            if (item.activeInTree)
                continue;
            if (item.hosted is not null)
                running.AddRange(item.hosted);
            foreach (var component in item.components)
                component.Refresh();
        }
        HostedOperation.HaltAll(running, Ending.Destroyed);
        ListPool<HostedOperation>.Return(running);
    }

    private void RunDisableHooks()
    {
        var tree = ListPool<SceneObject>.Rent();
        MarkActive(tree);
        // Visit the whole tree: an OnDisable that destroys objects may find it half deactivated.
        tree.Clear();
        Flatten(tree);
        Deactivate(tree);
        ListPool<SceneObject>.Return(tree);
    }

    private void RunDestroyHooks()
    {
        // Hooks may add to the tree being destroyed; those additions are destroyed too.
        var dying = ListPool<Component>.Rent();
        do
        {
            dying.Clear();
            BeginDestroy(dying);
            foreach (var component in dying)
                component.RunDestroy();
        }
        while (dying.Count > 0);
        ListPool<Component>.Return(dying);
    }

    private void BeginDestroy(List<Component> fresh)
    {
        isBeingDestroyed = true;
        foreach (var component in components)
            if (component.BeginDestroy())
                fresh.Add(component);
        foreach (var child in children)
            child.BeginDestroy(fresh);
    }

    private void FinishDestroy()
    {
        Siblings?.Remove(this);
        parent?.Transform.ChildrenChanged();
        var tree = ListPool<SceneObject>.Rent();
        Flatten(tree);
        foreach (var dead in tree)
            dead.Transform.Freeze();
        foreach (var dead in tree)
        {
            dead.Destroyed = true;
            foreach (var component in dead.components)
                component.Destroyed = true;
            // Clear the references, so that a leftover reference to a destroyed object keeps nothing else alive.
            dead.components.Clear();
            dead.children.Clear();
        }
        ListPool<SceneObject>.Return(tree);
    }
}
