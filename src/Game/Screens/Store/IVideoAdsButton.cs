using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>A button that plays a video for a reward.</summary>
public interface IVideoAdsButton
{
    /// <param name="rewardId">What the server is told before the video plays; may be empty.</param>
    void SetTargetPlacement(RewardedVideoPlacement placement, string rewardId);
}
