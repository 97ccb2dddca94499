/*
 * Sends the requests that equip, unequip or move a single talisman and brings the screen up to
 * date with the replies. Plain equipping and unequipping are one request each, finished by
 * TakeOver. Replacing is a coroutine of up to three requests, in which Ask turns each callback
 * into something to wait for and Answer carries the reply. Upgrading only opens another window,
 * whose event makes the screen reload.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

// One talisman comes or goes.
public sealed partial class TalismanSelectionController
{
    private const string CHANGE_SOUND = "hub_talisman_upgrade";

    /// <summary>While a talisman moves in the chosen slot, presses are ignored.</summary>
    private bool IsBusy(string talismanId) => talismanId.Length == 0 || _activeLayout.CheckIfPlayingAnimation(_selectedSlot);

    private void OnEquipTalisman(string talismanId, string heroId)
    {
        // Equipping has no cost to check, unlike the two methods below, which stop if
        // OfferMissingCoins returns true.
        if (!IsBusy(talismanId))
            CallServer<EquipTalismanResponse>(done => Talismans.EquipTalisman(talismanId, heroId, WithSound(done)), reply => TakeOver(reply, "ID_TALISMAN_EQUIPPED"));
    }

    private void OnUnequipTalisman(string talismanId, int cost)
    {
        if (!IsBusy(talismanId) && !UpsellWindowManager.OfferMissingCoins(cost))
            CallServer<EquipTalismanResponse>(done => Talismans.UnequipTalisman(talismanId, WithSound(done)), reply => TakeOver(reply, "ID_TALISMAN_UNEQUIPPED_TEXT"));
    }

    private void OnReplaceTalisman(string talismanId, string previousHeroId, string currentHeroId, int cost)
    {
        if (!IsBusy(talismanId) && !UpsellWindowManager.OfferMissingCoins(cost))
            Run(Replace(talismanId, previousHeroId, currentHeroId));
    }

    private void OnUpgradeTalisman(string talismanId)
    {
        if (talismanId.Length > 0 && Talismans.GetTalismanById(talismanId) is { } talisman)
            TalismanUpgradeController.Open(talisman);
    }

    /// <summary>
    /// Wraps a reply handler so that the sound comes first. It plays for every answer, also one
    /// with an error.
    /// </summary>
    private static Action<ResponseError?, T?> WithSound<T>(Action<ResponseError?, T?> done) => (error, reply) =>
    {
        UISounds.Play(CHANGE_SOUND);
        done(error, reply);
    };

    private void TakeOver(EquipTalismanResponse reply, string textId)
    {
        Announce(textId, reply.Talisman);
        _activeTalisman = reply.Talisman;
        // The hero has to be taken over before ReloadTab, which works out the slots from it.
        TakeHero(reply.Mercenary);
        ReloadTab();
    }

    /// <summary>It rises from the list's upper edge, so that the names in the list can be read.</summary>
    private void Announce(string textId, Talisman? talisman)
    {
        var list = _ScrollView.Rect;
        var place = list.PointToWorld(new(list.Area.Center.X, list.Area.Max.Y, 0));
        GlobalCalloutsController.ShowCallout(LocalizeText(textId, talisman?.GetLocalizedName()), place);
    }

    /// <summary>The manager has merged the reply into the player's hero, which stays the one that all screens hold.</summary>
    private void TakeHero(UserMercenary? hero)
    {
        if (hero != null)
            _config.ActiveMercenary = ServiceLocator.Require<MercenaryManager>().GetUserMercenaryById(hero.ID) ?? hero;
    }

    /// <summary>However far it comes, the screen then shows what the heroes really wear.</summary>
    private IEnumerator<Wait> Replace(string talismanId, string previousHeroId, string currentHeroId)
    {
        using (WindowsManager.HoldLoading(LoadingViewType.SERVER))
            yield return Wait.For(MoveTalisman(talismanId, previousHeroId, currentHeroId));
        // Runs after each outcome, as a yield break in MoveTalisman ends only that coroutine. If
        // the talisman left its old wearer but couldn't be equipped here, the list then shows it
        // as free.
        ReloadTab();
    }

    /// <summary>
    /// Frees the talisman from its old wearer, then empties the chosen slot, then equips. A failed
    /// request ends the sequence, and the steps before it stay done.
    /// </summary>
    private IEnumerator<Wait> MoveTalisman(string talismanId, string previousHeroId, string currentHeroId)
    {
        var answer = new Answer<EquipTalismanResponse>();
        // An empty id means that nobody wears the talisman, so there is nothing to take off.
        if (previousHeroId.Length > 0)
        {
            yield return Wait.For(Ask(done => Talismans.UnequipTalisman(talismanId, done), answer));
            if (answer.Reply == null)
                yield break;
        }

        // The occupant comes from the slots as last drawn, because the hero isn't reloaded between
        // the steps.
        if (_equippedTalismans.GetValueOrDefault(_selectedSlot) is { } occupant)
        {
            yield return Wait.For(Ask(done => Talismans.UnequipTalisman(occupant.Id, done), answer));
            if (answer.Reply == null)
                yield break;
            Announce("ID_TALISMAN_UNEQUIPPED_TEXT", occupant);
            bool isOut = false;
            _activeLayout.PlayTalismanOutAnimation(_selectedSlot, () => isOut = true, turnOnButton: false);
            // The old piece has to be out of the slot before the new one is requested and animated
            // in.
            yield return Wait.Until(() => isOut);
        }

        yield return Wait.For(Ask(done => Talismans.EquipTalisman(talismanId, currentHeroId, WithSound(done)), answer));
        if (answer.Reply is not { Talisman: { } talisman } reply)
            yield break;
        Announce("ID_TALISMAN_EQUIPPED", talisman);
        _activeTalisman = talisman;
        TakeHero(reply.Mercenary);
        bool isIn = false;
        _activeLayout.SetSelectedTalisman(_selectedSlot, talisman, () => isIn = true);
        // Holds the coroutine, and with it the loading view and the reload in Replace, until the
        // piece has settled.
        yield return Wait.Until(() => isIn);
    }

    /// <summary>Waits for a request. The answer has no reply if it failed.</summary>
    private static IEnumerator<Wait> Ask<T>(Action<Action<ResponseError?, T?>> call, Answer<T> answer) where T : class
    {
        bool isAnswered = false;
        // MoveTalisman uses one answer for several requests, so an earlier reply must not pass for
        // the new one.
        answer.Reply = null;
        call((error, reply) =>
        {
            // A reply that comes with an error is dropped, so callers need to test only for null.
            answer.Reply = error == null ? reply : null;
            isAnswered = true;
        });
        yield return Wait.Until(() => isAnswered);
    }

    /// <summary>
    /// Carries the reply out of Ask, since an iterator can't have ref or out parameters.
    /// </summary>
    private sealed class Answer<T> where T : class
    {
        public T? Reply;
    }
}
