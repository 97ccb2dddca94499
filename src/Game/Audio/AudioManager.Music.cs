using Brask.Pellam;
using Engine;

namespace Brask;

// Music. One track plays at a time, and the newest request wins regardless of load times.
public sealed partial class AudioManager
{
    private const string STOP = "StopCurrentJukeboxAudio";
    private const string PLAY = "SetAudioJukeboxAudioEvent";

    /// <summary>The track name that means silence.</summary>
    private const string NO_TRACK = "None";

    private const string MUSIC_OBJECT = "GameMusic";

    // Its music plays even at zero volume, since the player may turn it up there.
    private const string MAIN_MENU = "sc_cor_mainmenu";

    private string currentMusicId = "";
    private float _lastMusicVolume;
    private bool lockMusicState;
    private int musicRequests;

    /// <param name="volumeoverride">dB; above 0 the track's own level counts.</param>
    public void PlayMusic(string id, float volumeoverride)
    {
        if (lockMusicState)
            return;
        int request = ++musicRequests;
        if (GetTrack(musicInstance) is { } playing && (currentMusicId == id || playing.Object.Name.Contains(id)))
            return;
        if (id.Contains(NO_TRACK))
            Messenger.Broadcast(musicInstance.Live(), STOP);
        else
            AssetManager.Instance?.LoadStreamingAsset("AudioStream_Bundle/Music/" + id, asset =>
            {
                if (request == musicRequests && !Destroyed)
                    StartMusic(id, asset as SceneObject, volumeoverride);
            });
    }

    /// <summary>Unless the music is locked.</summary>
    public void StopMusic()
    {
        if (lockMusicState)
            return;
        musicRequests++;
        Messenger.Broadcast(musicInstance.Live(), STOP);
    }

    /// <summary>Stops it so that the next track starts afresh, even if it is the same one.</summary>
    public void ForceStopMusic()
    {
        StopMusic();
        GetMusicAudioEvent()?.HideName();
    }

    public void ResumeLastMusicAudio()
    {
        if (currentMusicId.Length > 0)
            PlayMusic(currentMusicId, 0);
    }

    public void ForceResumeLastMusicAudio() => PlayMusic(currentMusicId, _lastMusicVolume);

    /// <summary>While locked, requests to change or stop the music are ignored.</summary>
    public void EnableLockMusic(bool enable) => lockMusicState = enable;

    /// <summary>The track that plays, for <see cref="PlayMusic"/>; empty while there is none.</summary>
    public string PlayingMusicId => GetTrack(musicInstance) != null ? currentMusicId : "";

    public AudioEvent? GetMusicAudioEvent() => musicInstance.Live()?.Get<AudioJukebox>()?.CurrentAudioEvent;

    public void PlayCurrentLevelMusic()
    {
        string scene = Scenes.Active.Name;
        if (!scene.Contains(MAIN_MENU) && SettingsManager.Instance?.Settings.Options.musicVol <= float.Epsilon)
            return;
        if (GetLevelMusic(scene) is var (music, volume))
            PlayMusic(music, volume);
    }

    public float GetLevelMusicVolume() => GetLevelMusic(Scenes.Active.Name)?.musicVolume ?? 0;

    private static (string defaultMusic, float musicVolume)? GetLevelMusic(string scene) =>
        LevelInfoList.Instance?.FindLevel(scene) is { } level ? (level.defaultMusic, level.musicVolume) : null;

    /// <summary>The track that the jukebox is playing and not fading out.</summary>
    private static AudioEvent? GetTrack(SceneObject? player) =>
        player.Live()?.Get<AudioJukebox>() is { IsStopping: false } jukebox ? jukebox.CurrentAudioEvent : null;

    private void StartMusic(string id, SceneObject? asset, float volumeoverride)
    {
        if (asset?.Get<AudioEvent>() is not { } streamed || FindMusicEvent() is not { } track)
            return;
        currentMusicId = id;
        _lastMusicVolume = volumeoverride > 0 ? streamed.m_VolumeDB : volumeoverride;
        track.m_VolumeDB = _lastMusicVolume;
        track.m_AudioClips = [streamed.m_AudioClips.FirstOrDefault()];
        Messenger.Broadcast(musicInstance.Live(), PLAY, ref track);
    }

    /// <summary>All music is one event with changing clips.</summary>
    private static AudioEvent? FindMusicEvent() =>
        Scenes.Find(MUSIC_OBJECT)?.Get<AudioEvent>()
        ?? MakeTrack("Audio_Bundle/Helper/AudioEvent_Music.prefab", MUSIC_OBJECT, AssetManager.AssetStorage.TEMPORARY);

    private static AudioEvent? MakeTrack(string helperId, string name, AssetManager.AssetStorage storage)
    {
        if (AssetManager.Instance?.LoadAsset(helperId, storage) is not SceneObject helper)
            return null;
        var copy = helper.Copy();
        copy.Name = name;
        copy.Persist();
        var track = copy.Get<AudioEvent>();
        if (track != null)
            track.isOwnedByEmitter = true;
        return track;
    }
}
