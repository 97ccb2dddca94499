/*
 * Gives the game one access point to rewarded videos, created on first use. RewardedAdsAppId has
 * to be set before Init, which passes it on once, and SetUserId has to follow before any video is
 * available. Showing and availability go to the video object, whose events are only logged here,
 * while PrimeReward goes to the ads service.
 */
using Brask.Client.Service;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.Managers;

/// <summary>Wraps the device's rewarded-video service. The client grants nothing itself: rewards come from the server.</summary>
public sealed class RewardedAdsManager : Component
{
    private const string ObjectName = "RewardedAdsManager";

    private static RewardedAdsManager? _instance;

    private readonly RewardedAdsService _adsService = new();
    private readonly RewardedVideoStandIn videos = new();
    private bool _hasInit;

    /// <summary>
    /// Tries the cached component, then a scene object of that name, and creates one only if
    /// neither exists.
    /// </summary>
    public static RewardedAdsManager Instance =>
        _instance = _instance.Live() ?? (Scenes.Find(ObjectName) ?? new SceneObject(ObjectName)).GetOrAdd<RewardedAdsManager>();

    /// <summary>The game's key at the ads service. The stand-in accepts any.</summary>
    public string RewardedAdsAppId { get; set; } = "00000000";

    /// <summary>Only the first call does anything.</summary>
    public void Init()
    {
        if (_hasInit)
            return;
        // Guards the subscriptions below: a second round would log each event twice.
        _hasInit = true;
        videos.Init(RewardedAdsAppId);
        videos.Opened += () => LogManager.Log("RewardedVideoAdOpenedEvent");
        videos.Closed += () => LogManager.Log("RewardedVideoAdClosedEvent");
        videos.Ended += () => LogManager.Log("RewardedVideoAdEndedEvent");
        videos.Rewarded += placement => LogManager.Log("RewardedVideoAdRewardedEvent: " + placement);
        videos.ShowFailed += description => LogManager.LogError("RewardedVideoAdShowFailedEvent " + description);
    }

    public void SetUserId(string userId) => videos.UserId = userId;

    /// <summary>
    /// False before Init, without a user id, and while another video is playing. The enum's name
    /// serves as the placement's id.
    /// </summary>
    public bool IsVideoAvailable(RewardedVideoPlacement placement) => videos.IsAvailable(placement.ToString());

    public void ShowRewardedVideo(RewardedVideoPlacement placement)
    {
        // Does nothing when no video is available, so callers who need to know must ask first.
        if (IsVideoAvailable(placement))
            videos.Show(placement.ToString());
    }

    /// <inheritdoc cref="RewardedAdsService.PrimeReward"/>
    public Task PrimeReward(RewardedVideoPlacement placement, string rewardId) => _adsService.PrimeReward(placement, rewardId);

    protected override void OnCreate() => Object.Persist();

    /// <summary>
    /// The playing video reads this flag through a callback, so a change reaches it while it runs.
    /// </summary>
    protected override void OnPause(bool paused) => videos.IsPaused = paused;
}
