namespace Brask.Pellam.Video;

public interface IVideoPlayer
{
    /// <param name="callback">
    /// Called once: with an empty string if the video ended or was stopped, otherwise with the error.
    /// </param>
    void Play(IVideoPlayerParams parameters, Action<string>? callback);

    void Stop();
}
