using Engine;

namespace Brask;

// Sounds that effects and moves request by a generic name.
public sealed partial class AudioManager
{
    // Cached by sound name and the caster's tones.
    private readonly Dictionary<(string Sound, string Tones), AudioEvent?> effectSounds = [];

    /// <summary>
    /// The sound of the first of these kinds that has one, such as "battle_hit_fire", else the plain one. Null if no loaded
    /// bank has any.
    /// </summary>
    public AudioEvent? FindOfKind(string key, params IEnumerable<string> kinds) =>
        kinds.Select(kind => registeredAudioBanks.GetValueOrDefault($"{key}_{kind}")).FirstOrDefault(sound => sound != null)
        ?? registeredAudioBanks.GetValueOrDefault(key);

    private void PlayEffectSound((Particles Effect, string Sound) heard)
    {
        var (effect, name) = heard;
        string tones = effect.Tones ?? (effect.Body ?? effect.GetInParents<Model>())?.Tones ?? "";
        if (!effectSounds.TryGetValue((name, tones), out var sound))
            effectSounds[(name, tones)] = sound = FindOfKind(name, tones);
        if (sound != null)
            PlayUI(sound, checkTime: true, panObject: effect.Object, usePoolingIfAvailable: true);
    }
}
