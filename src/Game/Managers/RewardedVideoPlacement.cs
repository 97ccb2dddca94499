namespace Brask.Sarvik.Managers;

/// <summary>What a video gives that the player watches for a reward. The names go to the server.</summary>
public enum RewardedVideoPlacement
{
    PlayerEnergy = 100,
    MinorSoulstone = 101,
    ShopRefresh = 102,
    PodMercRefresh = 103,
    ColiseumMercRefresh = 104,
    SiegeTalentRefresh = 105,
}
