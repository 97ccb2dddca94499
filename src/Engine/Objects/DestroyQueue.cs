namespace Engine;

/// <summary>Destroys marked objects and components at the frame's two removal points.</summary>
internal static class DestroyQueue
{
    private static readonly List<EngineObject> marked = [];

    public static void Start()
    {
        FrameLoop.Add(FrameStep.Remove, Run);
        FrameLoop.Add(FrameStep.End, Run);
        EngineHost.OnReset(marked.Clear);
    }

    public static void Mark(EngineObject item)
    {
        if (item.MarkedForDestroy || item.Destroyed)
            return;
        item.MarkedForDestroy = true;
        marked.Add(item);
    }

    private static void Run()
    {
        // OnDestroy may mark more objects; they are destroyed in the same pass.
        for (int i = 0; i < marked.Count; i++)
        {
            if (marked[i] is SceneObject item)
                item.DestroyNow();
            else
                ((Component)marked[i]).DestroyNow();
        }
        marked.Clear();
    }
}
