namespace Engine;

// Look-ups by class, base class or interface: own object first, then depth-first in child order.
public sealed partial class SceneObject
{
    public T? Get<T>() where T : class
    {
        for (int i = 0; i < components.Count; i++)
            if (components[i] is T found)
                return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>Refills the list with its own components of that type.</summary>
    public void GetAll<T>(List<T> into) where T : class
    {
        into.Clear();
        Collect(into);
    }

    /// <summary>Finds the nearest match on this object or an ancestor.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var at = this; at is not null; at = at.parent)
            if (at.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>Finds the first match on this object or a descendant. Inactive objects are skipped by default.</summary>
    public T? GetInChildren<T>(bool inactive = false) where T : class
    {
        if (!inactive && !activeInTree)
            return null;
        if (Get<T>() is { } own)
            return own;
        for (int i = 0; i < children.Count; i++)
            if (children[i].GetInChildren<T>(inactive) is { } found)
                return found;
        return null;
    }

    /// <summary>Refills the list with all matches on this object and its descendants.</summary>
    public void GetAllInChildren<T>(List<T> into, bool inactive = false) where T : class
    {
        into.Clear();
        CollectBelow(into, inactive);
    }

    /// <summary>Finds the first object with that name, starting with this one.</summary>
    public SceneObject? FindDescendant(string name, bool inactive = false)
    {
        if (!inactive && !activeInTree)
            return null;
        if (this.name == name)
            return this;
        for (int i = 0; i < children.Count; i++)
            if (children[i].FindDescendant(name, inactive) is { } found)
                return found;
        return null;
    }

    public SceneObject Child(int index) => children[index];

    /// <summary>Follows names separated by "/"; ".." leads up.</summary>
    public SceneObject? Child(string path)
    {
        var at = this;
        foreach (var part in path.AsSpan().Split('/'))
        {
            at = at.Step(path.AsSpan(part));
            if (at is null)
                return null;
        }
        return at;
    }

    /// <summary>The active object that the name or path leads to, at or below this one.</summary>
    internal SceneObject? FindPath(string path)
    {
        int slash = path.IndexOf('/');
        if (slash < 0)
            return FindDescendant(path);
        if (slash == 0)
            return Follow(path[1..]);
        if (!activeInTree)
            return null;
        if (Follow(path) is { } found)
            return found;
        for (int i = 0; i < children.Count; i++)
            if (children[i].FindPath(path) is { } below)
                return below;
        return null;
    }

    internal SceneObject? FindTag(string tag)
    {
        if (!activeInTree)
            return null;
        if (this.tag == tag)
            return this;
        for (int i = 0; i < children.Count; i++)
            if (children[i].FindTag(tag) is { } found)
                return found;
        return null;
    }

    internal void CollectBelow<T>(List<T> into, bool inactive) where T : class
    {
        if (!inactive && !activeInTree)
            return;
        Collect(into);
        for (int i = 0; i < children.Count; i++)
            children[i].CollectBelow(into, inactive);
    }

    private void Collect<T>(List<T> into) where T : class
    {
        for (int i = 0; i < components.Count; i++)
            if (components[i] is T found)
                into.Add(found);
    }

    // The path's first segment names this object.
    private SceneObject? Follow(string path)
    {
        int slash = path.IndexOf('/');
        var first = slash < 0 ? path : path.AsSpan(0, slash);
        if (!first.SequenceEqual(name))
            return null;
        var end = slash < 0 ? this : Child(path[(slash + 1)..]);
        return end is { activeInTree: true } ? end : null;
    }

    private SceneObject? Step(ReadOnlySpan<char> part)
    {
        if (part is "" or ".")
            return this;
        if (part is "..")
            return Parent;
        for (int i = 0; i < children.Count; i++)
            if (part.SequenceEqual(children[i].name))
                return children[i];
        return null;
    }
}
