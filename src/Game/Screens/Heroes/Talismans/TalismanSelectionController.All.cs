/*
 * Takes off all the hero's talismans, or trades them with a hero chosen in a picker. Trading runs
 * from SwapAll through the picker to SwapWithMercenary, whose popup leads to a plain swap or a
 * replacement; both end in the Exchange coroutine. A replacement first empties the hero and then
 * makes the same swap request. Successful replies pass through TakeHero, and ReloadTab then
 * redraws the screen from the hero.
 */
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

// All talismans of the hero at once: off, or exchanged with another hero's.
public sealed partial class TalismanSelectionController
{
    /// <summary>
    /// True while all talismans are being taken off, from the question onwards or as the first step
    /// of a replacement. It keeps UnequipAll and OnReplaceAll from starting meanwhile.
    /// </summary>
    private bool unequipping;
    /// <summary>
    /// The open picker, kept so that a second press doesn't open another. Its close callback clears
    /// the field.
    /// </summary>
    private MercenarySelectionScreen? _MercenarySelectionScreen;

    private static MercenaryManager Heroes => ServiceLocator.Require<MercenaryManager>();

    private void UnequipAll()
    {
        if (_equippedTalismans.Count == 0)
        {
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_NO_TALISMAN_EQUIPPED_TEXT"));
            return;
        }
        if (unequipping)
            return;
        unequipping = true;
        UnequipAllQuestion.Ask(_equippedTalismans.Values, UnequipConfirmed, () => unequipping = false);
    }

    private void UnequipConfirmed(List<string> talismanIds) =>
        CallServer<TalismanListResponse>(done => Talismans.UnequipAll(talismanIds, done), reply =>
        {
            TakeHero(reply.Mercenary);
            ReloadTab();
        });

    private void SwapAll()
    {
        if (_MercenarySelectionScreen.Live() != null)
            return;
        _MercenarySelectionScreen = WindowsManager.Open<MercenarySelectionScreen>(Const.TALISMAN_MERCENARY_SELECT_SCREEN_PREFAB, UILayer.POPUP);
        if (_MercenarySelectionScreen is not { } picker)
            return;
        picker.OnCloseCallback = _ => _MercenarySelectionScreen = null;
        picker.Init(new() { ShouldShowMercenaryFunction = ShouldShowMercenaryOnList, OnMercenarySelected = SwapWithMercenary });
    }

    /// <summary>
    /// Leaves out the hero itself, idols, heroes without game data, and pairs in which neither
    /// wears a talisman, as there would be nothing to exchange.
    /// </summary>
    private bool ShouldShowMercenaryOnList(UserMercenary hero) =>
        hero.ID != Hero.ID && hero.GetGameData() is { IsIdol: false } && (Hero.HasEquippedTalismans() || hero.HasEquippedTalismans());

    private void SwapWithMercenary(UserMercenary other)
    {
        var (own, others) = (WornTalismans.Of(Hero), WornTalismans.Of(other));
        // Replacing is priced for both heroes, swapping is offered only if the hero's own
        // talismans cost something to take off. With own costs of 300 and 200 for the other,
        // replacing costs 500; with own costs of 0 the popup gets no swap action.
        int ownCost = TalismanPrices.GetUnequipCost(own);
        WindowsManager.Open<TalismanSwapPopupController>(Const.TALISMAN_SWAP_CONFIRMATION_SCREEN_PREFAB, UILayer.POPUP)?.Init(new()
        {
            ReplaceCost = ownCost + TalismanPrices.GetUnequipCost(others),
            OnReplaceConfirmed = OnReplaceAll,
            OnSwapConfirmed = ownCost > 0 ? OnSwapAll : null,
            CurrentMercenaryId = Hero.ID,
            CurrentMercenaryTalismans = own,
            PreviousMercenaryId = other.ID,
            PreviousMercenaryTalismans = others,
            IsSingleTalisman = false,
        });
    }

    private void OnSwapAll(string otherHeroId, string heroId, int cost)
    {
        // True from OfferMissingCoins ends the action here, before any request is sent.
        if (!UpsellWindowManager.OfferMissingCoins(cost))
            Run(Exchange(otherHeroId, heroId, unequipFirst: false));
    }

    /// <summary>The hero takes the other's talismans over; its own go back into the inventory.</summary>
    private void OnReplaceAll(string otherHeroId, string heroId, int cost)
    {
        // A hero that wears nothing has nothing to put back, so the unequip request is left out
        // and the exchange is a single swap.
        if (!UpsellWindowManager.OfferMissingCoins(cost) && !unequipping)
            Run(Exchange(otherHeroId, heroId, unequipFirst: Hero.HasEquippedTalismans()));
    }

    private IEnumerator<Wait> Exchange(string otherHeroId, string heroId, bool unequipFirst)
    {
        unequipping = unequipFirst;
        using (WindowsManager.HoldLoading(LoadingViewType.SERVER))
        {
            _MercenarySelectionScreen.Live()?.Close();
            yield return Wait.For(ExchangeAll(otherHeroId, heroId, unequipFirst));
        }
        // Reached also when ExchangeAll stops early, since its yield break ends only the inner
        // coroutine. The flag is thus released and the screen redrawn after a failed request too.
        unequipping = false;
        ReloadTab();
    }

    private IEnumerator<Wait> ExchangeAll(string otherHeroId, string heroId, bool unequipFirst)
    {
        if (unequipFirst)
        {
            var unequipped = new Answer<TalismanListResponse>();
            yield return Wait.For(Ask(done => Talismans.UnequipAll([.. Hero.EquippedTalismans], done), unequipped));

            // Going on would give the other hero what was to go into the inventory.
            if (unequipped.Reply == null)
                yield break;
            // Must come before the swap request, which reads the hero's talismans again and should
            // find them gone.
            TakeHero(unequipped.Reply.Mercenary);
        }

        List<string> others = [.. Heroes.GetUserMercenaryById(otherHeroId)?.EquippedTalismans ?? []];
        var swapped = new Answer<SwapTalismansResponse>();
        // The other hero and its talismans come first, then this hero with what it still wears. An
        // unknown other hero counts as wearing nothing.
        yield return Wait.For(Ask(done => Talismans.SwapAll(otherHeroId, others, heroId, [.. Hero.EquippedTalismans], done), swapped));
        // The second hero in the reply is taken as this screen's, in line with the order of the
        // request.
        if (swapped.Reply is { Mercenaries: [_, var hero, ..] })
            TakeHero(hero);
    }
}
