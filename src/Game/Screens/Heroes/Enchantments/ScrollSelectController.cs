/*
 * Lists the enchantment scrolls, marks those the player owns as usable, and uses the chosen one on
 * the hero's weapon. Init shows the current enchantment and rebuilds the lists, from which the
 * scroll view draws its cards through CellCount, GetCellPath and SetCell. A clicked card fills the
 * detail panel, whose button leads to OnUseScroll and the server call. After the animation the
 * window reports the change, closes and opens the summary.
 */
using System.Numerics;
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Lets the player choose the scroll that enchants a hero's weapon.</summary>
public sealed class ScrollSelectController : EnchantingWindowController, IScrollViewDelegate
{
    public sealed class Config
    {
        public UserMercenary? TargetMercenary;

        /// <summary>The hero has a new enchantment.</summary>
        public Action? OnEnchant;
    }

    [Stored] private ScrollView? _List = null;
    [Stored] private SceneObject? _NoScrollsGroup = null;
    [Stored] private EnchantmentWidget? _ActiveEnchantment = null;
    [Stored] private EnchantmentScrollWidget? _SelectedScroll = null;
    [Stored] private SceneObject? _NoScrollSelected = null;
    [Stored] private SceneObject? _NoActiveEnchantment = null;

    /// <summary>
    /// Holds stacks with at least one scroll, keyed by item id. SetCell looks the scroll's id up
    /// here, so the two tables share their ids.
    /// </summary>
    private readonly Dictionary<string, InventoryItem> _ownedScrolls = [];
    /// <summary>
    /// Collects the cards that SetCell has filled, so that a selection can update their overlays.
    /// As a set it keeps one entry for a card that is filled repeatedly.
    /// </summary>
    private readonly HashSet<UIEnchantmentCardView> _cardViews = [];

    // Scrolls without an item have neither name nor icon and are left out.
    private List<EnchantmentScrollsData> _allScrolls = [];
    private Config? _config;
    /// <summary>
    /// Null until a card is clicked, and again after SetUpScrolls. Cells filled later take their
    /// highlight from it.
    /// </summary>
    private EnchantmentScrollsData? selected;

    /// <param name="onEnchant">The hero has a new enchantment.</param>
    public static void Open(UserMercenary? hero, Action onEnchant) =>
        WindowsManager.Open<ScrollSelectController>(Const.SCROLL_SELECT_SCREEN_PREFAB, UILayer.POPUP)
            ?.Init(new() { TargetMercenary = hero, OnEnchant = onEnchant });

    public void Init(Config config)
    {
        _config = config;
        SetUpActiveEnchantment();
        SetUpScrolls();
    }

    public int CellCount() => _allScrolls.Count;

    public string GetCellPath(int index) => Const.ENCHANTMENT_CARD_PREFAB;

    public void SetCell(int index, ScrollViewCell cell)
    {
        var card = (UIEnchantmentCardView)cell;
        var scroll = _allScrolls[index];
        // Null when the player has none of this scroll. The card is then still listed, but with
        // quantity 0, the disabled overlay and a button that does not react.
        var owned = _ownedScrolls.GetValueOrDefault(scroll.Id);
        card.Init(new()
        {
            Scroll = scroll,
            ScrollData = Gamedata.Items.FindByPK(scroll.Id),
            Quantity = owned?.Quantity ?? 0,
            IsInteractible = owned != null,
            IsDisabled = owned == null,
            OnSelect = OnCardSelected,
            ButtonID = index,
        });
        // A card may be filled for another scroll than before, so the highlight is set again from
        // the selection in either case.
        card.ToggleSelectedOverlay(scroll == selected);
        _cardViews.Add(card);
    }

