/*
 * Plays one file at a time through the VideoPlayer component found on the camera that the
 * parameters carry. Play checks the camera, its player and its sound source, starts the file and
 * reports through the callback when the operation ends. Stop acts on the player that the last Play
 * found, so it needs a Play before it. The saved sleep state and the latest operation are shared
 * between overlapping calls.
 */
using Engine;

namespace Brask.Pellam.Video;

/// <summary>Plays videos on a camera, and keeps the screen awake meanwhile.</summary>
public sealed class BraskEngineVideoPlayer : IVideoPlayer
{
    private VideoPlayer? _videoPlayer;
    private Operation? playing;
    private bool currentSleepState;

    public void Play(IVideoPlayerParams parameters, Action<string>? callback)
    {
        var video = (BraskEngineVideoParameters)parameters;
        _videoPlayer = video.camera.Live()?.Get<VideoPlayer>();
        // The checks run in order and the first hit wins, so the later ones can rely on the camera
        // and the player being there.
        string? missing =
            video.camera.Live() == null ? "Cannot find camera"
            : _videoPlayer == null ? "Cannot find VideoPlayer component"
            : _videoPlayer.Get<SoundSource>() == null ? "Cannot find AudioSource on Camera"
            : null;
        if (missing != null)
        {
            callback?.Invoke(LogVideoError(missing));
            return;
        }

        // While a video still runs, StayAwake is already true because of it. Saving it again would
        // lose the state from before the first video.
        if (playing is not { Done: false })
            currentSleepState = Device.Current.StayAwake;
        Device.Current.StayAwake = true;
        var started = playing = _videoPlayer!.Play(video.videoUrl);
        started.Then(ending =>
        {
            // Another video may have taken its place.
            if (playing == started)
                Device.Current.StayAwake = currentSleepState;
            callback?.Invoke(ending == Ending.Failed ? LogVideoError(started.Error?.Message ?? "") : "");
        });
    }

    public void Stop()
    {
        if (_videoPlayer.Live() is { } player)
            player.Stop();
        else
            LogVideoError(" Stop(), cannot find video player");
    }

    private static string LogVideoError(string message)
    {
        string error = "VIDEO ERROR: " + message;
        LogManager.LogError(error);
        return error;
    }
}
