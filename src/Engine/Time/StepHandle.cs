namespace Engine;

/// <summary>A running step function.</summary>
public sealed class StepHandle : Operation
{
    private IEnumerator<Wait> steps;
    private Stack<IEnumerator<Wait>>? outer;
    private Wait wait;
    private double dueTime;
    private int dueFrame;
    private bool running;
    private Ending? stopAsked;

    internal StepHandle(Component? host, IEnumerator<Wait> steps, string? name)
    {
        Host = host;
        Name = name;
        this.steps = steps;
    }

    public string? Name { get; }

    internal Component? Host { get; }

    /// <summary>Counts up, so that the innermost can be ended first.</summary>
    internal int Order { get; init; }

    internal bool WaitsForAnother => wait.What is Wait.Kind.Operation or Wait.Kind.Task;

    internal bool WaitsForEndOfFrame => wait.What is Wait.Kind.EndOfFrame;

    internal bool IsDue => Clock.Frame >= dueFrame && wait.What switch
    {
        Wait.Kind.Seconds => Clock.Now >= dueTime,
        Wait.Kind.RealSeconds => Clock.RealNow >= dueTime,
        Wait.Kind.Until => TestHolds(),
        Wait.Kind.Task => ((Task)wait.Target!).IsCompleted,
        Wait.Kind.Operation => ((Operation)wait.Target!).Done,
        _ => true,
    };

    /// <summary>Runs on to the next wait that lasts.</summary>
    internal void Resume()
    {
        running = true;
        try
        {
            bool goesOn;
            do
            {
                ThrowFailureOfAwaited();
                goesOn = MoveOn();
            }
            while (goesOn && stopAsked is null && !Begin(steps.Current));
            running = false;
            if (!goesOn)
                Finish(Ending.Finished);
            else if (stopAsked is { } ending)
                Stop(ending);
        }
        catch (Exception error)
        {
            running = false;
            Fail(error);
        }
    }

    /// <summary>Ends it; one that is just running goes on to its next wait.</summary>
    internal void Stop(Ending ending)
    {
        if (CloseFor(ending))
            RunFinallyBlocks();
    }

    /// <summary>The first half of a stop: from here on it is over. False if it was before, or ends itself later.</summary>
    internal bool CloseFor(Ending ending)
    {
        if (Done)
            return false;
        if (running)
        {
            stopAsked ??= ending;
            return false;
        }
        StepFunctions.Forget(this);
        EndQuietly(ending, FrameStep.Steps);
        return true;
    }

    internal void RunFinallyBlocks()
    {
        do
        {
            try
            {
                steps.Dispose();
            }
            catch (Exception error)
            {
                Report(error);
            }
        }
        while (outer is not null && outer.TryPop(out steps!));
    }

    private void Finish(Ending ending, Exception? error = null)
    {
        StepFunctions.Forget(this);
        End(ending, error);
    }

    private void Fail(Exception error)
    {
        // Whoever failed first has logged it.
        if (!(wait.Target is Operation awaited && awaited.Error == error))
            Report(error);
        RunFinallyBlocks();
        Finish(Ending.Failed, error);
    }

    private void Report(Exception error) =>
        Log.Error($"{Host?.ToString() ?? "App"}: step function {Name ?? steps.GetType().Name} failed", error);

    /// <summary>One stretch. Where an inner function has ended, the one around it goes on at once.</summary>
    private bool MoveOn()
    {
        while (!steps.MoveNext())
        {
            if (outer is null || !outer.TryPop(out var around))
                return false;
            steps = around;
            if (stopAsked is not null)
                return true;
        }
        return true;
    }

    /// <summary>False if there is nothing to wait for any more.</summary>
    private bool Begin(Wait next)
    {
        wait = next;
        dueFrame = Clock.Frame + 1;
        switch (next.What)
        {
            case Wait.Kind.Seconds:
                dueTime = Clock.Now + next.Time;
                return true;
            case Wait.Kind.RealSeconds:
                dueTime = Clock.RealNow + next.Time;
                return true;
            case Wait.Kind.EndOfFrame:
                if (!StepFunctions.AtEndOfFrame)
                    dueFrame--;
                return true;
            case Wait.Kind.Steps:
                (outer ??= new Stack<IEnumerator<Wait>>()).Push(steps);
                steps = (IEnumerator<Wait>)next.Target!;
                return false;
            case Wait.Kind.Task or Wait.Kind.Operation:
                dueFrame--;
                return !IsDue;
            default:
                return true;
        }
    }

    private void ThrowFailureOfAwaited()
    {
        if (wait.Target is Operation operation)
            operation.ThrowIfFailed();
        else if (wait.Target is Task { IsFaulted: true } task)
            task.GetAwaiter().GetResult();
    }

    private bool TestHolds()
    {
        try
        {
            return ((Func<bool>)wait.Target!)();
        }
        catch (Exception error)
        {
            Fail(error);
            return false;
        }
    }
}
