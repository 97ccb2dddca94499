namespace Engine;

/// <summary>Plays one clip at a time, in real time. Without an audio device or a free voice, it plays silently.</summary>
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

    /// <summary>From 0 to 1. It is multiplied by the group volume, the master volume and the distance attenuation.</summary>
    public float Volume { get; set; } = 1;

    /// <summary>The playback rate: 2 is an octave up.</summary>
    public float Pitch { get; set; } = 1;

    /// <summary>From −1, left, to 1, right.</summary>
    public float Pan { get; set; }

    /// <summary>Takes effect at the next playback.</summary>
    public bool Loop { get; set; }

    /// <summary>Seconds from <see cref="Play"/> until it is heard.</summary>
    public float Delay { get; set; }

    /// <summary>From 0 (highest) to 255. Decides which sounds keep their voice when there are too many.</summary>
    public int Priority { get; set; } = 128;

    public bool Mute { get; set; }

    public SoundGroup? Group { get; set; }

    /// <summary>Plays whenever the component is enabled.</summary>
    public bool AutoPlay { get; set; }

    /// <summary>Makes it a 3D sound. The distance and Doppler settings apply only then.</summary>
    public bool InWorld { get; set; }

    /// <summary>The distance up to which it has full volume.</summary>
    public float MinDistance { get; set; } = 1;

    public float MaxDistance { get; set; } = 500;

    public SoundRolloff Rolloff { get; set; }

    /// <summary>The strength of the Doppler effect; 1 is physically correct.</summary>
    public float Doppler { get; set; }

    protected internal override void CopyTo(Component copy, Copier copier)
    {
        base.CopyTo(copy, copier);
        var other = (SoundSource)copy;
        other.Clip = Clip;
        other.Volume = Volume;
        other.Pitch = Pitch;
        other.Pan = Pan;
        other.Loop = Loop;
        other.Delay = Delay;
        other.Priority = Priority;
        other.Mute = Mute;
        other.Group = Group;
        other.AutoPlay = AutoPlay;
        other.InWorld = InWorld;
        other.MinDistance = MinDistance;
        other.MaxDistance = MaxDistance;
        other.Rolloff = Rolloff;
        other.Doppler = Doppler;
    }

    protected override void OnEnable()
    {
        if (AutoPlay)
            Play();
    }

    protected override void OnDisable() => Stop();
}
