namespace Engine;

// Loading scenes: templates whose top-level objects become root objects.
public static partial class Scenes
{
    private static readonly Queue<Action> pendingLoads = new();

    /// <summary>Raised after a scene's objects have been created.</summary>
    public static Signal<Scene> Loaded { get; private set; } = new();

    /// <summary>Raised when the active scene changes.</summary>
    public static Signal<Scene> ActiveChanged { get; private set; } = new();

    /// <summary>
    /// Queues a scene load by asset id; it runs in the next step 2. Unless it is additive, all other scenes are
    /// unloaded, except for objects marked with Persist.
    /// </summary>
    public static SceneLoad Load(string id, bool additive = false)
    {
        var load = new SceneLoad(id, additive);
        pendingLoads.Enqueue(() => Run(load));
        return load;
    }

    /// <summary>Queues the destruction of a scene and its objects, after earlier loads.</summary>
    public static Operation Unload(Scene scene)
    {
        var unload = new SceneLoad(scene.Name, additive: true);
        pendingLoads.Enqueue(() =>
        {
            Remove(scene);
            unload.End(scene);
        });
        return unload;
    }

    internal static void Start()
    {
        FrameLoop.Add(FrameStep.Posted, RunNext);
        EngineHost.OnReset(() =>
        {
            pendingLoads.Clear();
            (Loaded, ActiveChanged) = (new(), new());
        });
    }

    /// <summary>Runs one load per frame, so that several loads don't add up to one long frame.</summary>
    private static void RunNext()
    {
        if (pendingLoads.TryDequeue(out var next))
            next();
    }

    private static void Run(SceneLoad load)
    {
        // Loading the template now lets its images rasterize while the old scene is still shown.
        var template = Assets.Load<SceneObject>(load.Id);
        var scene = AddScene(AssetId.Name(load.Id));
        if (!load.Additive)
        {
            Active = scene;
            foreach (var other in all)
                if (other != scene && other != Persistent)
                    RemoveScene(other);
            Clock.SceneLoaded();
        }
        if (template is not null)
            template.CopyChildrenInto(scene);
        Loaded.Raise(scene);
        load.End(scene);
    }

    private static void Remove(Scene scene)
    {
        if (scene == Persistent || all.IndexOf(scene) < 0)
            return;
        if (scene == Active)
            Active = LastBut(scene) ?? AddScene("");
        RemoveScene(scene);
    }

    private static Scene? LastBut(Scene leaving)
    {
        Scene? last = null;
        foreach (var scene in all)
            if (scene != leaving && scene != Persistent)
                last = scene;
        return last;
    }
}
