using Engine;

namespace Brask;

/// <summary>One source of an <see cref="AudioEmitter"/>, and what it plays.</summary>
public sealed class AudioSourceTracker(SoundSource source)
{
    public SoundSource m_AudioSource => source;

    /// <summary>Played last.</summary>
    public AudioEvent? m_AudioEvent { get; set; }

    /// <summary>Overrides the event's category for this playback.</summary>
    public AudioCategory? m_AudioOverrideCategory { get; set; }

    /// <summary>The event's randomized volume for this playback; likewise the pitch.</summary>
    public float m_NativeVolumeScalar { get; set; } = 1;

    public float m_NativePitchScalar { get; set; } = 1;

    public AudioFade Fade { get; } = new();
}
