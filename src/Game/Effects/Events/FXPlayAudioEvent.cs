/*
 * Requests the sound asset when triggered and plays it from the load callback. The track may be
 * gone by the time the callback runs, so it is checked again there before it receives the id of
 * the sound.
 */
using Brask;
using Engine;

[FXEvent(typeof(FXAudioTrack))]
public sealed class FXPlayAudioEvent : FXAudioEventBase
{
    public string audioId = "";

    internal string AssetPath => "Audio_Bundle/Events/" + audioId;

    public override void StartEvent()
    {
        if (!IsSpent && Effect != null && audioId.Length > 0 && BraskBootParams.HasAppLaunched && AudioManager.Instance != null)
            AssetManager.Instance?.LoadAsset(AssetPath, Play, AssetManager.AssetStorage.TEMPORARY);
    }

    private void Play(object? asset)
    {
        if ((asset as SceneObject)?.Get<AudioEvent>() is not { } sound || parentTrack.Live() is not { } track)
            return;
        // The id becomes -1 when there is no audio manager at this point.
        int id = AudioManager.Instance?.PlayUI(sound, CheckLastPlayed, track.Object, usePoolingIfAvailable: true) ?? -1;
        (track as FXAudioTrack)?.currentAudioId = id;
    }
}
