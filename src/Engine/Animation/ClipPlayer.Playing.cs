namespace Engine;

// Playback and the queue.
public sealed partial class ClipPlayer
{
    private readonly List<ClipRun> queue = [];
    private ClipRun? current;

    /// <summary>Plays the clip in place of the current one, even if it loops. Returns false if there is nothing to play.</summary>
    public bool Play(string? name = null)
    {
        if (Prepare(name) is not { } run)
            return false;
        Stop();
        Begin(run);
        return true;
    }

    /// <summary>
    /// Plays the clip once and reports how it ended. If the clip is missing or loops, or the object is inactive, the
    /// callback runs inside this call with <see cref="Ending.Skipped"/>.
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

    /// <summary>Plays the clip after the current and queued clips. Returns false if there is nothing to play.</summary>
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

    /// <summary>Stops the named clip, or all clips, and keeps the last pose.</summary>
    public void Stop(string? name = null)
    {
        foreach (var run in queue.ToArray())
            if (name is null || run.State.Clip.Name == name)
                run.Halt(Ending.Stopped);
        if (current is not null && (name is null || current.State.Clip.Name == name))
            current.Halt(Ending.Stopped);
    }

    /// <summary>Whether the named clip is playing; without a name, whether any is.</summary>
    public bool IsPlaying(string? name = null) =>
        current is not null && (name is null || current.State.Clip.Name == name);

    internal void Forget(ClipRun run)
    {
        queue.Remove(run);
        if (current == run)
            current = null;
    }

    /// <summary>Step 7: advances, then dispatches clip events and the completion.</summary>
    internal void Advance()
    {
        if (!IsActive || current is not { } run)
            return;
        var passed = ListPool<ClipEvent>.Rent();
        bool ended = run.Advance(passed);
        foreach (var clipEvent in passed)
            if (run == current)
                Object.Send(clipEvent.Call, clipEvent.Constant);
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
