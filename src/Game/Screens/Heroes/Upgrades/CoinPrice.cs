using Brask.Pellam.Services;

namespace Brask.Sarvik.UI;

/// <summary>What upgrades cost in coins.</summary>
public static class CoinPrice
{
    /// <summary>Offers the player the coins that are missing for the price.</summary>
    /// <returns>Whether any are missing.</returns>
    public static bool OfferMissing(int price)
    {
        var upsell = ServiceLocator.Require<UpsellWindowManager>();
        if (!upsell.ShouldOpenUpsellWindow([new(Const.SOFT_CURRENCY, price)], 1))
            return false;
        upsell.OpenUpsellWindow(UpsellType.Corrim, upsell.GetUpsellWindowHelper().AmountNeeded, inStore: false);
        return true;
    }
}
