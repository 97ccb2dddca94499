namespace Engine;

/// <summary>Ends that must not be told inside the call that caused them wait here for their step of the frame.</summary>
internal static class Completions
{
    private static readonly Dictionary<FrameStep, List<Operation>> waiting = new()
    {
        [FrameStep.Posted] = [],
        [FrameStep.Steps] = [],
        [FrameStep.Animate] = [],
    };

    private static readonly List<Operation> telling = [];

    public static void Add(FrameStep step, Operation operation) => waiting[step].Add(operation);

    /// <summary>Tells those that ended so far; ends caused meanwhile wait a frame.</summary>
    public static void Tell(FrameStep step)
    {
        var ended = waiting[step];
        if (ended.Count == 0)
            return;
        telling.AddRange(ended);
        ended.Clear();
        foreach (var operation in telling)
            operation.TellAll();
        telling.Clear();
    }

    /// <summary>At program end nobody may be left waiting.</summary>
    public static void TellEverybody()
    {
        for (int round = 0; round < 10 && waiting.Values.Any(list => list.Count > 0); round++)
            foreach (var step in waiting.Keys)
                Tell(step);
        foreach (var list in waiting.Values)
            list.Clear();
    }
}
