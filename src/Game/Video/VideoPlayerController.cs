using Brask.Pellam.Services;
using Engine;

namespace Brask.Pellam.Video;

/// <summary>Shows a video, and on a tap for a while the button that skips it.</summary>
public sealed class VideoPlayerController : Component
{
    [Stored] private float _HideAfterSeconds = 3;
    [Stored] private Camera? _Camera = null;
    [Stored] private OpacityGroup _SkipButtonGroup = null!;

    private IVideoPlayer? _videoPlayer;
    private string _videoId = "";
    private bool _allowSkip;
    private bool _showingSkipButton;
    private float _showSkipTime;

    public void Init(IVideoPlayer videoPlayer, string videoId) => (_videoPlayer, _videoId) = (videoPlayer, videoId);

    public void AllowSkip(bool allow) => _allowSkip = allow;

    public Camera? GetCamera() => _Camera;

    [Handler]
    public void OnClickScreen() => _showingSkipButton |= _allowSkip;

    [Handler]
    public void OnClickSkip()
    {
        if (_videoPlayer == null)
            return;
        _videoPlayer.Stop();
        ServiceLocator.Get<IAnalyticsManager>()?.ReportEvent(new VideoSkip_AnalyticEvent(_videoId));
    }

    protected override void OnFrame()
    {
        if (!_showingSkipButton)
            return;
        if (_showSkipTime >= _HideAfterSeconds)
        {
            (_showingSkipButton, _showSkipTime) = (false, 0);
            _SkipButtonGroup.Alpha = 0;
            return;
        }
        _SkipButtonGroup.Alpha = 1;
        _showSkipTime += Clock.Delta;
    }
}
