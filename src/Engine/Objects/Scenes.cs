namespace Engine;

/// <summary>All scenes together: look-ups over their objects.</summary>
public static partial class Scenes
{
    private static readonly SnapshotList<Scene> all = new();

    /// <summary>Where new root objects go.</summary>
    public static Scene Active
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            ActiveChanged.Raise(value);
        }
    } = AddScene("");

    /// <summary>Holds what outlives every single load.</summary>
    internal static Scene Persistent { get; private set; } = AddScene("(persistent)");

    internal static SnapshotList<Scene> Open => all;

    /// <summary>The first active object of that name; with "/" a chain of names, from a root if it begins with "/".</summary>
    public static SceneObject? Find(string nameOrPath)
    {
        foreach (var scene in all)
            foreach (var root in scene.Roots)
                if (root.FindPath(nameOrPath) is { } found)
                    return found;
        return null;
    }

    /// <summary>The first active object with that tag.</summary>
    public static SceneObject? FindByTag(string tag)
    {
        foreach (var scene in all)
            foreach (var root in scene.Roots)
                if (root.FindTag(tag) is { } found)
                    return found;
        return null;
    }

    public static List<T> All<T>(bool inactive = false) where T : class
    {
        var found = new List<T>();
        All(found, inactive);
        return found;
    }

    /// <summary>Refills the list with all components of that type.</summary>
    public static void All<T>(List<T> into, bool inactive = false) where T : class
    {
        into.Clear();
        foreach (var scene in all)
            foreach (var root in scene.Roots)
                root.CollectBelow(into, inactive);
    }

    /// <summary>Sends a message to the object of that name in a later frame. From any thread.</summary>
    public static void Post(string objectName, string handler, string text) =>
        App.Post(() => Find(objectName)?.Send(handler, text));

    internal static Scene AddScene(string name)
    {
        var scene = new Scene(name);
        all.Add(scene);
        return scene;
    }

    internal static void RemoveScene(Scene scene)
    {
        // Hooks of the dying may make new objects; a few rounds catch all but those that never stop.
        for (int round = 0; round < 10 && scene.Roots.Count > 0; round++)
            foreach (var root in scene.Roots)
                root.DestroyNow();
        all.Remove(scene);
    }

    /// <summary>Destroys every object and leaves two empty scenes.</summary>
    internal static void Reset()
    {
        foreach (var scene in all)
            RemoveScene(scene);
        Active = AddScene("");
        Persistent = AddScene("(persistent)");
    }
}
