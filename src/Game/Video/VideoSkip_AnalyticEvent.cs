namespace Brask.Pellam;

/// <summary>The player skipped a video.</summary>
public sealed class VideoSkip_AnalyticEvent : AnalyticEvent
{
    public string VideoId;

    public VideoSkip_AnalyticEvent(string videoId) => (EventType, VideoId) = ("CLIENT_VIDEO_SKIP", videoId);
}
