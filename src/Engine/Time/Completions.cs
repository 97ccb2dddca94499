namespace Engine;

/// <summary>Queues completions that must not run inside the call that caused them, until their frame step.</summary>
internal static class Completions
{
    private static readonly Dictionary<FrameStep, List<Operation>> pending = new()
    {
        [FrameStep.Posted] = [],
        [FrameStep.Steps] = [],
        [FrameStep.Animate] = [],
    };

    private static readonly List<Operation> dispatching = [];

    public static void Add(FrameStep step, Operation operation) => pending[step].Add(operation);

    /// <summary>Runs the completions queued so far. Those queued meanwhile wait a frame.</summary>
    public static void Dispatch(FrameStep step)
    {
        var ended = pending[step];
        if (ended.Count == 0)
            return;
        dispatching.AddRange(ended);
        ended.Clear();
        foreach (var operation in dispatching)
            operation.NotifyAll();
        dispatching.Clear();
    }

    /// <summary>Runs all remaining completions at shutdown.</summary>
    public static void DispatchAll()
    {
        for (int round = 0; round < 10 && pending.Values.Any(list => list.Count > 0); round++)
            foreach (var step in pending.Keys)
                Dispatch(step);
        foreach (var list in pending.Values)
            list.Clear();
    }
}
