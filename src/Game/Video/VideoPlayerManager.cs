/*
 * Passes playback to whichever player was registered last. Without one, Play and Stop log an
 * error, and Play also answers its callback with false.
 */
namespace Brask.Pellam.Video;

public class VideoPlayerManager : VideoPlayerManagerBase
{
    public override void RegisterVideoPlayer(IVideoPlayer videoPlayer) => _videoPlayer = videoPlayer;

    /// <param name="callback">Tells whether there was a player.</param>
    public override void Play(IVideoPlayerParams parameters, Action<bool>? callback)
    {
        if (_videoPlayer != null)
        {
            // The player's result text is dropped: true comes once it has finished, even if it
            // reported an error.
            _videoPlayer.Play(parameters, _ => callback?.Invoke(true));
            return;
        }
        LogManager.LogError("VideoPlayerManager: No videoplayer provided");
        callback?.Invoke(false);
    }

    public override void Stop()
    {
        if (_videoPlayer != null)
            _videoPlayer.Stop();
        else
            LogManager.LogError("VideoPlayerManager: Stop() No videoplayer provided");
    }
}
