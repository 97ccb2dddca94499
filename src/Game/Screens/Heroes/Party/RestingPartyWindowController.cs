using Brask.Client;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

/// <summary>
/// The main window of the tower or the coliseum. After <see cref="UseOwnCards"/>, hero cards show how the heroes are there,
/// the party window edits the party that fights there, and a tap on a card opens a menu.
/// </summary>
public abstract class RestingPartyWindowController
    : SarvikWindowController, IPartyViewFlowHandler, ICharacterCollectionSelectionHandler, ICharacterManagementSelectionHandler
{
    protected const int DEFAULT_PARTY_SIZE = 3;

    protected abstract RestingPartyManager Manager { get; }

    private static PartyManagementWindowController? PartyWindow =>
        ServiceLocator.Require<CharacterCardContextProvider>().PartyManagementProvider?.GetPartyManagementWindow();

    public void OnPartyViewCardClick(UICharacterCardView card)
    {
        if (card.UserMercenary == null)
            SelectSlot(card);
        else
            OpenMenu(card, "ID_REPLACE", () => SelectSlot(card));
    }

    public void OnCharacterManagementSelectionClick(PartyManagementWindowController window, UICharacterCardView card) =>
        OpenMenu(card, "ID_EQUIP", () => PutIn(card));

    public void OnCharacterCollectionSelectionClick(CardCollectionController? window, UICharacterCardView card) => OpenMenu(card, "", null);

    /// <inheritdoc cref="RestingHeroMenu.Open"/>
    protected abstract void OpenMenu(UICharacterCardView card, string selectText, Action? onSelect);

    protected void UseOwnCards()
    {
        var context = ServiceLocator.Require<CharacterCardContextProvider>();
        context.SetPartyProvider(Manager);
        context.SetPartyManagementProvider(Manager);
        context.SetMercenaryStatusProvider(Manager);
        context.SetPartyViewFlowHandler(this);
        context.SetCharacteManagementSelectionHandler(this);
        context.SetCharacterCollectionSelectionHandler(this);
    }

    /// <summary>The next hero that is put in goes to this slot.</summary>
    private static void SelectSlot(UICharacterCardView card)
    {
        PartyWindow?.SetSelectedMercenaryId(card.UserMercenary?.ID ?? "");
        PartyWindow?.SetSelectedSlot(card.CardConfig?.Slot ?? 0);
    }

    private void PutIn(UICharacterCardView card)
    {
        if (PartyWindow is not { } window || card.UserMercenary is not { } hero)
            return;
        Manager.SwapMercenary(window.GetSelectedSlot(), hero.ID);
        window.SetSelectedMercenaryId(hero.ID);
        window.SelectFreeSlot();
    }
}
