namespace Engine;

/// <summary>Runs all step functions (coroutines), in start order.</summary>
internal static class StepFunctions
{
    private static readonly List<StepHandle> handles = [];

    /// <summary>True while the end-of-frame waits are resumed.</summary>
    public static bool AtEndOfFrame { get; private set; }

    public static void Start()
    {
        FrameLoop.Add(FrameStep.Steps, RunFrame);
        FrameLoop.Add(FrameStep.Steps, () => Completions.Dispatch(FrameStep.Steps));
        FrameLoop.Add(FrameStep.End, RunEndOfFrame);
    }

    /// <summary>Starts a step function and runs it to its first yield. Does nothing on an inactive host.</summary>
    public static StepHandle Run(Component? host, IEnumerator<Wait> steps, string? name)
    {
        var handle = new StepHandle(host, steps, name);
        if (!HostedOperation.CanHost(host?.Object, host))
        {
            steps.Dispose();
            handle.End(Ending.Skipped);
            return handle;
        }
        handles.Add(handle);
        handle.Start();
        return handle;
    }

    /// <summary>Ends all step functions at shutdown.</summary>
    public static void EndAll()
    {
        HostedOperation.HaltAll([.. handles], Ending.Destroyed);
        handles.Clear();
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
        handles.RemoveAll(static handle => handle.Done);
    }

    /// <summary>Resumes functions whose awaited operation ended after their turn in this frame.</summary>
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
}
