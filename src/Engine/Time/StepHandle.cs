/*
 * Drives an iterator of waits as an operation that ends once. Start attaches it to its owner and
 * resumes it immediately; later, StepFunctions polls IsDue and calls Resume, which steps the
 * iterator until Begin records a wait that is still open. Nested iterators go on a stack, so one
 * handle covers the whole chain of calls. A normal end or a failure runs the callbacks at once
 * through Finish, while a halt goes through Close and CleanUp and leaves them to the queue in
 * Completions.
 */
namespace Engine;

/// <summary>A running step function.</summary>
public sealed class StepHandle : HostedOperation
{
    private IEnumerator<Wait> steps;
    /// <summary>
    /// Suspended callers of the nested function in steps, the direct caller on top; null until the
    /// first nesting.
    /// </summary>
    private Stack<IEnumerator<Wait>>? outer;
    private Wait wait;
    private double dueTime;
    private int dueFrame;
    private bool running;
    private Ending? stopRequest;

    internal StepHandle(Component? host, IEnumerator<Wait> steps, string? name) : base(host?.Object, host)
    {
        Name = name;
        this.steps = steps;
    }

    public string? Name { get; }

    internal bool WaitsForAnother => wait.Type is Wait.Kind.Operation or Wait.Kind.Task;

    internal bool WaitsForEndOfFrame => wait.Type is Wait.Kind.EndOfFrame;

    internal bool IsDue => Clock.Frame >= dueFrame && wait.Type switch
    {
        Wait.Kind.Seconds => Clock.Now >= dueTime,
        Wait.Kind.RealSeconds => Clock.RealNow >= dueTime,
        Wait.Kind.Until => IsConditionMet(),
        Wait.Kind.Task => ((Task)wait.Target!).IsCompleted,
        Wait.Kind.Operation => ((Operation)wait.Target!).Done,
        _ => true,
    };

    /// <summary>Runs until a wait that isn't already satisfied.</summary>
    internal void Resume()
    {
        running = true;
        try
        {
            bool goesOn;
            do
            {
                ThrowFailureOfAwaited();
                goesOn = Step();
            }
            while (goesOn && stopRequest is null && !Begin(steps.Current));
            // Must be cleared before Halt, or Close would only record another stop request and
            // nothing would end.
            running = false;
            if (!goesOn)
                Finish(Ending.Finished);
            else if (stopRequest is { } ending)
                Halt(ending);
        }
        catch (Exception error)
        {
            running = false;
            Fail(error);
        }
    }

    /// <summary>Stops it. Its finally blocks run inside this call; functions waiting for it resume in the next step 6.</summary>
    public void Stop() => Halt(Ending.Stopped);

    internal void Start()
    {
        Attach();
        Resume();
    }

    private protected override bool Close(Ending ending)
    {
        if (Done)
            return false;
        if (running)
        {
            // It is executing, so it ends at its next yield. Disposing it now would run its finally blocks twice.
            stopRequest ??= ending;
            return false;
        }
        Detach();
        EndQuietly(ending, FrameStep.Steps);
        return true;
    }

    private protected override void CleanUp()
    {
        // Unwinds from the innermost function outwards. Each Dispose has its own try, so a failing
        // finally block doesn't keep its callers' blocks from running.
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
        Detach();
        End(ending, error);
    }

    private void Fail(Exception error)
    {
        // The operation that failed first has already logged the error.
        if (!(wait.Target is Operation awaited && awaited.Error == error))
            Report(error);
        // Comes after Report, which may read the type of steps: emptying the stack leaves steps
        // null.
        CleanUp();
        Finish(Ending.Failed, error);
    }

    private void Report(Exception error) =>
        Log.Error($"{Component?.ToString() ?? "App"}: step function {Name ?? steps.GetType().Name} failed", error);

    /// <summary>Runs to the next yield. If a nested function ends, its caller continues immediately.</summary>
    private bool Step()
    {
        while (!steps.MoveNext())
        {
            if (outer is null || !outer.TryPop(out var around))
                return false;
            steps = around;
            // The nested function ended with a stop pending. Returning here lets Resume halt
            // before the caller runs any further.
            if (stopRequest is not null)
                return true;
        }
        return true;
    }

    /// <summary>Starts a wait. Returns false if it is already satisfied.</summary>
    private bool Begin(Wait next)
    {
        wait = next;
        // Begun in frame 10, a wait is due in 11 at the earliest, even for 0 seconds. The cases
        // that decrement this allow frame 10 itself.
        dueFrame = Clock.Frame + 1;
        switch (next.Type)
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
                // Lets ResumeWaiters continue it in this same frame. If the target is already
                // complete, false keeps the loop in Resume going without a pause.
                dueFrame--;
                return !IsDue;
            default:
                return true;
        }
    }

    /// <summary>
    /// Rethrows before the iterator moves on, so a failed wait fails this function too. A cancelled
    /// task or stopped operation doesn't throw, and the function continues.
    /// </summary>
    private void ThrowFailureOfAwaited()
    {
        if (wait.Target is Operation operation)
            operation.ThrowIfFailed();
        else if (wait.Target is Task { IsFaulted: true } task)
            task.GetAwaiter().GetResult();
    }

    private bool IsConditionMet()
    {
        try
        {
            return ((Func<bool>)wait.Target!)();
        }
        catch (Exception error)
        {
            // A throwing condition ends the function from within IsDue; false then keeps the
            // caller from resuming it.
            Fail(error);
            return false;
        }
    }
}
