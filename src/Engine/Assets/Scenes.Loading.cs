namespace Engine;

// Loading scenes: templates whose top-level objects become root objects.
public static partial class Scenes
{
    private static readonly Queue<Action> pendingLoads = new();

    /// <summary>A scene has come; its objects stand and have been created.</summary>
    public static Signal<Scene> Loaded { get; private set; } = new();

    /// <summary>New root objects go to another scene now.</summary>
    public static Signal<Scene> ActiveChanged { get; private set; } = new();

    /// <summary>
    /// Asks for a scene by its asset id. It comes in the next frame's step for finished loads, after those asked for
    /// before. All other scenes go, unless it is added to them; objects marked with Persist stay.
    /// </summary>
    public static SceneLoad Load(string id, bool additive = false)
    {
        var load = new SceneLoad(id, additive);
        pendingLoads.Enqueue(() => Run(load));
        return load;
    }

    /// <summary>Asks for the end of a scene and all its objects, after the loads asked for before.</summary>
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

    /// <summary>One a frame, so that several loads don't make one long frame.</summary>
    private static void RunNext()
    {
        if (pendingLoads.TryDequeue(out var next))
            next();
    }

    private static void Run(SceneLoad load)
    {
        // Its pictures may be on their way while the old scene is still seen.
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
