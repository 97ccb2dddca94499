/*
 * Connects three sliders with the audio manager and the saved options. Each handler sends its
 * slider's value through ApplyVolume, which sets the channels at once and returns what the option
 * should hold. Changes are heard immediately, while _optionsChanged records that the options
 * differ.
 */
using Brask.Client.Model;
using Engine;
using static Brask.AudioManager;

namespace Brask.Sarvik.UI;

// The three volume sliders.
public sealed partial class SettingsController
{
    private const string SFX_TICK = "ui_counter_sfx_volume";
    private const string AMBIENCE_TICK = "ui_counter_ambience_volume";
    /// <summary>
    /// Smaller differences count as rounding and don't mark the options as changed.
    /// </summary>
    private const float VOLUME_TOLERANCE = 1e-5f;

    [Stored] private Slider _MusicSlider = null!;
    [Stored] private Slider _SfxSlider = null!;
    [Stored] private Slider _AmbienceSlider = null!;

    [Handler]
    public void OnMusicVolChanged()
    {
        // Read before the option is overwritten. Going from 0 to 0.4 starts the level's music,
        // while going from 0.2 to 0.4 only changes its volume.
        bool wasSilent = Options.musicVol == 0;
        Options.musicVol = ApplyVolume(_MusicSlider.Value, Options.musicVol, null, AudioType.MUSIC);
        if (wasSilent && Options.musicVol > 0)
            AudioManager.Instance?.PlayCurrentLevelMusic();
    }

    [Handler]
    public void OnSfxVolChanged() => Options.sfxVol = ApplyVolume(
        _SfxSlider.Value, Options.sfxVol, SFX_TICK, AudioType.UI, AudioType.SFX, AudioType.SFX_IMPORTANT, AudioType.CHARACTER, AudioType.CHARACTER_IMPORTANT);

    [Handler]
    public void OnAmbienceVolChanged() =>
        Options.ambienceVol = ApplyVolume(_AmbienceSlider.Value, Options.ambienceVol, AMBIENCE_TICK, AudioType.AMBIENCE, AudioType.AMBIENCEFX);

    /// <returns>The option's new value.</returns>
    private float ApplyVolume(float volume, float stored, string? tick, params ReadOnlySpan<AudioType> types)
    {
        // Done before the comparison, so the channels follow the slider even if the option stays
        // as it is.
        foreach (var type in types)
            AudioManager.Instance?.SetVolume(type, volume);
        if (Math.Abs(volume - stored) < VOLUME_TOLERANCE)
            return stored;

        if (tick != null)
            UISounds.Play(tick, usePool: true);
        _optionsChanged = true;
        return volume;
    }

    private void ShowVolumes()
    {
        var audio = AudioManager.Instance;
        _MusicSlider.Value = audio?.GetVolume(AudioType.MUSIC) ?? Options.musicVol;
        // One slider stands for five channels, and SFX speaks for them all. Without an audio
        // manager the stored option is shown.
        _SfxSlider.Value = audio?.GetVolume(AudioType.SFX) ?? Options.sfxVol;
        _AmbienceSlider.Value = audio?.GetVolume(AudioType.AMBIENCE) ?? Options.ambienceVol;
    }

    private void ResetVolumes()
    {
        // Only the sliders are set here; the options and channels change through the sliders'
        // handlers.
        _MusicSlider.Value = Options.MusicVolOrig;
        _SfxSlider.Value = Options.SfxVolOrig;
        _AmbienceSlider.Value = Options.AmbienceVolOrig;
    }
}
