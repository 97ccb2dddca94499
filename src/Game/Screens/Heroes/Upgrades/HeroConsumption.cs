using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>The warnings before a hero is used up: one who defends the castle is relieved first, and talismans can be taken off.</summary>
public static class HeroConsumption
{
    /// <param name="card">The hero's card, which the warnings show.</param>
    /// <param name="goOn">Called once nothing speaks against it, or the player doesn't mind.</param>
    public static void Warn(UICharacterCardView card, Func<UICharacterCardView, bool> goOn)
    {
        if (card.UserMercenary is not { } hero)
            return;
        if (ServiceLocator.Require<ICastleManager>().IsMercenaryInCastleParty(hero.ID))
            WindowsManager.Open<CharacterCastleEquippedPopupController>(Const.CHARACTER_CASTLE_EQUIPPED_POPUP, UILayer.POPUP)
                ?.Init(new() { MercenaryCard = card, OnClickAccept = _ => WarnAgain() });
        else if (hero.HasEquippedTalismans())
            WindowsManager.Open<CharacterTalismanEquippedPopupController>(Const.CHARACTER_TALISMAN_EQUIPPED_POPUP, UILayer.POPUP)
                ?.Init(new() { MercenaryCard = card, OnClickAccept = _ => goOn(card), OnClickUnEquip = _ => WarnAgain() });
        else
            goOn(card);

        bool WarnAgain()
        {
            Warn(card, goOn);
            return true;
        }
    }

    /// <returns>The ids of the texts that say why the hero can't be used up.</returns>
    public static List<string> GetObstacles(UserMercenary hero)
    {
        List<string> obstacles = [];
        if (ServiceLocator.Require<PartyManager>().IsMercenaryInMainParty(hero.ID))
            obstacles.Add("ID_DISABLED_MERCENARY_CARD_TOOLTIP_PARTY_LOCK");
        if (ServiceLocator.Require<ICastleManager>().IsMercenaryInCastleParty(hero.ID))
            obstacles.Add("ID_DISABLED_MERCENARY_CARD_TOOLTIP_SIEGE_LOCK");
        if (hero.Locked)
            obstacles.Add("ID_DISABLED_MERCENARY_CARD_TOOLTIP_USER_LOCK");
        return obstacles;
    }
}
