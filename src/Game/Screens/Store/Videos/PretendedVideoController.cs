using Engine;

namespace Brask.Sarvik.UI;

/// <summary>What plays in place of a rewarded video: a countdown that says it is pretended.</summary>
public sealed class PretendedVideoController : SarvikWindowController
{
    public const string PATH = Const.STORE_DIR + "PretendedVideo";
    public const float DURATION_SECONDS = 4;

    [Stored] private Label _Countdown = null!;

    private Func<bool>? isPaused;
    private Action<bool>? onFinished;
    private float secondsLeft = DURATION_SECONDS;
    private int shownSeconds;

    [SampleScreen(IsBrief = true)]
    public static void PretendedVideo() => WindowsManager.Open<PretendedVideoController>(PATH, UILayer.CRITICAL)?.Init(() => true, _ => { });

    /// <param name="onFinished">Called once: with true when the countdown ran out, with false when the window went earlier.</param>
    public void Init(Func<bool> isPaused, Action<bool> onFinished) => (this.isPaused, this.onFinished) = (isPaused, onFinished);

    [Handler] private void OnClickSkip() => Finish(wasWatched: false);

    protected override void OnFrame()
    {
        if (isPaused?.Invoke() == false)
            secondsLeft -= Clock.RealDelta;
        if (secondsLeft <= 0)
            Finish(wasWatched: true);
        else if ((int)MathF.Ceiling(secondsLeft) is var seconds && seconds != shownSeconds)
            _Countdown.Text = LocalizeText("ID_PRETENDED_VIDEO_COUNTDOWN", shownSeconds = seconds);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        onFinished?.Invoke(false);
    }

    private void Finish(bool wasWatched)
    {
        if (onFinished is not { } callback)
            return;
        onFinished = null;
        Close();
        callback(wasWatched);
    }
}
