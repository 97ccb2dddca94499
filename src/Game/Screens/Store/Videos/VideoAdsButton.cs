/*
 * Drives a button that offers a rewarded video for one placement. SetupLabel picks what the button
 * shows from the constants, the placement's cooldown and whether a video can be shown; it runs at
 * the start, when the placement changes, and again as the callback of the countdown and of the
 * video. A press goes through TryShowVideo, which checks the same conditions anew, tells the
 * server the reward id if there is one, and only then plays the video.
 */
using Brask.Client;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Plays a video for a reward, and counts down to the next one. The server sends the reward later.</summary>
public sealed class VideoAdsButton : UIComponentBase
{
    public const string VIDEO_ADS_ENABLED = "video_ads_enabled";

    /// <summary>A click does nothing while this returns false.</summary>
    public Func<bool>? ExternalConditionCheck { get; set; }

    [Stored] private RewardedVideoPlacement TargetPlacement = RewardedVideoPlacement.PlayerEnergy;
    [Stored] private TimerWidgetController? TimerWidgetController = null;

    /// <summary>What it says while a video can be watched.</summary>
    [Stored, Translated] private string Offer = "ID_WATCH_VIDEO_BUTTON_VIDEO_AVAILABLE";

    private ButtonBaseController? button;
    private string rewardId = "";
    /// <summary>
    /// True from the moment a press is accepted until the video has been requested, so that a
    /// second press during the wait for the server is dropped.
    /// </summary>
    private bool isStarting;

    private static VideoAdsManager? Videos => ServiceLocator.Get<VideoAdsManager>();

    /// <summary>
    /// Needs the manager to exist: both callers rule out a null Videos before they read this.
    /// </summary>
    private bool IsResting => Videos!.GetPlacementCooldown(TargetPlacement) > ServiceLocator.Require<ITimeProvider>().GetUTCTime();

    /// <param name="rewardId">What the server is told before the video plays; may be empty.</param>
    public void SetTargetPlacement(RewardedVideoPlacement placement, string rewardId)
    {
        (TargetPlacement, this.rewardId) = (placement, rewardId);
        SetupLabel();
    }

    [Handler] public void ShowVideo() => ClientUtils.RunAsync(TryShowVideo);

    protected override void OnCreate() => button = Get<ButtonBaseController>();

    protected override void OnStart() => SetupLabel();

    private async Task TryShowVideo()
    {
        // A missing ExternalConditionCheck gives null, not false, and so does not block the press.
        if (isStarting || ExternalConditionCheck?.Invoke() == false || Videos is not { } videos)
            return;
        if (IsResting || !videos.CanShowVideo(TargetPlacement))
        {
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_WATCH_VIDEO_COME_BACK_LATER"));
            return;
        }

        isStarting = true;
        try
        {
            // The reward must be announced before the video starts; with an empty id there is
            // nothing to announce and the wait is skipped.
            if (rewardId.Length > 0)
                await RewardedAdsManager.Instance.PrimeReward(TargetPlacement, rewardId);

            // The press closes the menu that a button stands in, so the button may be gone by now.
            videos.ShowVideo(TargetPlacement, () =>
            {
                if (!Destroyed)
                    SetupLabel();
            });
        }
        finally
        {
            // Runs after a failed request too; otherwise the button would ignore presses from then
            // on.
            isStarting = false;
        }
    }

    private void SetupLabel()
    {
        if (!Gamedata.Constants.GetBoolConstant(VIDEO_ADS_ENABLED, true))
        {
            Show("ID_COMING_SOON", ButtonState.DISABLED);
        }
        else if (Videos is not { } videos)
        {
            Show("ID_WATCH_VIDEO_BUTTON_NO_VIDEO_AVAILABLE", ButtonState.DISABLED);
            LogManager.LogError("No Video Ads Manager");
        }
        else if (IsResting)
        {
            Show("", ButtonState.ACTIVE, looksDisabled: true);
            // Comes after Show, which stops the timer and would end a countdown started before it.
            TimerWidgetController?.Init(videos.GetPlacementCooldown(TargetPlacement), SetupLabel, LocalizeText("ID_WATCH_VIDEO_BUTTON_TIMER_FORMAT"));
        }
        else if (videos.CanShowVideo(TargetPlacement))
        {
            Show(Offer, ButtonState.ACTIVE);
        }
        else
        {
            // Stays active although it looks disabled, so that a press still reaches TryShowVideo
            // and gets the callout to come back later.
            Show("ID_WATCH_VIDEO_BUTTON_NO_VIDEO_AVAILABLE", ButtonState.ACTIVE, looksDisabled: true);
        }
    }

    private void Show(string textId, ButtonState state, bool looksDisabled = false)
    {
        button?.SetState(state);
        button?.LooksDisabled = looksDisabled;
        // A countdown left from an earlier state is stopped before the new text is set, so that it
        // does not write over it.
        TimerWidgetController?.Stop();
        TimerWidgetController?.TimeLabel.SafeSetText(LocalizeText(textId));
    }
}
