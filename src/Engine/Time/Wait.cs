namespace Engine;

/// <summary>What a step function waits for. All but <see cref="For(Operation)"/> last at least until the next frame.</summary>
public readonly struct Wait
{
    internal enum Kind
    {
        Frame,
        Seconds,
        RealSeconds,
        EndOfFrame,
        Until,
        Task,
        Operation,
        Steps,
    }

    internal readonly Kind Type;
    internal readonly double Time;
    internal readonly object? Target;

    private Wait(Kind what, double time = 0, object? target = null) => (Type, Time, Target) = (what, time, target);

    /// <summary>The next frame.</summary>
    public static Wait Frame => default;

    /// <summary>The end of this frame, when all sizes are final.</summary>
    public static Wait EndOfFrame => new(Kind.EndOfFrame);

    public static Wait Seconds(double seconds) => new(Kind.Seconds, seconds);

    public static Wait RealSeconds(double seconds) => new(Kind.RealSeconds, seconds);

    /// <summary>The condition is checked once per frame.</summary>
    public static Wait Until(Func<bool> test) => new(Kind.Until, 0, test);

    /// <summary>Runs those steps as part of the waiting function.</summary>
    public static Wait For(IEnumerator<Wait> steps) => new(Kind.Steps, 0, steps);

    /// <summary>The function resumes however the operation ends, but fails if the operation fails.</summary>
    public static Wait For(Operation operation) => new(Kind.Operation, 0, operation);

    public static Wait For(Task task) => new(Kind.Task, 0, task);
}
