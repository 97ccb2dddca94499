namespace Engine;

/// <summary>Destroys what was marked, at the two removal points of a frame.</summary>
internal static class DestroyQueue
{
    private static readonly List<EngineObject> marked = [];

    public static void Start()
    {
        FrameLoop.Add(FrameStep.Remove, Run);
        FrameLoop.Add(FrameStep.End, Run);
        EngineHost.OnReset(marked.Clear);
    }

    public static void Mark(EngineObject thing)
    {
        if (thing.MarkedForDestroy || thing.Destroyed)
            return;
        thing.MarkedForDestroy = true;
        marked.Add(thing);
    }

    private static void Run()
    {
        // Hooks of the dying may mark more: it goes in the same round.
        for (int i = 0; i < marked.Count; i++)
        {
            if (marked[i] is SceneObject thing)
                thing.DestroyNow();
            else
                ((Component)marked[i]).DestroyNow();
        }
        marked.Clear();
    }
}
