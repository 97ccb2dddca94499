using Brask.Pellam;
using Engine;

namespace Brask;

/// <summary>Plays audio events from its object, according to its <see cref="PlayMode"/>.</summary>
public sealed partial class AudioEmitter : Component
{
    // The first is its own source; the others play sounds that overlap the next one.
    private readonly List<AudioSourceTracker> m_AudioSourceTrackers = [];
    private readonly AudioFade fade = new();
    private float m_VolumeScalar = 1;
    private float m_PitchScalar = 1;
    private bool m_IsMuted;

    public AudioEvent? m_AudioEvent;

    /// <summary>Plays its event before its first frame.</summary>
    public bool m_PlayAtStart;

    public PlayMode m_PlayMode;
    public float m_InitialVolumeDB;
    public float m_InitialPitchST;

    /// <summary>It goes back to the pool of effects when it is done.</summary>
    public bool usePooling { get; set; }

    /// <summary>Pans the sound to the side on which <see cref="panObject"/> is.</summary>
    public bool usePan { get; set; }

    public SceneObject? panObject { get; set; }

    public string Name => m_AudioEvent.Live()?.Name ?? Object.Name;

    /// <param name="audioEvent">Only plays of this event count; without one, all do.</param>
    public bool GetIsPlaying(AudioEvent? audioEvent = null)
    {
        foreach (var tracker in m_AudioSourceTrackers)
            if (tracker.m_AudioSource.IsPlaying && (audioEvent == null || tracker.m_AudioEvent == audioEvent))
                return true;
        return false;
    }

    public void Mute(bool on)
    {
        m_IsMuted = on;
        foreach (var tracker in m_AudioSourceTrackers)
            tracker.m_AudioSource.Mute = on;
    }

    public void SetVolumeScalar(float scalar) => m_VolumeScalar = Math.Clamp(scalar, 0.0001f, 1);

    public void SetVolumeDB(float decibels) => SetVolumeScalar(Utilities.VolumeDecibelsToScalar(decibels));

    /// <summary>Affects only future playbacks.</summary>
    public void SetPitchScalar(float factor) => m_PitchScalar = Math.Clamp(factor, 0.0625f, 16);

    public void SetPitchST(float semitones) => SetPitchScalar(Utilities.PitchSemitonesToScalar(semitones));

    protected override void OnCreate()
    {
        m_AudioSourceTrackers.Add(new(Object.Add<SoundSource>()));
        SetVolumeDB(m_InitialVolumeDB);
        SetPitchST(m_InitialPitchST);
    }

    protected override void OnStart()
    {
        if (m_PlayAtStart)
            SelectAndPlayAudioClip();
    }

    protected override void OnFrame() => UpdateAudioSources(Clock.RealDelta);

    protected override void OnDestroy()
    {
        foreach (var tracker in m_AudioSourceTrackers.Skip(1))
            tracker.m_AudioSource.Object.Destroy();
        m_AudioSourceTrackers.Clear();
    }
}
