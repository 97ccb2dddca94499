namespace Brask.Sarvik.UI;

// From the tap on a card to the choice, past the warnings for a hero who will be consumed.
public sealed partial class SingleCharacterSelectionController
{
    private bool Choose(UICharacterCardView card)
    {
        if (_config.NeedConsumeWarnings && card.UserMercenary is { } hero)
        {
            if (Castle.IsMercenaryInCastleParty(hero.ID))
                return WarnOfCastle(card);
            if (hero.HasEquippedTalismans())
                return WarnOfTalismans(card);
        }
        return HandOver(card);
    }

    /// <summary>The popup relieves the defender; then the rest is checked.</summary>
    private bool WarnOfCastle(UICharacterCardView card)
    {
        WindowsManager.Open<CharacterCastleEquippedPopupController>(Const.CHARACTER_CASTLE_EQUIPPED_POPUP, UILayer.POPUP)
            ?.Init(new() { MercenaryCard = card, OnClickAccept = _ => Choose(card) });
        return true;
    }

    private bool WarnOfTalismans(UICharacterCardView card)
    {
        WindowsManager.Open<CharacterTalismanEquippedPopupController>(Const.CHARACTER_TALISMAN_EQUIPPED_POPUP, UILayer.POPUP)
            ?.Init(new() { MercenaryCard = card, OnClickAccept = _ => HandOver(card), OnClickUnEquip = _ => Choose(card) });
        return true;
    }

    private bool HandOver(UICharacterCardView card)
    {
        if (IsClosing)
            return true;
        if (_config.Callback == null && Context.SingleCharacterSelection is { } handler)
        {
            handler.OnSingleCharacterSelectionClick(this, card);
            return true;
        }
        _config.Callback?.Invoke(card);
        Close();
        return true;
    }
}
