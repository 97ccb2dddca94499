using Brask.Pellam;
using Engine;

namespace Brask;

// Sounds by key: the bank's id and the sound's, such as "ui_click".
public sealed partial class AudioManager
{
    private const string BANK_ID = "audio_bundle/audiobanks/audiobank_";

    private readonly Dictionary<string, AudioEvent?> registeredAudioBanks = new(StringComparer.OrdinalIgnoreCase);

    public IReadOnlyDictionary<string, AudioEvent?> AudioBanks => registeredAudioBanks;

    public static int PlayIdFromAudioBank(string key) => Instance?.PlayFromAudioBank(key, usePoolIfAvailable: false) ?? -1;

    public void LoadAudioBank(string id)
    {
        if (AssetManager.Instance?.LoadAsset(GetBankId(id), AssetManager.AssetStorage.PERMANENT) is not SceneObject asset
            || asset.Get<AudioBank>() is not { } bank)
            return;
        effectSounds.Clear();
        foreach (var info in bank.audiobankList)
            registeredAudioBanks.TryAdd($"{id}_{info.id}".ToLowerInvariant(), info.audioEvent);
    }

    public void UnloadAudioBank(string id)
    {
        effectSounds.Clear();
        foreach (string key in registeredAudioBanks.Keys)
            if (key.StartsWith(id + "_", StringComparison.OrdinalIgnoreCase))
                registeredAudioBanks.Remove(key);
        // A game mode may be left before it has loaded its bank.
        if (AssetManager.Instance is { } assets && assets.GetLoadedAsset(GetBankId(id)) != null)
            assets.UnloadAsset(GetBankId(id));
    }

    /// <returns>The id of the playing sound; −1 when nothing plays.</returns>
    public int PlayFromAudioBank(string key, bool usePoolIfAvailable)
    {
        if (!registeredAudioBanks.TryGetValue(key, out var audioEvent))
            return -1;
        if (audioEvent != null)
            return PlayUI(audioEvent, checkTime: false, panObject: null, usePoolIfAvailable);
        LogManager.LogError("PlayFromAudioBank: No audioevent found! " + key, LogChannel.AUDIO);
        return -1;
    }

    /// <summary>Makes an emitter for the sound, so that its first play finds one.</summary>
    public void PreloadAudioFromAudioBank(string key)
    {
        if (!registeredAudioBanks.TryGetValue(key, out var audioEvent))
            return;
        if (audioEvent == null)
        {
            LogManager.LogError("PreloadAudioFromAudioBank: no audioevent found! " + key, LogChannel.AUDIO);
        }
        else if (FXPoolManager.Instance is { } pool)
        {
            var emitter = pool.Get<AudioEmitter>(audioEvent.Name);
            emitter.usePooling = true;
            // If kept, it would count as playing.
            pool.Release(emitter.Object, audioEvent.Name);
        }
    }

    private static string GetBankId(string id) => $"{BANK_ID}{id}{AssetId.TemplateExtension}";
}
