/*
 * Lists the player's heroes as cards, lets them be picked by tapping, and reports the picks to a
 * listener. Configure must run first: it sets the mode, loads the heroes and marks the scroll view
 * for a new layout, after which the view fetches its cells through SetCell. Taps come back to
 * OnSelected, which keeps _selected, the card's mark, the counter and the listener in step. With
 * multiple selection the counter is shown; otherwise the first equipped hero is shown beside the
 * list.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A list from which one or several of the player's heroes are picked.</summary>
public sealed class CardSelectionContoller : UIComponentBase, IScrollViewDelegate
{
    public sealed class Config
    {
        public bool FilterIn;
        public List<string>? ExcludedMercenaries;
        public List<string>? EquippedIds;
        public UserMercenary? ActiveMercenary;
        public ICardSelectedListener? Callback;
        public bool IsMultipleSelect;

        /// <summary>How many heroes can be picked at once.</summary>
        public int MaxSlots;
    }

    [Stored] private ScrollView _ScrollView = null!;
    [Stored] private SceneObject? _EquippedCardContainer = null;
    [Stored] private SceneObject? _SingleSelectOverlay = null;
    [Stored] private SceneObject? _EmptyGroup = null;
    [Stored] private SceneObject? _MultipleSelectOverlay = null;
    [Stored] private Label? _SlotsText = null;
    [Stored] private SceneObject? _NoCardMessage = null;

    /// <summary>
    /// The views by the index last drawn into them, so that ClearSelectedCards can take their marks
    /// off.
    /// </summary>
    private readonly Dictionary<int, UICharacterCardView> _cards = [];
    private List<string> _selected = [];
    private List<UserMercenary> _heroes = [];
    private UICharacterCardView? _equippedCard;
    private Config _config = new();

    public void Configure(Config config)
    {
        _config = config;
        _ScrollView.Delegate = this;
        if (config is { ExcludedMercenaries: { } excluded, ActiveMercenary: { } active })
            excluded.Add(active.ID);
        _heroes = ServiceLocator.Require<MercenaryManager>().UserMercenaries.Mercenaries ?? [];
        // With multiple selection this is the caller's own EquippedIds list, not a copy, so taps
        // and ClearSelectedCards change it in place. Otherwise nothing is picked at first.
        _selected = config.IsMultipleSelect ? config.EquippedIds ?? [] : [];
        _SingleSelectOverlay.SafeSetActive(!config.IsMultipleSelect);
        _MultipleSelectOverlay.SafeSetActive(config.IsMultipleSelect);
        if (config.IsMultipleSelect)
            ShowCount();
        else
            ShowEquipped(config.EquippedIds?.FirstOrDefault());
        _NoCardMessage.SafeSetActive(_heroes.Count == 0);
        // The listener is called from within Configure, so it has to be ready before that.
        if (_heroes.Count == 0)
            config.Callback?.NocardTrigger();
        _ScrollView.SetDirty();
    }

    public int CellCount() => _heroes.Count;

    public string GetCellPath(int index) => Const.CHARACTER_CARD_PREFAB;

    public void SetCell(int index, ScrollViewCell cell)
    {
        if (cell.Get<UICharacterCardView>() is not { } card)
            return;
        // The mark is taken from _selected each time a cell is filled, so a pick survives
        // scrolling out of view and back.
        card.Init(new UICharacterCardView.Config { UserMercenary = _heroes[index], OnClick = OnSelected, IsSelected = _selected.Contains(_heroes[index].ID) });
        _cards[index] = card;
    }

    /// <returns>False when no further hero can be picked.</returns>
    public bool OnSelected(UICharacterCardView card)
    {
        string id = card.UserMercenary?.ID ?? "";
        // Remove tells whether the hero was picked, so one call both unpicks and finds out which
        // way the tap goes. Unpicking therefore works even when the slots are full.
        bool isSelected = !_selected.Remove(id);
        if (isSelected)
        {
            // With 3 slots and 2 picked, the next tap makes 3/3. A tap on a fourth hero finds 3 >=
            // 3 and returns before the card, the counter or the listener has changed.
            if (_config.IsMultipleSelect && _selected.Count >= _config.MaxSlots)
                return false;
            _selected.Add(id);
        }

        card.SetSelected(isSelected);
        ShowCount();
        _config.Callback?.OnCharactersSelectedChange(_selected);
        return true;
    }

    /// <summary>
    /// Sends the present picks once more, without changing them. Does nothing unless several can be
    /// picked.
    /// </summary>
    [Handler]
    public void OnSelectBatchClicked()
    {
        if (_config.IsMultipleSelect)
            _config.Callback?.OnCharactersSelectedChange(_selected);
    }

    [Handler]
    public void OnGachaButtonClicked() => GachaMode.ShowGachaMode(new());

    /// <summary>
    /// The listener isn't called here, so the caller has to bring its own state in line.
    /// </summary>
    public void ClearSelectedCards()
    {
        foreach (var card in _cards.Values)
            card.SetSelected(false);
        _selected.Clear();
    }

    private void ShowCount()
    {
        if (_config.IsMultipleSelect)
            _SlotsText.SafeSetText($"{_selected.Count}/{_config.MaxSlots}");
    }

    /// <summary>
    /// Without an equipped hero the id is null, and the empty group is shown in place of a card.
    /// </summary>
    private void ShowEquipped(string? id)
    {
        _EmptyGroup.SafeSetActive(id == null);
        if (id != null)
            HeroCardSlot.Show(
                ref _equippedCard, _EquippedCardContainer?.Transform, new() { UserMercenary = ServiceLocator.Require<MercenaryManager>().GetUserMercenaryById(id) });
    }
}
