using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;

namespace Brask.Sarvik.UI;

// Whose party the hero cards belong to, and what a tap on them does.
public sealed partial class PitOfDespairWindowController : IPartyViewFlowHandler, ICharacterCollectionSelectionHandler, ICharacterManagementSelectionHandler
{
    private const int DefaultPartySize = 3;

    private static PartyManagementWindowController? PartyWindow =>
        ServiceLocator.Require<CharacterCardContextProvider>().PartyManagementProvider?.GetPartyManagementWindow();

    public static bool UserPodValidParty(List<UserMercenary> party) => UserPodPartyHasHealth(party) && UserPodFullParty(party);

    /// <summary>A hero without health can fight again after a rest.</summary>
    public static bool UserPodPartyHasHealth(List<UserMercenary> party)
    {
        var now = ServiceLocator.Require<ITimeProvider>().GetUTCDateTime();
        return party.TrueForAll(hero => Tower.GetMercenaryStatus(hero.ID) is not { Hp: <= 0 } status || !status.IsResting(now));
    }

    public static bool UserPodFullParty(List<UserMercenary> party) => party.Count >= GameConstants.GetInt(Const.MAX_PARTY_SIZE, DefaultPartySize);

    public void OnPartyViewCardClick(UICharacterCardView card)
    {
        if (card.UserMercenary == null)
            OnPartyViewCardSelected(card);
        else
            PitHeroMenu.Open(card, "ID_REPLACE", () => OnPartyViewCardSelected(card));
    }

    public void OnCharacterManagementSelectionClick(PartyManagementWindowController window, UICharacterCardView card) =>
        PitHeroMenu.Open(card, "ID_EQUIP", () => ReplaceCharacter(card));

    public void OnCharacterCollectionSelectionClick(CardCollectionController? window, UICharacterCardView card) => PitHeroMenu.Open(card);

    /// <summary>The next hero that is put in goes to this slot.</summary>
    private static void OnPartyViewCardSelected(UICharacterCardView card)
    {
        PartyWindow?.SetSelectedMercenaryId(card.UserMercenary?.ID ?? "");
        PartyWindow?.SetSelectedSlot(card.CardConfig?.Slot ?? 0);
    }

    private static void ReplaceCharacter(UICharacterCardView card)
    {
        if (PartyWindow is not { } window || card.UserMercenary is not { } hero)
            return;
        Tower.SwapMercenary(window.GetSelectedSlot(), hero.ID);
        window.SetSelectedMercenaryId(hero.ID);
    }

    private void UseTowerCards()
    {
        var context = ServiceLocator.Require<CharacterCardContextProvider>();
        context.SetPartyProvider(Tower);
        context.SetPartyManagementProvider(Tower);
        context.SetMercenaryStatusProvider(Tower);
        context.SetPartyViewFlowHandler(this);
        context.SetCharacteManagementSelectionHandler(this);
        context.SetCharacterCollectionSelectionHandler(this);
    }
}
