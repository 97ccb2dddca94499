/*
 * Turns taps on the video window into skips. A tap on the screen starts the button timer if
 * skipping is allowed, OnFrame advances that timer, and a tap on the button stops the player and
 * reports the video id. Init has to supply the player and the id before a skip can do anything.
 */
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
    private SkipButtonTimer skipButton = null!;

    public void Init(IVideoPlayer videoPlayer, string videoId) => (_videoPlayer, _videoId) = (videoPlayer, videoId);

    public void AllowSkip(bool allow) => _allowSkip = allow;

    public Camera? GetCamera() => _Camera;

    [Handler]
    public void OnClickScreen()
    {
        if (_allowSkip)
            skipButton.Show();
    }

    [Handler]
    public void OnClickSkip()
    {
        if (_videoPlayer == null)
            return;
        _videoPlayer.Stop();
        ServiceLocator.Get<IAnalyticsManager>()?.ReportEvent(new VideoSkip_AnalyticEvent(_videoId));
    }

    /// <summary>
    /// Built here and not in a field initializer, because it needs the values of the stored fields.
    /// </summary>
    protected override void OnCreate() => skipButton = new(_SkipButtonGroup, _HideAfterSeconds);

    protected override void OnFrame() => skipButton.Update();
}
