using Brask.Pellam;
using Engine;

namespace Brask;

/// <summary>Gives some categories another level while it is active. The <see cref="AudioMixer"/> decides between several.</summary>
public sealed class AudioMix : Component
{
    [Stored] private bool m_ActivateAtStart = true;
    [Stored] private AudioCategory[] m_AudioCategories = [];
    [Stored] private float m_VolumeDB = 0;
    [Stored] private int m_Priority = 128;
    [Stored] private float m_FadeInTime;
    [Stored] private float m_FadeOutTime;

    // The number of activations not yet deactivated.
    private int m_ReferenceCount;

    public bool ActivateAtStart => m_ActivateAtStart;

    public AudioCategory[] AudioCategories => m_AudioCategories;

    public float VolumeDB => m_VolumeDB;

    /// <summary>From 0, the most important, to 255.</summary>
    public int Priority => m_Priority;

    /// <summary>Seconds, as is <see cref="FadeOutTime"/>.</summary>
    public float FadeInTime => m_FadeInTime;

    public float FadeOutTime => m_FadeOutTime;

    public void Activate() => m_ReferenceCount++;

    /// <param name="force">Ends all activations at once.</param>
    public void Deactivate(bool force) => m_ReferenceCount = force ? 0 : Math.Max(m_ReferenceCount - 1, 0);

    public bool GetIsActive() => m_ReferenceCount > 0;

    protected override void OnCreate()
    {
        AudioMixer.SetUpAudioMixerObject();
        m_Priority = Math.Clamp(m_Priority, 0, 255);
        m_FadeInTime = Math.Max(m_FadeInTime, 0);
        m_FadeOutTime = Math.Max(m_FadeOutTime, 0);
    }

    protected override void OnStart()
    {
        var mix = this;
        if (m_ActivateAtStart)
            Messenger.Broadcast(AudioMixer.GetAudioMixerObject(), "ActivateAudioMix", ref mix);
    }

    protected override void OnDestroy()
    {
        var (mix, force) = (this, true);
        if (AudioMixer.Exists())
            Messenger.Broadcast(AudioMixer.GetAudioMixerObject(), "DeactivateAudioMix", ref mix, ref force);
    }
}
