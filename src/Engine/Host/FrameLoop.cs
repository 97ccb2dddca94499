namespace Engine;

/// <summary>Runs the callbacks registered for each frame step.</summary>
internal static class FrameLoop
{
    private static readonly List<Action>[] steps =
        [.. Enum.GetValues<FrameStep>().Select(_ => new List<Action>())];

    /// <summary>Appends a callback to a step. Call it once, when the host starts.</summary>
    public static void Add(FrameStep step, Action work) => steps[(int)step].Add(work);

    /// <summary>While minimised, only the first two steps run.</summary>
    public static void RunFrame(double seconds, bool minimized)
    {
        Clock.Advance(seconds, minimized);
        var last = minimized ? FrameStep.Posted : FrameStep.End;
        for (var step = FrameStep.Clocks; step <= last; step++)
            Run(step);
    }

    public static void Reset()
    {
        foreach (var step in steps)
            step.Clear();
    }

    private static void Run(FrameStep step)
    {
        foreach (var work in steps[(int)step])
        {
            try
            {
                work();
            }
            catch (Exception error)
            {
                Log.Error($"The frame's step {step} failed", error);
            }
        }
    }
}
