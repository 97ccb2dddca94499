using Engine;

namespace Brask;

/// <summary>One source of an <see cref="AudioEmitter"/>, and what it plays.</summary>
public sealed class AudioSourceTracker(SoundSource source)
{
    public SoundSource m_AudioSource => source;

    /// <summary>Played last.</summary>
    public AudioEvent? m_AudioEvent { get; set; }

    /// <summary>Takes the place of the event's own for this play.</summary>
    public AudioCategory? m_AudioOverrideCategory { get; set; }

    /// <summary>What chance has made of the event's level; pitch likewise.</summary>
    public float m_NativeVolumeScalar { get; set; } = 1;

    public float m_NativePitchScalar { get; set; } = 1;

    public AudioFade Fade { get; } = new();
}
