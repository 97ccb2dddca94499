/*
 * Lists the heroes that can join the party and puts a tapped one into the selected slot.
 * LoadUserMercenaries applies the opener's restrictions and then the filter, and makes the card
 * configs that the scroll view reads through the delegate methods. A tap goes to the context's
 * handler or, without one, to PartyManager. ShowHeroes renews the whole list, while MarkParty
 * redraws only the cards whose membership has changed.
 */
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

// The heroes that can be put into the party.
public sealed partial class PartyManagementWindowController : IScrollViewDelegate
{
    [Stored] private ScrollView _ScrollView = null!;
    [Stored] private SceneObject _NoMercenariesAvailableObject = null!;

    private List<UICharacterCardView.Config> _characterViewConfig = [];

    public int CellCount() => _characterViewConfig.Count;

    public string GetCellPath(int index) => Context.GetCharacterCardTemplate();

    public void SetCell(int index, ScrollViewCell cell)
    {
        cell.Get<UICharacterCardBaseView>()?.Init(_characterViewConfig[index]);
        // Only party members are disabled.
        cell.GetInChildren<Button>()?.Object.GetOrAdd<DisabledButtonReason>().Reason = "ID_DISABLED_MERCENARY_CARD_TOOLTIP_PARTY_LOCK";
    }

    private void ShowHeroes()
    {
        LoadUserMercenaries();
        _ScrollView.Delegate = this;
        _ScrollView.SetDirty();
        // The position comes after the new content. It is taken from the config, where WinConfig
        // and ReloadHeroes put it.
        _ScrollView.SetPosition(_config.NormalizedPosition);
    }

    private void ReloadHeroes(float position)
    {
        _config.NormalizedPosition = position;
        ShowHeroes();
    }

    private void LoadUserMercenaries()
    {
        // Contains below uses the hero type's equality, so the party and the player's list have to
        // give equal objects for the same hero.
        var party = GetParty();
        string inParty = LocalizeText("ID_CARD_IN_PARTY");
        // A hero without game data fails the pattern, just as an idol does, and isn't listed.
        var allowed = (ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries ?? []).FindAll(hero =>
            hero.GetGameData() is { IsIdol: false }
            && HeroListFilter.IsAllowed(hero, _config.AllowedEvos, _config.AllowedAffinities, _config.AllowedClasses, _config.AllowedRaces));
        // Init has filled FilterConfig by now, so this must not run before it.
        _characterViewConfig = HeroListFilter.Apply(_config.FilterConfig!, allowed).ConvertAll(hero => new UICharacterCardView.Config
        {
            UserMercenary = hero,
            IsInteractible = !party.Contains(hero),
            IsDisabled = party.Contains(hero),
            DisabledText = inParty,
            MercenaryStatusProvider = Context.MercenaryStatusProvider,
            OnClick = OnHeroClick,
        });
        _NoMercenariesAvailableObject.Active = _characterViewConfig.Count == 0;
    }

    private bool OnHeroClick(UICharacterCardView card)
    {
        if (card.UserMercenary is not { } hero)
            return true;
        // The list may give the card to another hero as soon as the party changes.
        var start = CardFlight.Locate(card);
        // Kept in a local, because the selection may move to another slot before the flight lands.
        int slot = _currentSlot;
        var handler = Context.CharacterManagementSelection;
        if (handler != null)
            handler.OnCharacterManagementSelectionClick(this, card);
        else
            Parties.ReplaceMercenaryPartySlot(slot, hero.ID);
        // The card flies only if the hero has really arrived in the slot, since a handler may have
        // done something else with the tap.
        if (_CharacterPartyView is { } party && party.GetMercenaryByIndex(slot) == hero)
            CardFlight.Land(hero, start, party.CharacterCards[slot]);
        // With a handler, the choice of the next slot is left to the handler.
        if (handler == null)
            SelectFreeSlot();
        return true;
    }

    /// <summary>The next hero goes where nobody is, or where somebody rests: so a party is formed without choosing each slot.</summary>
    public void SelectFreeSlot()
    {
        var party = Context.PartyProvider?.GetCurrentParty(includeEmpty: true) ?? [];
        // With fit hero, resting hero, null the answer is 1: a resting hero's place counts as
        // free, and the first free one wins.
        int free = party.FindIndex(hero => hero == null || IsResting(hero));
        // A list without a free place may still be shorter than the party may be. With a size of
        // 3, two fit heroes give slot 2; three give 3, which is out of range, so the selection
        // stays.
        if (free < 0)
            free = party.Count;
        if (free < MaxPartySize)
            SetSelectedSlot(free);
    }

    /// <summary>
    /// Without a provider or a status the hero counts as fit.
    /// </summary>
    private static bool IsResting(UserMercenary hero) =>
        Context.MercenaryStatusProvider?.GetMercenaryStatus(hero.ID)?.IsResting(ServiceLocator.Require<ITimeProvider>().GetUTCDateTime()) == true;

    /// <summary>Marks who came into the party and who left, and keeps the visible cards where they are.</summary>
    private void MarkParty(PartyUpdatedPayload change)
    {
        // The configs are renewed first, because SetCell takes the card's new state from them.
        LoadUserMercenaries();
        foreach (var (index, card) in _characterViewConfig.Index())
        {
            // The two answers differ only for a hero who is in one of the parties and not in the
            // other.
            bool hasChanged = change.CurrentParty.Contains(card.UserMercenary!) != change.PreviousParty.Contains(card.UserMercenary!);
            if (hasChanged && _ScrollView.GetCellByIndex(index) is { } cell)
                SetCell(index, cell);
        }
    }

    private void OpenFilter() => HeroListFilter.Open(_config.FilterConfig!, chosen =>
    {
        // The choice is stored before the reload, which reads it, and the new list starts at its
        // top.
        _config.FilterConfig = chosen;
        ReloadHeroes(1);
    });
}
