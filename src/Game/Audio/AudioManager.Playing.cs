using Brask.Pellam;
using Engine;

namespace Brask;

// One-shot sounds, identified by an id while they play.
public sealed partial class AudioManager
{
    private const double MIN_REPEAT_SECONDS = 0.2;
    private const int POOL_LIMIT = 4;

    private readonly Dictionary<int, AudioEmitter> activeEmitters = [];

    // Each playback gets a new id, so that stopping a finished sound can't stop a later one on the same emitter.
    private int lastSoundId;

    // By event name: when it was last asked for.
    private readonly Dictionary<string, double> lastPlayedAudio = [];

    /// <param name="checkTime">Skips the sound if it was requested within the last fifth of a second.</param>
    /// <param name="panObject">Pans the sound to the side on which this object is.</param>
    /// <param name="usePoolingIfAvailable">For frequent sounds: reuses pooled emitters and limits how many play at once.</param>
    /// <param name="audioTypeOverride">Plays it as this kind of sound.</param>
    /// <returns>The id of the playing sound; −1 when nothing plays.</returns>
    public int PlayUI(
        AudioEvent? audioEvent, bool checkTime = false, SceneObject? panObject = null,
        bool usePoolingIfAvailable = false, AudioType audioTypeOverride = AudioType.MAX)
    {
        if (audioEvent.Live() == null)
        {
            LogManager.LogError("No audio event found!", LogChannel.AUDIO);
            return -1;
        }
        if (IsSwitchedOff(audioEvent!))
            return -1;
        if (FindEmitter(audioEvent!, checkTime, usePoolingIfAvailable) is not { } emitter)
            return -1;

        (emitter.panObject, emitter.usePan) = (panObject, panObject != null);
        emitter.m_AudioEvent = audioEvent;
        emitter.SelectAndPlayAudioClip(GetCategory(audioTypeOverride));
        activeEmitters[++lastSoundId] = emitter;
        return lastSoundId;
    }

    public void PlayEmitter(AudioEmitter? emitter) => emitter.Live()?.SelectAndPlayAudioClip();

    /// <summary>Sounds that fade out do so.</summary>
    public void StopFromId(int id) => activeEmitters.GetValueOrDefault(id).Live()?.Stop();

    /// <summary>Stops the first that plays from an object of that name.</summary>
    public void StopFromName(string name) =>
        activeEmitters.Values.FirstOrDefault(emitter => emitter.Live()?.Object.Name == name)?.Stop();

    public bool IsAudioEmitterPlaying(int id) => activeEmitters.ContainsKey(id);

    /// <param name="loopOnly">Must be set: a sound that ends by itself is left to it.</param>
    public void StopAllActiveEmitters(bool loopOnly)
    {
        if (!loopOnly)
            return;
        foreach (var emitter in activeEmitters.Values)
            if (emitter.Live()?.m_AudioEvent is { m_Loop: true })
                emitter.Stop();
    }

    public void ClearAudioLastPlayedTime() => lastPlayedAudio.Clear();

    private static bool IsSwitchedOff(AudioEvent audioEvent) =>
        (AudioType?)audioEvent.m_AudioCategory?.index is AudioType.SFX or AudioType.SFX_IMPORTANT
        && SettingsManager.Instance?.Settings is { } settings
        && settings.Options.sfxVol <= float.Epsilon;

    private AudioEmitter? FindEmitter(AudioEvent audioEvent, bool checkTime, bool usePooling)
    {
        string name = audioEvent.Name;
        if (usePooling && FXPoolManager.Instance is { } pool)
        {
            int limit = audioEvent.m_PoolLimit == -1 ? POOL_LIMIT : audioEvent.m_PoolLimit;
            if (pool.GetActiveCount(name) >= limit)
                return null;
            var pooled = pool.Get<AudioEmitter>(name);
            pooled.usePooling = true;
            return pooled;
        }
        return checkTime && IsTooSoon(name) ? null : new SceneObject(name, instanceRoot).Add<AudioEmitter>();
    }

    /// <summary>Refused requests also reset the timer, so a steady stream of requests plays only once.</summary>
    private bool IsTooSoon(string name)
    {
        bool isTooSoon = lastPlayedAudio.TryGetValue(name, out double last) && Clock.RealNow - last < MIN_REPEAT_SECONDS;
        lastPlayedAudio[name] = Clock.RealNow;
        return isTooSoon;
    }

    /// <summary>Releases one per frame, to avoid a spike when many sounds end.</summary>
    private void ReleaseFinishedEmitter()
    {
        foreach (var (id, emitter) in activeEmitters)
        {
            if (emitter.Live() == null)
            {
                activeEmitters.Remove(id);
                continue;
            }
            if (emitter.GetIsPlaying())
                continue;
            activeEmitters.Remove(id);
            if (!emitter.usePooling)
                emitter.Object.Destroy();
            else
                FXPoolManager.Instance?.Release(emitter.Object, emitter.Name);
            return;
        }
    }
}
