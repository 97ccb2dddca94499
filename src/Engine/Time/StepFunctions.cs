namespace Engine;

/// <summary>Runs all step functions, in the order of their start.</summary>
internal static class StepFunctions
{
    private static readonly List<StepHandle> handles = [];
    private static int lastOrder;
    private static int ended;

    /// <summary>True while those that waited for the end of the frame run.</summary>
    public static bool AtEndOfFrame { get; private set; }

    public static void Start()
    {
        FrameLoop.Add(FrameStep.Steps, RunFrame);
        FrameLoop.Add(FrameStep.Steps, () => Completions.Tell(FrameStep.Steps));
        FrameLoop.Add(FrameStep.End, RunEndOfFrame);
        EngineHost.OnReset(Reset);
    }

    /// <summary>The first stretch runs inside the call. On an inactive host nothing starts.</summary>
    public static StepHandle Run(Component? host, IEnumerator<Wait> steps, string? name)
    {
        var handle = new StepHandle(host, steps, name) { Order = ++lastOrder };
        if (host is not null && !host.CanRunSteps)
        {
            steps.Dispose();
            handle.End(Ending.Skipped);
            return handle;
        }
        handles.Add(handle);
        host?.OwnSteps.Add(handle);
        handle.Resume();
        return handle;
    }

    public static void Forget(StepHandle handle)
    {
        ended++;
        handle.Host?.OwnSteps.Remove(handle);
    }

    /// <summary>Ends them together: none wakes because another one ended. The innermost, started last, goes first.</summary>
    public static void EndAll(List<StepHandle> all, Ending ending)
    {
        all.Sort(static (a, b) => b.Order.CompareTo(a.Order));
        all.RemoveAll(handle => !handle.CloseFor(ending));
        foreach (var handle in all)
            handle.RunFinallyBlocks();
    }

    private static void RunFrame()
    {
        bool moved = false;
        int count = handles.Count;
        for (int i = 0; i < count; i++)
        {
            var handle = handles[i];
            if (handle.Done || handle.WaitsForEndOfFrame || !handle.IsDue)
                continue;
            handle.Resume();
            moved = true;
        }
        while (moved)
            moved = ResumeWaiters();
        DropEnded();
    }

    /// <summary>Those who wait for something that ended after their turn still go on in this frame.</summary>
    private static bool ResumeWaiters()
    {
        bool moved = false;
        for (int i = 0; i < handles.Count; i++)
        {
            var handle = handles[i];
            if (handle.Done || !handle.WaitsForAnother || !handle.IsDue)
                continue;
            handle.Resume();
            moved = true;
        }
        return moved;
    }

    private static void RunEndOfFrame()
    {
        AtEndOfFrame = true;
        int count = handles.Count;
        for (int i = 0; i < count; i++)
            if (handles[i] is { Done: false, WaitsForEndOfFrame: true, IsDue: true } handle)
                handle.Resume();
        AtEndOfFrame = false;
    }

    private static void DropEnded()
    {
        if (ended > 0)
            handles.RemoveAll(static handle => handle.Done);
        ended = 0;
    }

    private static void Reset()
    {
        EndAll([.. handles], Ending.Gone);
        handles.Clear();
        ended = 0;
    }
}
