using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The warnings before a hero is used up or sold: one who defends the castle is relieved first, and talismans can be taken off.</summary>
public static class HeroConsumption
{
    /// <param name="card">The hero's card. It is drawn again when the hero no longer defends the castle.</param>
    /// <param name="goOn">Called once nothing speaks against it, or the player doesn't mind.</param>
    public static void Warn(UICharacterCardView card, Func<UICharacterCardView, bool> goOn)
    {
        if (card.UserMercenary is { } hero)
            Warn(hero, card, () => goOn(card));
    }

    /// <inheritdoc cref="Warn(UICharacterCardView, Func{UICharacterCardView, bool})"/>
    public static void Warn(UserMercenary hero, Action goOn) => Warn(hero, card: null, () =>
    {
        goOn();
        return true;
    });

    /// <summary>Asks before a hero uses up a stronger one, the last of a kind, or a member of a party. The question names all who go.</summary>
    public static void WarnOfLoss(UserMercenary hero, ICollection<UserMercenary> materials, Action goOn)
    {
        var parties = ServiceLocator.Require<PartyManager>();
        var remaining = (ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries ?? []).Except(materials).Select(other => other.GID).ToHashSet();
        if (!materials.Any(IsMissed))
        {
            goOn();
            return;
        }

        string names = string.Join(", ", materials.OrderByDescending(MightUtility.GetMight).Select(Describe));
        Alert.Ask(Texts.Localize("ID_HERO_LOSS_TITLE"), Texts.Localize("ID_HERO_LOSS_TEXT", RichText.Quote(names)), "ID_HERO_LOSS_BUTTON", goOn);

        bool IsMissed(UserMercenary material) => material.GetGameData() is { IsIdol: false }
            && (!remaining.Contains(material.GID) || MightUtility.GetMight(material) > MightUtility.GetMight(hero) || parties.IsMercenaryInParty(material.ID));

        string Describe(UserMercenary material) => parties.DescribeParties(material.ID) is { Length: > 0 } numbers
            ? $"{material.LocalizedCustomName} ({Texts.Localize("ID_PARTY_NAME_FORMAT", numbers)})"
            : material.LocalizedCustomName;
    }

    /// <returns>The ids of the texts that say why the hero can't be used up.</returns>
    public static List<string> GetObstacles(UserMercenary hero)
    {
        List<string> obstacles = [];
        if (ServiceLocator.Require<PartyManager>().IsMercenaryNeeded(hero.ID))
            obstacles.Add("ID_DISABLED_MERCENARY_CARD_TOOLTIP_PARTY_LOCK");
        if (DefendsCastle(hero))
            obstacles.Add("ID_DISABLED_MERCENARY_CARD_TOOLTIP_SIEGE_LOCK");
        if (hero.Locked)
            obstacles.Add("ID_DISABLED_MERCENARY_CARD_TOOLTIP_USER_LOCK");
        return obstacles;
    }

    private static void Warn(UserMercenary hero, UICharacterCardView? card, Func<bool> goOn)
    {
        var shown = card?.CardConfig ?? new UICharacterCardView.Config { UserMercenary = hero, IsInteractible = false };
        if (DefendsCastle(hero))
            WindowsManager.Open<CharacterCastleEquippedPopupController>(Const.CHARACTER_CASTLE_EQUIPPED_POPUP, UILayer.POPUP)
                ?.Init(new() { MercenaryCard = card, CardConfig = shown, OnClickAccept = _ => WarnAgain() });
        else if (hero.HasEquippedTalismans())
            WindowsManager.Open<CharacterTalismanEquippedPopupController>(Const.CHARACTER_TALISMAN_EQUIPPED_POPUP, UILayer.POPUP)
                ?.Init(new() { MercenaryCard = card, CardConfig = shown, OnClickAccept = _ => goOn(), OnClickUnEquip = _ => WarnAgain() });
        else
            goOn();

        bool WarnAgain()
        {
            Warn(hero, card, goOn);
            return true;
        }
    }

    /// <summary>While the player edits the castle, the edited one counts.</summary>
    private static bool DefendsCastle(UserMercenary hero)
    {
        var edited = ServiceLocator.Require<ICastleEditManager>();
        var castle = edited.InAdvanceView ? edited.LocalCastle : ServiceLocator.Require<ICastleManager>().Castle;
        return castle.MercenaryIds.ContainsValue(hero.ID);
    }
}
