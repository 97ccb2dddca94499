namespace Brask;

public sealed record AudioJukeboxSequenceNode
{
    public AudioEvent? m_AudioEvent { get; init; }

    /// <summary>Seconds; 0: until its sound ends.</summary>
    public float m_Duration { get; init; }
}
