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

    /// <summary>At the end the last picture stays, and it goes on playing until it is stopped.</summary>
    public bool HoldAtEnd { get; set; }

    /// <summary>It doesn't move on by itself: somebody sets <see cref="Time"/> and calls <see cref="Evaluate()"/>.</summary>
    public bool Manual { get; set; }

    /// <summary>In seconds. It stays where it was after the end, but the next play begins anew.</summary>
    [NotStored]
    public float Time
    {
        get => time;
        set => (time, isSpent) = (Math.Clamp(value, 0, Duration), false);
    }

    public float Duration => Sequence?.Duration ?? 0;

    public DirectorState State { get; private set; }

    /// <summary>Told once for each play: when the end is reached, held or not, or when it was stopped before.</summary>
    public readonly Signal<Ending> Ended = new();

    /// <summary>Begins at the start, or at the time that was set. One that plays already only goes on.</summary>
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
        (State, firstFrame, isSpent) = (DirectorState.Playing, Clock.Frame, false);
        Build();
        Show(MathF.BitDecrement(time), 0);
        return play;
    }

    /// <summary>Everything stands still, and its clips hear that they stop.</summary>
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

    /// <summary>Shows the sequence as it is at <see cref="Time"/>.</summary>
    public void Evaluate()
    {
        if (Sequence is null || !HostedOperation.CanHost(Object, this))
            return;
        if (tracks.Count == 0)
            Build();
        Show(MathF.Min(lastTime, time), 0);
        // The last picture stays for whoever drives it by hand.
        if (Manual && time >= Duration)
            play?.Halt(Ending.Finished);
    }

    /// <summary>Step 7, behind the animators, whose objects it may take over.</summary>
    internal void Advance()
    {
        // The frame that starts it shows its beginning.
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
        (director.HoldAtEnd, director.Manual) = (HoldAtEnd, Manual);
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

    /// <summary>Clips may stop or restart everything while they hear of the time.</summary>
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
