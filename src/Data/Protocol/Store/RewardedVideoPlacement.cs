namespace Brask.Sarvik.Managers;

/// <summary>The placement of a rewarded video. The names are sent to the server.</summary>
public enum RewardedVideoPlacement
{
    PlayerEnergy = 100,
    MinorSoulstone = 101,
    ShopRefresh = 102,
    PodMercRefresh = 103,
    ColiseumMercRefresh = 104,
    SiegeTalentRefresh = 105,
}
