using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>The way to the sale of a hero: one who defends the castle or wears talismans is not sold without a warning.</summary>
public static class HeroSale
{
    /// <summary>The main party has to stay as it is.</summary>
    public static bool IsAllowed(UserMercenary hero) => !ServiceLocator.Require<PartyManager>().IsMercenaryInMainParty(hero.ID);

    /// <param name="popup">The asset path of the popup that asks at last.</param>
    public static void Start(UserMercenary? hero, string popup)
    {
        if (hero == null || !IsAllowed(hero))
            return;
        var card = new UICharacterCardView.Config { UserMercenary = hero, IsInteractible = false };
        if (DefendsCastle(hero))
            WindowsManager.Open<CharacterCastleEquippedPopupController>(Const.CHARACTER_CASTLE_EQUIPPED_POPUP, UILayer.POPUP)
                ?.Init(new() { CardConfig = card, OnClickAccept = _ => StartAgain() });
        else if (hero.HasEquippedTalismans())
            WindowsManager.Open<CharacterTalismanEquippedPopupController>(Const.CHARACTER_TALISMAN_EQUIPPED_POPUP, UILayer.POPUP)
                ?.Init(new() { CardConfig = card, OnClickAccept = _ => AskForSale(hero, popup), OnClickUnEquip = _ => StartAgain() });
        else
            AskForSale(hero, popup);

        bool StartAgain()
        {
            Start(hero, popup);
            return true;
        }
    }

    private static bool AskForSale(UserMercenary hero, string popup)
    {
        WindowsManager.Open<SellMercenaryController>(popup, UILayer.POPUP)?.Init(hero);
        return true;
    }

    private static bool DefendsCastle(UserMercenary hero)
    {
        var edited = ServiceLocator.Require<ICastleEditManager>();
        var castle = edited.InAdvanceView ? edited.LocalCastle : ServiceLocator.Require<ICastleManager>().Castle;
        return castle.MercenaryIds.ContainsValue(hero.ID);
    }
}
