namespace Engine;

/// <summary>Ends that must not be told inside the call that caused them wait here for their step of the frame.</summary>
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

    /// <summary>Tells those that ended so far; ends caused meanwhile wait a frame.</summary>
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

    /// <summary>At program end nobody may be left waiting.</summary>
    public static void DispatchAll()
    {
        for (int round = 0; round < 10 && pending.Values.Any(list => list.Count > 0); round++)
            foreach (var step in pending.Keys)
                Dispatch(step);
        foreach (var list in pending.Values)
            list.Clear();
    }
}
