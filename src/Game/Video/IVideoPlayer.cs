namespace Brask.Pellam.Video;

public interface IVideoPlayer
{
    /// <param name="callback">Comes once: with an empty text when the video has ended or was stopped, else with the error.</param>
    void Play(IVideoPlayerParams parameters, Action<string>? callback);

    void Stop();
}
