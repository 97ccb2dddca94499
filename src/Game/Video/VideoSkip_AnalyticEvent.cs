namespace Brask.Pellam;

/// <summary>The player did not want to see a video to its end.</summary>
public sealed class VideoSkip_AnalyticEvent : AnalyticEvent
{
    public string VideoId;

    public VideoSkip_AnalyticEvent(string videoId) => (EventType, VideoId) = ("CLIENT_VIDEO_SKIP", videoId);
}
