/*
 * Loads the sounds of the track's audio events ahead of time, and can silence the last one when
 * the track is cleared. Preload takes its paths from eventList, so the events must be built before
 * it runs. ClearPrefab relies on currentAudioId, which this class itself sets to nothing but -1;
 * whatever starts a sound has to store the id there.
 */
using Brask;
using Brask.Pellam;
using Engine;

public sealed class FXAudioTrack : FXTrack
{
    public bool StopAudioOnDestroy;

    /// <summary>The sound that its last event started; -1 for none.</summary>
    public int currentAudioId { get; set; } = -1;

    protected override Type UsualEvent => typeof(FXPlayAudioEvent);

    public override bool UsesPrefab() => false;

    public override void ClearPrefab()
    {
        base.ClearPrefab();
        if (!StopAudioOnDestroy || currentAudioId == -1)
            return;
        AudioManager.Instance?.StopFromId(currentAudioId);
        currentAudioId = -1;
    }

    /// <summary>Loads its sounds and puts an idle emitter for each into the pool.</summary>
    internal void Preload()
    {
        if (AssetManager.Instance is not { } assets)
            return;
        foreach (string path in eventList.OfType<FXPlayAudioEvent>().Select(static e => e.AssetPath))
        {
            // A path that is already loaded is skipped, and so is an asset that is not a
            // SceneObject with an AudioEvent.
            if (assets.GetLoadedAsset(path) != null
                || (assets.LoadAsset(path, AssetManager.AssetStorage.TEMPORARY) as SceneObject)?.Get<AudioEvent>() is not { } sound)
                continue;
            if (sound.m_AudioClips.Contains(null))
                LogManager.LogError("Missing Audio clip on AudioEvent! name=" + path);
            if (sound.m_PoolLimit <= 0 || FXPoolManager.Instance is not { } pool)
                continue;
            // The limit is above 0 here, so this can lower it, as from 8 to 1, but not raise it.
            if (sound.Name.Contains("_intro"))
                sound.m_PoolLimit = 1;
            pool.Release(pool.Get<AudioEmitter>(sound.Name).Object, sound.Name);
        }
    }
}
