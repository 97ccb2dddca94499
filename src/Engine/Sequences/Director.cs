namespace Engine;

/// <summary>Plays a <see cref="Sequence"/> with the objects that it binds to the tracks.</summary>
public sealed partial class Director : Component
{
    private readonly List<TrackRun> tracks = [];
    private DirectorPlay? play;
    private float time;
    private float lastTime;
    private int firstFrame;
    private bool isSpent;

    /// <summary>Holds the last frame and keeps playing until it is stopped.</summary>
    public bool HoldAtEnd { get; set; }

    /// <summary>It doesn't advance by itself; set <see cref="Time"/> and call <see cref="Evaluate()"/>.</summary>
    public bool Manual { get; set; }

    /// <summary>The position in seconds. It keeps its value after the end, but the next playback restarts.</summary>
    [NotStored]
    public float Time
    {
        get => time;
        set => (time, isSpent) = (Math.Clamp(value, 0, Duration), false);
    }

    public float Duration => Sequence?.Duration ?? 0;

    public DirectorState State { get; private set; }

    /// <summary>Raised once per playback, when the end is reached (held or not) or it is stopped.</summary>
    public readonly Signal<Ending> Ended = new();

    /// <summary>Plays from the start or from the time that was set. If it is already playing or paused, it continues.</summary>
    public Operation Play()
    {
        if (play is { Done: false } running)
        {
            Resume();
            return running;
        }
        play = new DirectorPlay(this);
        play.Then(Ended.Raise);
        if (Sequence is null || !HostedOperation.CanHost(Object, this))
        {
            play.End(Ending.Skipped);
            return play;
        }
        if (isSpent || time >= Duration)
            time = 0;
        Clear();
        play.Start();
        State = DirectorState.Playing;
        firstFrame = Clock.Frame;
        isSpent = false;
        Build();
        Show(MathF.BitDecrement(time), 0);
        return play;
    }

    /// <summary>Pauses, and calls OnStop on the running clips.</summary>
    public void Pause()
    {
        if (State != DirectorState.Playing)
            return;
        State = DirectorState.Paused;
        foreach (var track in tracks)
            track.StopClips();
    }

    public void Resume()
    {
        if (State == DirectorState.Paused)
            State = DirectorState.Playing;
    }

    public void Stop()
    {
        Clear();
        play?.Halt(Ending.Stopped);
    }

    /// <summary>Applies the sequence's state at <see cref="Time"/>.</summary>
    public void Evaluate()
    {
        if (Sequence is null || !HostedOperation.CanHost(Object, this))
            return;
        if (tracks.Count == 0)
            Build();
        Show(MathF.Min(lastTime, time), 0);
        // In manual mode the last frame is held.
        if (Manual && time >= Duration)
            play?.Halt(Ending.Finished);
    }

    /// <summary>Step 7, after the animators, whose poses it may override.</summary>
    internal void Advance()
    {
        // It doesn't advance in the frame that starts it.
        if (State != DirectorState.Playing || Manual || Clock.Frame == firstFrame)
            return;
        time = MathF.Min(time + Clock.Delta, Duration);
        Show(lastTime, time - lastTime);
        if (time < Duration || play is not { Done: false } ending)
            return;
        if (!HoldAtEnd)
            Clear();
        ending.Finish();
    }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var director = (Director)copy;
        director.HoldAtEnd = HoldAtEnd;
        director.Manual = Manual;
        CopyBindings(director, copier);
    }

    protected override void OnEnable() => Animations.Add(this);

    protected override void OnDisable()
    {
        Animations.Remove(this);
        if (IsBeingDestroyed || !Object.ActiveInTree)
            Clear();
    }

    private void Build()
    {
        lastTime = time;
        foreach (var track in Sequence!.Tracks)
        {
            try
            {
                tracks.Add(new(this, track));
            }
            catch (Exception error)
            {
                Log.Error($"{this}: the track {track.Name} ({track.GetType().Name}) can't be played", error);
            }
        }
    }

    /// <summary>A clip's callback may stop or restart the director during evaluation.</summary>
    private void Show(float from, float delta)
    {
        lastTime = time;
        float duration = Duration;
        for (int i = 0; i < tracks.Count; i++)
            tracks[i].Evaluate(from, time, delta, duration);
    }

    private void Clear()
    {
        isSpent |= State != DirectorState.Stopped;
        State = DirectorState.Stopped;
        var ending = tracks.ToArray();
        tracks.Clear();
        foreach (var track in ending)
            track.End();
    }
}
