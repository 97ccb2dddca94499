namespace Engine;

/// <summary>
/// Plays one clip at a time, in real time. Without a sound device, or when too much else is heard, it does so in silence.
/// </summary>
public sealed partial class SoundSource : Component
{
    public SoundClip? Clip
    {
        get;
        set
        {
            if (field == value)
                return;
            Stop();
            field = value;
        }
    }

    /// <summary>From 0 to 1. What is heard is this times the volumes of its group and of all sound, softened by distance.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>How fast it plays, and so how high: 2 is an octave up.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>From −1, left, to 1, right.</summary>
    public float Pan { get; set; }

    /// <summary>Counts from the next play on.</summary>
    public bool Loop { get; set; }

    /// <summary>Seconds from <see cref="Play"/> until it is heard.</summary>
    public float Delay { get; set; }

    /// <summary>From 0, the most important, to 255: decides who is heard when there is too much at once.</summary>
    public int Priority { get; set; } = 128;

    public bool Mute { get; set; }

    public SoundGroup? Group { get; set; }

    /// <summary>Plays whenever it is switched on.</summary>
    public bool AutoPlay { get; set; }

    /// <summary>It sounds from where it is: what follows counts only then.</summary>
    public bool InWorld { get; set; }

    /// <summary>Up to there it is heard in full.</summary>
    public float MinDistance { get; set; } = 1;

    public float MaxDistance { get; set; } = 500;

    public SoundRolloff Rolloff { get; set; }

    /// <summary>How much higher it sounds while it comes nearer, and deeper while it goes: 1 as in nature.</summary>
    public float Doppler { get; set; }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var other = (SoundSource)copy;
        (other.Clip, other.Volume, other.Pitch, other.Pan, other.Loop) = (Clip, Volume, Pitch, Pan, Loop);
        (other.Delay, other.Priority, other.Mute, other.Group, other.AutoPlay) = (Delay, Priority, Mute, Group, AutoPlay);
        (other.InWorld, other.MinDistance, other.MaxDistance) = (InWorld, MinDistance, MaxDistance);
        (other.Rolloff, other.Doppler) = (Rolloff, Doppler);
    }

    protected override void OnEnable()
    {
        if (AutoPlay)
            Play();
    }

    protected override void OnDisable() => Stop();
}
