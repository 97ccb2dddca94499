using Brask.Client;

namespace UI;

/// <summary>The offer wall's settings in the game data.</summary>
public static class OfferRewardsUtils
{
    public static bool IsOfferRewardsEnabled() => GameConstants.GetInt("fyber_disable", 0) != 1;
}
