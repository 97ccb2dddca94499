using Brask.Client;

namespace Brask.Sarvik.Managers;

/// <summary>Shows rewarded videos and keeps a cooldown for each placement in the preferences.</summary>
public sealed class VideoAdsManager
{
    private static readonly Dictionary<RewardedVideoPlacement, string> cooldownKeys = new()
    {
        [RewardedVideoPlacement.PlayerEnergy] = "video_ads_player_energy",
        [RewardedVideoPlacement.MinorSoulstone] = "video_ads_minor_gacha",
        [RewardedVideoPlacement.ShopRefresh] = "video_ads_shop_refresh",
        [RewardedVideoPlacement.PodMercRefresh] = "video_ads_pod_merc_refresh",
        [RewardedVideoPlacement.ColiseumMercRefresh] = "video_ads_col_merc_refresh",
        [RewardedVideoPlacement.SiegeTalentRefresh] = "video_ads_siege_talent_refresh",
    };

    /// <summary>The names of the preferences.</summary>
    public static IEnumerable<string> CooldownKeys => cooldownKeys.Values;

    public bool CanShowVideo(RewardedVideoPlacement placement) => RewardedAdsManager.Instance.IsVideoAvailable(placement);

    /// <returns>The server time (Unix seconds) before which the placement shows no further video.</returns>
    public double GetPlacementCooldown(RewardedVideoPlacement placement)
    {
        // One that is longer than it can be was stored while the clock was ahead.
        double end = ServerTimePrefs.Get(cooldownKeys[placement]);
        return end > ServerTimePrefs.Now + GetCooldownSeconds(placement) ? 0 : end;
    }

    /// <summary>Starts the cooldown, then the video. The reward arrives when the server has heard of its end.</summary>
    /// <param name="onVideoFinished">Called as soon as the video has been asked for; not at all when this returns false.</param>
    /// <returns>False when no video is available.</returns>
    public bool ShowVideo(RewardedVideoPlacement placement, Action? onVideoFinished)
    {
        if (!CanShowVideo(placement))
            return false;
        ServerTimePrefs.SetFromNow(cooldownKeys[placement], GetCooldownSeconds(placement));
        RewardedAdsManager.Instance.ShowRewardedVideo(placement);
        onVideoFinished?.Invoke();
        return true;
    }

    private static int GetCooldownSeconds(RewardedVideoPlacement placement) => GameConstants.Table?.GetVideoCooldownSeconds(placement) ?? 0;
}
