/*
 * Builds the list of heroes that can be fed to the shown one and keeps the choice among them.
 * BuildCardSelection turns the filtered heroes into card configs, and SetScrollView then makes the
 * list draw them, so the two are called in that order. A click on a usable card goes through a
 * warning to OnSelected, which changes _selectedMerceIds and has the preview worked out again; a
 * disabled card explains itself in a tooltip instead. The choice is held by id, apart from the
 * configs, which are replaced at each rebuild.
 */
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using FilterConfig = Brask.Sarvik.UI.MercenaryFilterScreenController.FilterConfig;

namespace Brask.Sarvik.UI;

// The list of the heroes that can be used up, and the choice among them.
public sealed partial class EnhanceTab
{
    // By it the tutorial finds the first lamp that can be used up.
    private const string LAMP_TAG = "fte_enhance";

    [Stored] private ScrollView _ScrollView = null!;
    [Stored] private Label _FilteredOut = null!;

    private List<UICharacterCardView.Config> _characterViewConfig = [];
    private FilterConfig? _filterConfig;
    private StepHandle? announcement;

    public int CellCount() => _characterViewConfig.Count;

    public string GetCellPath(int index) => Const.CHARACTER_CARD_PREFAB;

    public void SetCell(int index, ScrollViewCell cell)
    {
        cell.Get<UICharacterCardView>()?.Init(_characterViewConfig[index]);
        // Other cells get an empty tag, so a cell that is filled anew doesn't keep the old one.
        // Without a usable lamp FindIndex gives -1, which matches no cell.
        cell.Object.Tag = index == _characterViewConfig.FindIndex(IsUsableLamp) ? LAMP_TAG : "";
    }

    [Handler]
    public void OnFilterButtonClicked() => HeroListFilter.Open(_filterConfig!, chosen =>
    {
        _filterConfig = chosen;
        BuildCardSelection();
        SetScrollView();
        _ScrollView.SetPosition(1);
    });

    [Handler]
    public void OnSortButtonClicked() => HeroListFilter.OpenSorting(_filterConfig!, () =>
    {
        BuildCardSelection();
        SetScrollView();
    });

    /// <returns>False for a card that is refused.</returns>
    public bool OnSelected(UICharacterCardView card)
    {
        if (card.UserMercenary is not { } hero)
            return false;

        // Remove tells whether the hero was chosen: if so, the click takes it out; if not, it is
        // to be added, and the limits are checked before the list or the card changes.
        bool isChosen = !_selectedMerceIds.Remove(hero.ID);
        if (isChosen)
        {
            if (IsRefused())
                return false;
            _selectedMerceIds.Add(hero.ID);
        }

        card.SetSelected(isChosen);
        card.SetAffinityBonusOverlay(isChosen && CheckAffinityBonus(hero));
        OnSelectionChange();
        return true;
    }

    private static bool IsUsableLamp(UICharacterCardView.Config card) => !card.IsDisabled && card.UserMercenary?.GetGameData() is { IsIdol: true };

    private void BuildCardSelection()
    {
        _characterViewConfig = HeroListFilter.Apply(_filterConfig!, Heroes.UserMercenaries.Mercenaries ?? []).ConvertAll(CreateCard);
        _FilteredOut.Object.Active = _characterViewConfig.Count == 0;
    }

    private UICharacterCardView.Config CreateCard(UserMercenary hero)
    {
        bool isSelected = _selectedMerceIds.Contains(hero.ID), isDisabled = IsDisabled(hero);
        return new()
        {
            UserMercenary = hero,
            IsSelected = isSelected,
            IsAffinityBonusEnabled = isSelected && CheckAffinityBonus(hero),
            BonusType = UICharacterCardView.BonusType.Enhance,
            IsDisabled = isDisabled,
            OnClick = isDisabled ? OnSelectedDisabled : OnSelectedWithWarning,
        };
    }

    /// <summary>
    /// A new reason here needs its text in GetObstacles too, or the tooltip of the disabled card
    /// would not name it.
    /// </summary>
    private bool IsDisabled(UserMercenary hero) =>
        hero == _userMercenary || hero.Locked || ServiceLocator.Require<PartyManager>().IsMercenaryNeeded(hero.ID)
        || IsUselessLamp(hero);

    private static bool IsUselessLamp(UserMercenary hero) => hero.GetGameData() is { IsIdol: true, SacrificeXp: 0 };

    private bool IsRefused()
    {
        // Both limits are checked, so two callouts can come at once. With 8 slots the ninth hero
        // is refused, and so is a further hero once the chosen ones reach the highest level.
        bool isFull = _selectedMerceIds.Count >= _enhanceSlots;
        if (isFull)
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_ENHANCE_MAX_MERCENARIES_CALLOUT"));
        if (_isFullEnhance)
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_ENHANCE_MAX_LEVEL_CALLOUT"));
        return isFull || _isFullEnhance;
    }

    private bool OnSelectedWithWarning(UICharacterCardView card)
    {
        // Taking a card out of the choice needs no warning.
        if (card.UserMercenary is { } hero && _selectedMerceIds.Contains(hero.ID))
            return OnSelected(card);
        // True comes back whatever OnSelected decides after the warning, so the result doesn't
        // tell whether the hero was chosen.
        HeroConsumption.Warn(card, OnSelected);
        return true;
    }

    private bool OnSelectedDisabled(UICharacterCardView card)
    {
        var reasons = GetObstacles(card.UserMercenary!).Select(LocalizeText);
        RewardItemTooltipWidget.Open(card.Transform.WorldPosition, LocalizeText("ID_DISABLED_MERCENARY_CARD_TOOLTIP_HEADER"), string.Join('\n', reasons));
        return true;
    }

    private IEnumerable<string> GetObstacles(UserMercenary hero)
    {
        if (hero == _userMercenary)
            yield return "ID_DISABLED_MERCENARY_CARD_TOOLTIP_TAKEN";
        if (IsUselessLamp(hero))
            yield return "ID_DISABLED_MERCENARY_CARD_TOOLTIP_IDOL";
        foreach (string obstacle in HeroConsumption.GetObstacles(hero))
            yield return obstacle;
    }

    private void SetScrollView()
    {
        if (_ScrollView.Delegate == null)
            _ScrollView.Delegate = this;
        else
            _ScrollView.SetDirty();
        // A rebuild soon after another stops the wait of the earlier one, so the message goes out
        // once, for the latest list.
        announcement?.Stop();
        announcement = Run(AnnounceScrollView());
    }

    /// <summary>The chosen cards that are in view end in the figure.</summary>
    private void FlyCardsToHero()
    {
        if (_parent == null)
            return;
        List<UICharacterCardView> cards = [];
        _ScrollView.GetAllInChildren(cards);
        // The index counts the selected cards in view, not the cells, so the flights start evenly
        // at 0, 0.05 and 0.1 seconds.
        foreach (var (index, card) in cards.Where(card => card.GetIsSelected()).Index())
            CardFlight.Start(card, _parent.ModelWidget.Rect, delay: index * 0.05f);
    }

    /// <summary>The tutorial waits for the cards.</summary>
    private static IEnumerator<Wait> AnnounceScrollView()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.Frame;
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ENHANCE_TAB_SCROLL_VIEW_COMPLETE);
    }
}
