using Brask.Sarvik.Managers;

namespace Brask.Client.Service;

public sealed class RewardedAdsService : BaseService
{
    /// <summary>Tells the server which hero or talent the next video of the placement is for.</summary>
    public Task PrimeReward(RewardedVideoPlacement placement, string rewardId) =>
        DefaultPostHelper("/user/primeReward", new { rewardId, placement = placement.ToString() });
}
