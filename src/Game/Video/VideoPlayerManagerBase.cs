namespace Brask.Pellam.Video;

/// <summary>Owns the one player for videos that fill the screen.</summary>
public abstract class VideoPlayerManagerBase
{
    protected IVideoPlayer? _videoPlayer;

    /// <param name="videoUrl">A path among the downloads, or the whole path.</param>
    /// <param name="callback">
    /// Called once: with an empty string if the video ended or was skipped, otherwise with the error.
    /// </param>
    /// <param name="absolute">It is the whole path.</param>
    /// <param name="allowSkip">The player may skip it.</param>
    public virtual void Play(string videoUrl, Action<string>? callback, bool absolute, bool allowSkip)
    {
    }

    public abstract void RegisterVideoPlayer(IVideoPlayer videoPlayer);

    public abstract void Play(IVideoPlayerParams parameters, Action<bool>? callback);

    public abstract void Stop();
}
