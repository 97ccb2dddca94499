using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>The way to the sale of a hero, past the warnings.</summary>
public static class HeroSale
{
    /// <summary>The party has to stay as it is.</summary>
    public static bool IsAllowed(UserMercenary hero) => !ServiceLocator.Require<PartyManager>().IsMercenaryNeeded(hero.ID);

    /// <param name="popup">The asset path of the popup that asks at last.</param>
    public static void Start(UserMercenary? hero, string popup)
    {
        if (hero == null)
            return;
        if (!IsAllowed(hero))
            GlobalCalloutsController.ShowCallout(Texts.Localize("ID_HERO_SELL_IN_PARTY"));
        else if (hero.Locked)
            GlobalCalloutsController.ShowCallout(Texts.Localize("ID_ERROR_MERCENARY_LOCKED"));
        else
            HeroConsumption.Warn(hero, () => WindowsManager.Open<SellMercenaryController>(popup, UILayer.POPUP)?.Init(hero));
    }
}
