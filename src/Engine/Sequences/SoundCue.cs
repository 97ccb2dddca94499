namespace Engine;

/// <summary>A sound on a <see cref="SoundTrack"/>. It stands still while the director is paused.</summary>
public sealed class SoundCue : ClipBehaviour
{
    // Each cue has its own source, because cues may overlap.
    private SoundSource? source;

    public SoundClip? Sound { get; set; }

    public float Volume { get; set; } = 1;

    public bool Loop { get; set; }

    /// <summary>Starts playing in the first frame that has a bound source.</summary>
    internal void Follow(SoundSource model)
    {
        if (!IsRunning)
            return;
        bool begins = source.Live() is null;
        if (begins)
            source = MakeSource(model);
        source!.Volume = Volume * Weight * model.Volume;
        if (begins)
            source.Play();
    }

    internal void End()
    {
        source.Live()?.Destroy();
        source = null;
    }

    protected internal override void OnStart()
    {
        if (source.Live() is { } paused && MathF.Abs(paused.Time - Time) < 0.1f)
            paused.Paused = false;
        else
            End();
    }

    protected internal override void OnStop()
    {
        if (Time >= Clip!.Duration)
            End();
        else if (source.Live() is { } playing)
            playing.Paused = true;
    }

    private SoundSource MakeSource(SoundSource model)
    {
        var created = model.Object.Add<SoundSource>();
        created.Clip = Sound;
        created.Loop = Loop;
        created.Group = model.Group;
        created.Priority = model.Priority;
        created.Pan = model.Pan;
        created.InWorld = model.InWorld;
        created.MinDistance = model.MinDistance;
        created.MaxDistance = model.MaxDistance;
        created.Rolloff = model.Rolloff;
        return created;
    }
}
