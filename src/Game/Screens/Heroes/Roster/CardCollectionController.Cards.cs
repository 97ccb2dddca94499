/*
 * Builds the list of cards for the current tab and feeds it to the scroll view. ShowCurrentTab is
 * the way in after a change of tab, filter or sort key: owned heroes are listed at once, the codex
 * after its collection has been fetched. Both ways refill _cards and end in ShowCards, which makes
 * the view lay itself out again. The view then asks for cells by index, so _cards has to match
 * what it was last told.
 */
using Brask.Client.Model;
using static Brask.Client.Model.MercenaryCollectionInfo;

namespace Brask.Sarvik.UI;

// The cards of both tabs. One without a hero is a free bed, or one for sale.
public partial class CardCollectionController
{
    /// <summary>Far more than anybody has, but a bad server may name any number.</summary>
    private const int MaxBeds = 10_000;

    private readonly List<UICharacterCardView.Config> _cards = [];

    public int CellCount() => _cards.Count;

    /// <summary>
    /// The order of the cases matters: a card with a hero is settled first, then a bed for sale,
    /// and what is left is a free bed.
    /// </summary>
    public string GetCellPath(int index) => _cards[index] switch
    {
        { UserMercenary: not null } => _currentTab == TabName.Codex ? Const.CHARACTER_CODEX_CARD_NAME_PREFAB : Context.GetCharacterCardNameTemplate(),
        { ShowBuySlot: true } => Const.BUY_SLOT_CARD_PREFAB,
        _ => Const.EMPTY_CARD_PREFAB,
    };

    // Free beds take no configuration.
    public void SetCell(int index, ScrollViewCell cell) => cell.Get<UICharacterCardBaseView>()?.Init(_cards[index]);

    private void ShowCurrentTab()
    {
        ShowTopBar();
        if (_currentTab == TabName.Owned)
        {
            ShowOwned();
            return;
        }

        SetTabsInteractable(false);
        Heroes.GetMercenaryCollection(error =>
        {
            // The answer may come after the window has gone, when its widgets must not be touched.
            if (Destroyed || IsClosing)
                return;
            // Comes before the check for an error, so that a failed request doesn't leave the tabs
            // locked.
            SetTabsInteractable(true);
            if (error == null && _currentTab == TabName.Codex)
                ShowCodex();
        });
    }

    private void SetTabsInteractable(bool interactable) => (_OwnedTab.Interactable, _CodexTab.Interactable) = (interactable, interactable);

    private void ShowOwned()
    {
        _cards.Clear();
        var heroes = Heroes.UserMercenaries.Mercenaries ?? [];
        // Idols don't fight, so they have no business in the tower or arena.
        if (Context.MercenaryStatusProvider != null)
            heroes = heroes.FindAll(hero => hero.GetGameData() is not { IsIdol: true });
        _cards.AddRange(HeroListFilter.Apply(_filter, heroes).Select(MakeOwnedCard));
        // Free beds alone would look as if everybody had left.
        bool isFilteredOut = _cards.Count == 0 && heroes.Count > 0;
        // Beds are left out when the heroes are being listed with a status provider, or when the
        // filter has hidden them all.
        if (Context.MercenaryStatusProvider == null && !isFilteredOut)
            AddBeds();
        ShowCards();
    }

    /// <summary>
    /// A tap goes to the selection handler if the context has one; otherwise the card is given this
    /// screen to work with.
    /// </summary>
    private UICharacterCardView.Config MakeOwnedCard(UserMercenary hero)
    {
        var card = MakeCard(hero);
        if (Context.CharacterCollectionSelection is { } handler)
            card.OnClick = tapped =>
            {
                handler.OnCharacterCollectionSelectionClick(this, tapped);
                return true;
            };
        else
            card.CollectionScreen = this;
        return card;
    }

    private static UICharacterCardView.Config MakeCard(UserMercenary hero) =>
        new() { UserMercenary = hero, MercenaryStatusProvider = Context.MercenaryStatusProvider, AllowMultipleTap = false };

    /// <summary>Fills the list up to the next size of the roster, however many heroes the filter has left.</summary>
    private void AddBeds()
    {
        // With a limit of 40, a next size of 50 and 12 cards left by the filter, the loop adds 28
        // free beds up to 40 and then 10 for sale up to 50. Without a next size the target is the
        // limit itself, and nothing is for sale.
        int owned = Math.Min(GetCapacity()?.Limit ?? 0, MaxBeds);
        int target = Gamedata.MercInventory.GetNext(owned)?.Cap ?? owned;
        while (_cards.Count < target)
            _cards.Add(_cards.Count < owned ? new() : new() { ShowBuySlot = true, OnClick = BuySlots });
    }

    private bool BuySlots(UICharacterCardView bed)
    {
        OnClickBuySlots();
        return true;
    }

    private void ShowCodex()
    {
        ShowCodexSize();
        _cards.Clear();
        // Emptied together with _cards, because the indexes handed out by AddCodexCards count from
        // the start of this list.
        Heroes.FilteredCodexList = [];
        AddCodexCards(Heroes.GetCodexListUnawakened(), showEvo: false);
        AddCodexCards(Heroes.GetCodexListAwakened(), showEvo: true);
        ShowCards();
    }

    private void AddCodexCards(List<UserMercenary> heroes, bool showEvo)
    {
        foreach (var hero in HeroListFilter.Apply(_filter, heroes))
        {
            // The hero's place in FilteredCodexList, running on through both calls: after 3
            // unawakened heroes the first awakened one gets 3. Each card's click handler keeps its
            // own value.
            int index = Heroes.FilteredCodexList.Count;
            Heroes.FilteredCodexList.Add(hero);
            var card = MakeCard(hero);
            card.ShowEvo = showEvo;
            card.IsDisabled = Heroes.GetMercenaryCollectionInfo(hero.GID).MercenaryState != STATE.HASOWNED;
            card.OnClick = _ => OpenCodexInfo(hero, index);
            _cards.Add(card);
        }
    }

    private bool OpenCodexInfo(UserMercenary hero, int index)
    {
        BlockInput();
        PartyManagementMode.ShowPartyMode(new()
        {
            UserMercenary = hero,
            RequiredScreen = PartyManagementMode.ScreenName.CodexInfo,
            MercenaryIndex = index,
        });
        return true;
    }

    private void ShowCards()
    {
        SetNoCardActive(_cards.Count == 0);
        _ScrollView.SetDirty();
        // Comes after SetDirty, so that the position is meant for the new cards. A tab without a
        // stored position starts at the top.
        _ScrollView.SetPosition(_positions.GetValueOrDefault(_currentTab, 1));
    }
}
