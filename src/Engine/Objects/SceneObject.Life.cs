namespace Engine;

// Activation and destruction.
public sealed partial class SceneObject
{
    private bool active = true;
    private bool activeInTree;
    private bool condemned;

    /// <summary>Its own switch.</summary>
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

    /// <summary>True when it and all above are active, in a scene.</summary>
    public bool ActiveInTree => activeInTree;

    /// <summary>Its removal has begun: it takes part in nothing any more.</summary>
    internal bool Condemned => condemned;

    private bool ShouldBeActive =>
        active && !condemned && (parent is null ? rootOf is not null : parent.activeInTree);

    /// <summary>Marks it and all below for the next removal point; until then it stays whole.</summary>
    public void Destroy() => Removal.Mark(this);

    public void DestroyNow()
    {
        if (Destroyed || condemned)
            return;
        condemned = true;
        RunDisableHooks();
        RunDestroyHooks();
        Bury();
    }

    /// <summary>Marked itself, or below something marked.</summary>
    internal bool IsDoomed()
    {
        for (var at = this; at is not null; at = at.parent)
            if (at.Doomed)
                return true;
        return false;
    }

    /// <summary>Brings the effective flag and the hooks of the whole tree in line with the own flags.</summary>
    internal void RefreshActive()
    {
        if (activeInTree == ShouldBeActive)
            return;
        var changed = ListPool<SceneObject>.Take();
        MarkActive(changed);
        if (activeInTree)
            Wake(changed);
        else
            PutToSleep(changed);
        ListPool<SceneObject>.Give(changed);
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

    private static void Wake(List<SceneObject> tree)
    {
        foreach (var one in tree)
            foreach (var component in one.components)
                component.Create();
        foreach (var one in tree)
            foreach (var component in one.components)
                component.Refresh();
    }

    private static void PutToSleep(List<SceneObject> tree)
    {
        var running = ListPool<HostedOperation>.Take();
        foreach (var one in tree)
        {
            // A hook of those above may have moved it to where it stays awake.
            if (one.activeInTree)
                continue;
            if (one.hosted is not null)
                running.AddRange(one.hosted);
            foreach (var component in one.components)
                component.Refresh();
        }
        HostedOperation.HaltAll(running, Ending.Destroyed);
        ListPool<HostedOperation>.Give(running);
    }

    private void RunDisableHooks()
    {
        var tree = ListPool<SceneObject>.Take();
        MarkActive(tree);
        // Not only what this call switched off: an OnDisable that destroys may find a tree that is halfway there.
        tree.Clear();
        Flatten(tree);
        PutToSleep(tree);
        ListPool<SceneObject>.Give(tree);
    }

    private void RunDestroyHooks()
    {
        // Hooks may add to the dying tree: what they add goes with it.
        var dying = ListPool<Component>.Take();
        do
        {
            dying.Clear();
            Condemn(dying);
            foreach (var component in dying)
                component.RunDestroy();
        }
        while (dying.Count > 0);
        ListPool<Component>.Give(dying);
    }

    private void Condemn(List<Component> fresh)
    {
        condemned = true;
        foreach (var component in components)
            if (component.Condemn())
                fresh.Add(component);
        foreach (var child in children)
            child.Condemn(fresh);
    }

    private void Bury()
    {
        Siblings?.Remove(this);
        parent?.Transform.ChildrenChanged();
        var tree = ListPool<SceneObject>.Take();
        Flatten(tree);
        foreach (var dead in tree)
            dead.Transform.Freeze();
        foreach (var dead in tree)
        {
            dead.Destroyed = true;
            foreach (var component in dead.components)
                component.Destroyed = true;
            // Whoever still holds one of them finds nothing dead through it, and keeps nothing else in memory.
            dead.components.Clear();
            dead.children.Clear();
        }
        ListPool<SceneObject>.Give(tree);
    }
}
