using Brask.Pellam;
using Engine;

namespace Brask;

/// <summary>
/// A category of sounds with its own level. The player's volume applies to the category's mixer group, while a mix's level
/// applies to each source.
/// </summary>
public sealed class AudioCategory : Component
{
    private readonly AudioLerper m_VolumeScalarLerper = new();
    private bool m_IsSetUp;

    /// <summary>Its own level.</summary>
    public float m_VolumeDB;

    /// <summary>The mixer's group that its sources play into.</summary>
    public string m_AudioMixerGroup = "";

    /// <summary>Its <see cref="AudioManager.AudioType"/> as an index; -1 until assigned.</summary>
    public int index { get; set; } = -1;

    public SoundMixer? platformMixer { get; private set; }

    /// <summary>The group whose volume the player sets.</summary>
    public string volTag { get; private set; } = "";

    public SoundGroup? MixerGroup => platformMixer?.Find(m_AudioMixerGroup);

    public void InitializeMixer(SoundMixer? mixer, string tag) => (platformMixer, volTag) = (mixer, tag);

    public void SetUp()
    {
        if (m_IsSetUp)
            return;
        m_IsSetUp = true;
        m_VolumeScalarLerper.Lerp(Utilities.VolumeDecibelsToScalar(m_VolumeDB), 0);
    }

    public void ShutDown() => m_IsSetUp = false;

    /// <summary>The player's volume, from 0 to 1.</summary>
    public void SetUserVolume(float volume)
    {
        if (platformMixer?.Find(volTag) is { } group)
            group.Volume = volume;
    }

    public void Mute(bool mute)
    {
        if (platformMixer?.Find(volTag) is { } group)
            group.Mute = mute;
    }

    /// <summary>What its sources multiply their own level by.</summary>
    public float GetVolumeScalar()
    {
        SetUp();
        return m_VolumeScalarLerper.GetValue();
    }

    /// <param name="scalar">A mix's multiplier; 1 leaves the level unchanged.</param>
    public void SetVolumeScalar(float scalar, float transitionTime = 0)
    {
        SetUp();
        m_VolumeScalarLerper.Lerp(Math.Clamp(Utilities.VolumeDecibelsToScalar(m_VolumeDB) * scalar, 0.0001f, 1), transitionTime);
    }

    public void UpdateLerpers(float delta)
    {
        SetUp();
        m_VolumeScalarLerper.Update(delta);
    }
}