    public void OnCardSelected(EnchantmentScrollsData scroll, Vector3 position, UIEnchantmentCardView card)
    {
        // Set before the overlays change, so that cells filled from now on agree with the cards
        // toggled below.
        selected = scroll;
        _SelectedScroll?.Init(new() { Scroll = scroll, ScrollData = Gamedata.Items.FindByPK(scroll.Id), OnUse = OnUseScroll });
        ShowSelectedScroll(true);
        // Compares the cards themselves, which turns off the former highlight in the same pass
        // that turns on the new one.
        foreach (var one in _cardViews)
            one.ToggleSelectedOverlay(one == card);
    }

    public void OnUseScroll(string scrollId)
    {
        // The coin check comes last because it may make an offer to the player; it runs only when
        // a scroll and a hero are there. If it returns true, nothing is sent to the server.
        if (selected == null || _config?.TargetMercenary is not { } hero || UpsellWindowManager.OfferMissingCoins(selected.ApplyCost))
            return;
        // The summary is given the hero from the server's reply, not the one in the config, as the
        // reply carries the new enchantment.
        CallServer<UserMercenary>(
            done => ServiceLocator.Require<MercenaryManager>().EnchantWeapon(hero.ID, scrollId, done),
            enchanted => PlayEnchanting(scrollId, () => ShowSummary(enchanted, scrollId)));
    }

    [Handler]
    public void OnCampaignButtonClicked() => SarvikFeatureNavigation.GoToFeature(SarvikFeatureNavigation.Feature.Campaign, "");

    [Handler]
    public void OnGachaButtonClicked() => GachaMode.ShowGachaMode(new());

    protected override void OnCreate()
    {
        // The scroll view asks its delegate for the number, prefab and content of the cells, so
        // this window has to be set as the delegate.
        base.OnCreate();
        _List?.Delegate = this;
    }

    private void SetUpActiveEnchantment()
    {
        if (_config?.TargetMercenary is not { } hero)
        {
            LogManager.LogError("Config or target mercenary is null.");
            return;
        }

        EnchantmentWidget.Show(_ActiveEnchantment, _NoActiveEnchantment, hero.WeaponEnchantment);
    }

    private void SetUpScrolls()
    {
        if (ServiceLocator.Get<InventoryManager>() is not { } inventory)
        {
            LogManager.LogError("InventoryManager is null.");
            return;
        }

        // Emptied first, or scrolls used up since the last call would still count as owned.
        _ownedScrolls.Clear();
        foreach (var stack in inventory.GetScrollItems().Where(stack => stack.Quantity > 0))
            _ownedScrolls[stack.ID] = stack;
        _allScrolls = [.. Gamedata.EnchantmentScrolls.Items.Where(scroll => Gamedata.Items.FindByPK(scroll.Id) != null)];
        selected = null;
        ShowSelectedScroll(false);
        _NoScrollsGroup.SafeSetActive(_ownedScrolls.Count == 0);
        // ShowSelectedScroll(false) has just turned on the hint to select a scroll. With none
        // owned it is turned off again, so that only the group for an empty stock shows; the order
        // of these calls matters.
        if (_ownedScrolls.Count == 0)
            _NoScrollSelected.SafeSetActive(false);
        // Comes after both collections are rebuilt, because the cells are filled from them.
        _List?.SetDirty();
    }

    private void ShowSelectedScroll(bool isSelected)
    {
        _SelectedScroll.SafeSetActive(isSelected);
        _NoScrollSelected.SafeSetActive(!isSelected);
    }

    private void ShowSummary(UserMercenary hero, string scrollId)
    {
        // The opener hears of the change before this window closes. The same callback goes on to
        // the summary, so that each later reroll is reported to it too.
        _config?.OnEnchant?.Invoke();
        Close();
        WindowsManager.Open<EnchantmentSummaryController>(Const.ENCHANTMENT_SUMMARY_SCREEN_PREFAB, UILayer.POPUP)?.Init(new()
        {
            MercenaryId = hero.ID,
            ScrollId = scrollId,
            Enchantment = hero.WeaponEnchantment,
            OnEnchant = _config?.OnEnchant,
        });
    }
}
