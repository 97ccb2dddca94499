/*
 * Plays a clip's decoded samples through an alias that lasts from Begin to End, so several sources
 * can play one clip at once with their own volume, pitch and pan.
 */
using Raylib_cs;

namespace Engine;

/// <summary>Plays a decoded clip. Each source reuses its voice, so that playing allocates nothing.</summary>
internal sealed class MemoryVoice : Voice
{
    private Raylib_cs.Sound sound;

    public override bool IsFinished => !Raylib.IsSoundPlaying(sound);

    /// <summary>
    /// A source that doesn't loop is stopped this long after the clip's length, even if the device
    /// still reports it as playing.
    /// </summary>
    public override float Latency => 0.25f;

    /// <param name="samples">They are shared, not copied.</param>
    public void Begin(Raylib_cs.Sound samples, float volume, float pitch, float pan)
    {
        // Begin overwrites the previous alias, so End must have run first to unload it.
        sound = Raylib.LoadSoundAlias(samples);
        Set(volume, pitch, pan);
        Raylib.PlaySound(sound);
    }

    public override void Set(float volume, float pitch, float pan)
    {
        Raylib.SetSoundVolume(sound, volume * CENTER_GAIN);
        Raylib.SetSoundPitch(sound, pitch);
        Raylib.SetSoundPan(sound, ToDevice(pan));
    }

    public override void Pause(bool pause)
    {
        if (pause)
            Raylib.PauseSound(sound);
        else
            Raylib.ResumeSound(sound);
    }

    public override void End()
    {
        if (AudioDevice.IsOpen)
            Raylib.UnloadSoundAlias(sound);
        sound = default;
    }
}
