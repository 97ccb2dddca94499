/*
 * Plays one ambience track at a time on the jukebox of ambientInstance. PlayAmbience loads the
 * streamed asset, and its callback hands that to StartAmbience, which puts the clip into a new
 * event and broadcasts it to the jukebox. Each play or stop raises ambienceRequests, so a load
 * that finishes late finds its number outdated and is dropped.
 */
using Brask.Pellam;
using Engine;

namespace Brask;

// Ambience. Each track has an event of its own, so one fades into the next.
public sealed partial class AudioManager
{
    private const string AMBIENCE_FOLDER = "AudioStream_Bundle/Ambience/";

    private string currentAmbienceId = "";
    private float _lastAmbienceVolume;
    private int ambienceRequests;

    /// <param name="volumeoverride">dB.</param>
    public void PlayAmbience(string id, float volumeoverride)
    {
        if (ambientInstance.Live() is not { } player)
            return;
        int request = ++ambienceRequests;
        // StartAmbience names a track after its folder and id, so the name tells whether it
        // already plays. The request is counted by now, so returning here also cancels another
        // track's pending load.
        if (GetTrack(player) is { } playing && playing.Object.Name.Contains(id))
            return;
        if (id.Contains(NO_TRACK))
            Messenger.Broadcast(player, STOP);
        else
            AssetManager.Instance?.LoadStreamingAsset(AMBIENCE_FOLDER + id, asset =>
            {
                if (request == ambienceRequests && !Destroyed)
                    StartAmbience(id, asset as SceneObject, volumeoverride);
            });
    }

    public void StopAmbience()
    {
        ambienceRequests++;
        Messenger.Broadcast(ambientInstance.Live(), STOP);
    }

    /// <summary>Stops it so that the next track starts afresh, even if it is the same one.</summary>
    public void ForceStopAmbience()
    {
        StopAmbience();
        ambientInstance.Live()?.Get<AudioJukebox>()?.CurrentAudioEvent?.HideName();
    }

    public void ForceResumeLastAmbienceAudio() => PlayAmbience(currentAmbienceId, _lastAmbienceVolume);

    private void StartAmbience(string id, SceneObject? asset, float volumeoverride)
    {
        if (asset?.Get<AudioEvent>() is not { } streamed
            || MakeTrack("Audio_Bundle/Helper/AudioEvent_Ambience.prefab", AMBIENCE_FOLDER + id, AssetManager.AssetStorage.PERMANENT) is not { } track)
            return;
        // Set only once the track is made, so ForceResumeLastAmbienceAudio repeats the last one
        // started, not a failed request.
        currentAmbienceId = id;
        _lastAmbienceVolume = track.m_VolumeDB = volumeoverride;
        track.destroyClipsOnDelete = true;
        track.m_AudioClips = [streamed.m_AudioClips.FirstOrDefault()];
        Messenger.Broadcast(ambientInstance.Live(), PLAY, ref track);
    }
}
