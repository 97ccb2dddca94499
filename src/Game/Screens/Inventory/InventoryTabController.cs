/*
 * Joins the tab buttons to the pages and passes page changes to the owner. A pressed button
 * selects the page of the same index, the view reports it through OnTabChange, and the owner
 * answers with SetTab, which fills that page and records it as active. Buttons, TabNames and the
 * values of InventoryTabsController.TabName must therefore have the same order.
 */
using Brask.Client;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>The inventory's pages and their tabs.</summary>
public sealed class InventoryTabController : Component, IButtonBaseToggleGroupDelegate, IAsyncTabViewDelegate, ITabViewListener
{
    [Stored] private ButtonBaseToggleGroup _TabBar = null!;
    [Stored] private AsyncTabView _TabView = null!;

    /// <summary>The names of the pages' templates.</summary>
    [Stored] private List<string> TabNames = [];

    private Action<InventoryTabsController.TabName>? onTabChange;

    public InventoryTabsController.TabName DefaultTab { get; private set; }

    public InventoryTabsController.TabName ActiveTab { get; private set; }

    /// <summary>
    /// Callback and default tab are set before the view starts, since it may ask for them at once.
    /// </summary>
    public void Init(Action<InventoryTabsController.TabName> onTabChange, InventoryTabsController.TabName defaultTab)
    {
        (this.onTabChange, DefaultTab) = (onTabChange, defaultTab);
        _TabView.AsyncTabViewDelegate = this;
        _TabView.AddListener(this);
        _TabView.Init();
    }

    public void SetTab(
        InventoryTabsController.TabName tab,
        List<IInventoryItem> items,
        Action<IConsumable?> onCellClicked,
        Action<List<IInventoryItem>, InventoryCategory> onSellMultiple)
    {
        // Changes only here, so while onTabChange runs it holds the previous tab until the owner
        // calls SetTab. A page that isn't an InventoryListWidget gets no items.
        ActiveTab = tab;
        (_TabView.GetTab((int)tab) as InventoryListWidget)?.Initialize(tab, items, onCellClicked, onSellMultiple);
    }

    public List<string> GetTabs() => TabNames.ConvertAll(static name => Const.INVENTORY_DIR + name);

    public int GetDefaultTab() => (int)DefaultTab;

    public void OnTabsSetup() => _TabBar.Init(this, (int)DefaultTab);

    public bool ValidateSelection(int index, ButtonBaseController button) => true;

    public void OnButtonSelected(int index, ButtonBaseController button) => _TabView.SelectTab(index);

    public void OnTabChange(int previousTab, int currentTab) => onTabChange?.Invoke((InventoryTabsController.TabName)currentTab);
}
