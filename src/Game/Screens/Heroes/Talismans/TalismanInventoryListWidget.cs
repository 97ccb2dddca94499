/*
 * Lists the player's talismans and narrows them by slot, chosen on a wheel, and by set, chosen
 * with a row of buttons. _originalItems holds the full list, and Filter derives from it the _items
 * that are displayed. SwitchTab and OnButtonSelected each change one filter and then rebuild the
 * list with both. The filters are fields that Initialize leaves alone, so they also apply to a new
 * list of items. Taps go through TalismanClicked, which either picks for sale or passes them to
 * the owner.
 */
using Brask.Client;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The inventory's page of talismans, with filters by slot and by set.</summary>
public sealed partial class TalismanInventoryListWidget : InventoryListWidget, IButtonBaseToggleGroupDelegate
{
    private const int ALL = -1;
    /// <summary>
    /// A playback speed: the clips run 20 times as fast, so the slots seem to be there from the
    /// start.
    /// </summary>
    private const float SHOW_AT_ONCE = 20;

    [Stored] private TalismanLayoutWidget? _layoutWidget = null;
    [Stored] private SceneObject _setFilterButtonParent = null!;
    [Stored] private ButtonBaseToggleGroup _toggleGroup = null!;
    [Stored] private ButtonBaseController _showAllButton = null!;
    [Stored] private SceneObject _ShowAllCheckMark = null!;
    [Stored] private Label _FilteredOut = null!;

    // The sets of the filter buttons; the first button shows all.
    private readonly List<string> _setFilterIds = [];
    private List<IInventoryItem> _originalItems = [];
    private int _selectedTab = ALL;
    /// <summary>
    /// The last real slot; unlike _selectedTab it does not go back to ALL when all are shown.
    /// </summary>
    private int _LastSelectedTab = ALL;
    private string? _selectedTalismanSetFilter;

    /// <summary>
    /// Judged by the unfiltered list, so a filter that matches nothing shows _FilteredOut and does
    /// not count as an empty inventory.
    /// </summary>
    protected override bool IsEmpty => _originalItems.Count == 0;

    /// <summary>The filters stay as they are.</summary>
    public override void Initialize(
        InventoryTabsController.TabName tabName,
        List<IInventoryItem> items,
        Action<IConsumable?> onCellClicked,
        Action<List<IInventoryItem>, InventoryCategory> onMultipleItemSellClicked)
    {
        _onClick = onCellClicked;
        _originalItems = [.. items];
        ConnectSellMode();
        base.Initialize(tabName, Filter(_selectedTab), TalismanClicked, onMultipleItemSellClicked);
        _layoutWidget?.Init(new() { OnSelect = SwitchTab, OnCompleteLoad = SetEquippedTalismans });
        if (!_toggleGroup.Initialized)
            CreateSetButtons();
    }

    public override void RefreshScrollView()
    {
        base.RefreshScrollView();
        _FilteredOut.Object.Active = !IsEmpty && _items.Count == 0;
    }

    /// <param name="slot">-1 for all.</param>
    public void SwitchTab(string talismanId, int slot)
    {
        // The old slot is switched off before the new one is switched on, within one frame. The
        // wheel relies on this to let its marker travel and not jump.
        if (_selectedTab != ALL)
            _layoutWidget?.SetHighlightedTalisman(_selectedTab, false);
        _ShowAllCheckMark.Active = slot == ALL;
        if (slot != ALL)
        {
            _LastSelectedTab = slot;
            _layoutWidget?.SetHighlightedTalisman(slot, true);
        }
        if (slot != _selectedTab)
            FilterTalismansBySlot(slot);
        // Assigned last, because the steps above compare with the former slot.
        _selectedTab = slot;
    }

    /// <summary>Pressed again, it goes back to the slot chosen last.</summary>
    [Handler]
    public void ShowAllSlots() => SwitchTab("", _selectedTab != ALL ? ALL : _LastSelectedTab == ALL ? 1 : _LastSelectedTab);

    public bool ValidateSelection(int index, ButtonBaseController button) => true;

    public void OnButtonSelected(int index, ButtonBaseController button)
    {
        // Button 0 has no id, so the ids are shifted by one: button 2 reads _setFilterIds[1].
        _selectedTalismanSetFilter = index == 0 ? null : _setFilterIds[index - 1];
        FilterTalismansBySlot(_selectedTab);
    }

    private void FilterTalismansBySlot(int slot)
    {
        _items = Filter(slot);
        RefreshScrollView();
    }

    /// <summary>
    /// Items that are no talismans or have no game data are left out even with both filters off.
    /// </summary>
    private List<IInventoryItem> Filter(int slot) => _originalItems.FindAll(item =>
        item is Talisman talisman
        && talisman.GetGameData() is { } kind
        && (slot == ALL || kind.SlotNumber == slot)
        && (_selectedTalismanSetFilter == null || kind.SetId == _selectedTalismanSetFilter));

    private void SetEquippedTalismans(TalismanLayoutWidget layout)
    {
        int slots = Gamedata.Constants.GetIntConstant(TalismanLayoutWidget.MAX_SLOTS, 0);
        for (int slot = 1; slot <= slots; slot++)
            layout.PlayButtonAnimation(slot, TalismanLayoutWidget.ANIM_TALISMAN_IN, SHOW_AT_ONCE, null);
        // The slot buttons exist only now, so a slot chosen before the wheel was loaded gets its
        // highlight here.
        if (_selectedTab != ALL)
            layout.SetHighlightedTalisman(_selectedTab, true);
    }

    private void CreateSetButtons()
    {
        List<ButtonBaseController> buttons = [_showAllButton];
        foreach (var set in Gamedata.TalismanSets.Items.Where(set => set.IsActive))
        {
            if (UIPrefabsManager.Load<ButtonBaseController>(Const.CHARACTER_TALISMAN_SET_BUTTON_PREFAB) is not { } button)
                continue;
            button.Object.SetParent(_setFilterButtonParent);
            button.GetInChildren<TalismanIconWidget>()?.Init(new() { Set = set.ID });
            buttons.Add(button);
            _setFilterIds.Add(set.ID);
        }
        _toggleGroup.Init(buttons, this, 0);
    }
}
