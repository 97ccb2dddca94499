namespace Engine;

/// <summary>Manages the loaded scenes and finds objects across them.</summary>
public static partial class Scenes
{
    private static readonly SnapshotList<Scene> all = new();

    /// <summary>The scene that receives new root objects.</summary>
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

    /// <summary>The scene of the objects that survive scene loads.</summary>
    internal static Scene Persistent { get; private set; } = AddScene("(persistent)");

    /// <summary>Finds the first active object with that name or path. A path with a leading "/" starts at a root.</summary>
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

    /// <summary>The loaded scene of that name.</summary>
    public static Scene? FindScene(string name) => all.FirstOrDefault(scene => scene.Name == name);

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

    /// <summary>Sends a message to the named object, in the next step 2. Thread-safe.</summary>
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
        // OnDestroy may create new objects; the round limit prevents an endless loop.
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
