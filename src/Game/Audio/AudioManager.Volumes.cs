using Engine;

namespace Brask;

// How loud each kind of sound is.
public sealed partial class AudioManager
{
    private readonly float[] userVolume = [1, 1, 1, 1, 1, 1, 1, 1];

    /// <summary>The player's, from 0 to 1.</summary>
    public float GetVolume(AudioType type) => userVolume[(int)type];

    public void SetVolume(AudioType type, float vol)
    {
        userVolume[(int)type] = vol;
        GetCategory(type)?.SetUserVolume(vol);
    }

    /// <summary>Silences everything but music and the interface, whatever their volumes are meanwhile set to.</summary>
    public void ToggleMute(bool mute)
    {
        foreach (var category in audioCategories)
            if (category.MixerGroup is { Name: not ("Music" or "UI") })
                category.Mute(mute);
    }

    public void ToggleMute(bool mute, AudioType type)
    {
        if (GetCategory(type) is { MixerGroup: not null } category)
            category.Mute(mute);
    }

    /// <summary>For sounds that are played without the manager, as in cinematics.</summary>
    public SoundGroup? GetMixerGroup(AudioType type) => GetCategory(type)?.MixerGroup;

    private AudioCategory? GetCategory(AudioType type) =>
        (int)type < audioCategories.Length ? audioCategories[(int)type] : null;
}
