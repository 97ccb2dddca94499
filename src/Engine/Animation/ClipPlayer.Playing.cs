namespace Engine;

// What plays now and what comes after it.
public sealed partial class ClipPlayer
{
    private readonly List<ClipRun> queue = [];
    private ClipRun? current;

    /// <summary>Plays the clip in place of what played, looping ones too. False if there is nothing to play.</summary>
    public bool Play(string? name = null)
    {
        if (Prepare(name) is not { } run)
            return false;
        Stop();
        Begin(run);
        return true;
    }

    /// <summary>
    /// Plays the clip once and tells how it ended. A missing or looping clip and an inactive object play nothing:
    /// then the end comes inside this call, as <see cref="Ending.Skipped"/>.
    /// </summary>
    public Operation Play(string? name, Action<Ending>? done)
    {
        var run = State(name)?.Wrap == ClipWrap.Once ? Prepare(name) : null;
        Operation operation = run is null ? new SkippedOperation() : run;
        if (done is not null)
            operation.Then(done);
        if (run is not null)
        {
            Stop();
            Begin(run);
        }
        return operation;
    }

    /// <summary>Plays the clip once all that plays or waits before it has ended. False if there is nothing to play.</summary>
    public bool Queue(string? name = null)
    {
        if (current is null)
            return Play(name);
        if (Prepare(name) is not { } run)
            return false;
        run.Enter();
        queue.Add(run);
        return true;
    }

    /// <summary>Stops that clip, or all of them, and leaves the last pose.</summary>
    public void Stop(string? name = null)
    {
        foreach (var run in queue.ToArray())
            if (name is null || run.State.Clip.Name == name)
                run.Halt(Ending.Stopped);
        if (current is not null && (name is null || current.State.Clip.Name == name))
            current.Halt(Ending.Stopped);
    }

    /// <summary>Whether that clip plays, or any at all.</summary>
    public bool IsPlaying(string? name = null) =>
        current is not null && (name is null || current.State.Clip.Name == name);

    internal void Forget(ClipRun run)
    {
        queue.Remove(run);
        if (current == run)
            current = null;
    }

    /// <summary>Step 7: moves on, then lets the events and the end be heard, which may start anything.</summary>
    internal void Advance()
    {
        if (!IsActive || current is not { } run)
            return;
        var passed = ListPool<ClipEvent>.Rent();
        bool ended = run.Advance(passed);
        foreach (var one in passed)
            if (run == current)
                Object.Send(one.Call, one.Constant);
        ListPool<ClipEvent>.Return(passed);
        if (!ended || run != current)
            return;
        run.Finish();
        if (current is null && queue.Count > 0)
            Begin(queue[0]);
    }

    private ClipRun? Prepare(string? name) =>
        State(name) is { } state && HostedOperation.CanHost(Object, this) ? new ClipRun(this, state) : null;

    private void Begin(ClipRun run)
    {
        queue.Remove(run);
        current = run;
        run.Enter();
        run.Start();
        Animations.Add(this);
    }
}
