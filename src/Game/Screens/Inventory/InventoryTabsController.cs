/*
 * Runs the inventory window: it picks the items for the chosen tab, opens popups for them and
 * starts their sale. A tab change from InventoryTabController reaches OnTabChange, which fills the
 * page and then the top bar; a sale goes through InventoryController and comes back to ShowSale.
 * RefreshTab empties the cache and repeats OnTabChange for the active tab, after a sale or after
 * an inventory event, which waits until the window is in view.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.UI;
using Engine;
using static Brask.Sarvik.UI.OverlayWidgetConfig;

namespace Brask.Sarvik.UI;

/// <summary>What the player owns, on a page for each kind, and its sale.</summary>
public sealed partial class InventoryTabsController : SarvikWindowController
{
    /// <summary>The values are the positions of the pages.</summary>
    public enum TabName
    {
        Talismans = 0,
        Materials = 1,
        Scrolls = 2,
        Other = 3,
    }

    /// <summary>
    /// Every tab needs an entry, or GetCategories throws. The first category also decides the tab's
    /// limit and where its empty page leads.
    /// </summary>
    private static readonly Dictionary<TabName, List<InventoryCategory>> categories = new()
    {
        [TabName.Talismans] = [InventoryCategory.TALISMAN],
        [TabName.Materials] = [InventoryCategory.MATERIAL],
        [TabName.Scrolls] = [InventoryCategory.SCROLL],
        [TabName.Other] = [InventoryCategory.CURRENCY, InventoryCategory.SOULSTONE],
    };

    /// <summary>Otherwise closing leads back to the screen below.</summary>
    public bool GoToHubOnClose = true;

    [Stored] private InventoryTabController _TabController = null!;

    private InventoryController items = null!;
    private bool inView;
    private bool inventoryShouldUpdate;

    protected override bool BackLeadsToHub => GoToHubOnClose;

    private TabName Tab => _TabController.ActiveTab;

    public static List<InventoryCategory> GetCategories(TabName tab) => categories[tab];

    public override void SetTopBarConfig()
    {
        base.SetTopBarConfig();
        ShowTabInTopBar();
    }

    public override void OnLeave()
    {
        inView = false;
        base.OnLeave();
    }

    public override void OnReturn()
    {
        base.OnReturn();
        inView = true;
        // However many events came while the window was out of view, one refresh makes up for
        // them.
        if (inventoryShouldUpdate)
            RefreshTab();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        items = new();
        Listen(GameEventsConstants.UPDATE_INVENTORY_EVENT, OnInventoryShouldUpdateEvent);
    }

    protected override void OnStart()
    {
        base.OnStart();
        inView = true;
        _TabController.Init(OnTabChange, TabName.Talismans);
    }

    private void OnInventoryShouldUpdateEvent()
    {
        if (inView)
            RefreshTab();
        else
            inventoryShouldUpdate = true;
    }

    private void OnTabChange(TabName tab)
    {
        // SetTab comes first because it sets the active tab, which the top bar reads.
        _TabController.SetTab(tab, items.GetItemsForCategories(GetCategories(tab)), OnItemClick, OnSellMultipleClick);
        ShowTabInTopBar();
        // Ends sell mode on each change and refresh, so it doesn't outlast the list it was used
        // on.
        _topBar.Live()?.GetWidgetInstance<AnimatedToggle>(WidgetType.SetSellModeButton)?.ForceChangeValue(false);
    }

    private void RefreshTab()
    {
        inventoryShouldUpdate = false;
        // Without this the same lists would come from the cache again.
        items.ClearCachedItems();
        OnTabChange(Tab);
    }

    /// <summary>Only talismans have a limit, and are sold several at once. A question before the sale leaves the chosen ones as they are.</summary>
    private void ShowTabInTopBar()
    {
        if (_topBar.Live() is not { } bar)
            return;
        // The key must not depend on the player's culture: Materials has to give MATERIALS even
        // where i has another capital, as in Turkish.
        bar.SetWidgetText(WidgetType.Title, LocalizeText("ID_HEADER_INVENTORY_TAB_" + Tab.ToString().ToUpperInvariant()));
        if (bar.GetWidgetInstance<AnimatedToggle>(WidgetType.SetSellModeButton) is { } sellMode)
            sellMode.Object.Active = Tab == TabName.Talismans;
        if (bar.GetWidgetInstance<TopBarCapacityWidget>(WidgetType.TalismanCapacity) is { } capacity)
        {
            // Null for the tabs without a limit, and for talismans while there are no user stats.
            var limit = items.GetInventoryCap(GetCategories(Tab)[0]);
            capacity.Object.Active = limit != null;
            if (limit != null)
                capacity.SetView(Const.INLINE_ICON_STACK, limit.Count, limit.Limit);
            else
                capacity.ClearView();
        }
    }

    private void OnItemClick(IConsumable? item)
    {
        if (item is IInventoryItem owned)
            WindowsManager.Open<WindowController>(owned.GetInventoryPopupPath(), UILayer.POPUP)?.Get<IInventoryItemInfoPopup>()?.SetItem(owned, OnSellItem);
    }

    private void OnSellItem(IInventoryItem item, int quantity) => items.SellItem(item, quantity, isSold =>
        ShowSale(isSold, LocalizeText("ID_INVENTORY_SOLD_FORMAT", quantity, LocalizeText(item.GetLocalizedName()))));

    private void OnSellMultipleClick(List<IInventoryItem> sold, InventoryCategory category)
    {
        if (category == InventoryCategory.TALISMAN)
            items.SellMultipleTalismans(sold, isSold => ShowSale(isSold, LocalizeText("ID_INVENTORY_SOLD_MANY")));
    }

    private void ShowSale(bool isSold, string text)
    {
        if (isSold)
            GlobalCalloutsController.ShowInMiddle(text);
        // The answer may come after the window is gone: the callout still shows, but there is no
        // page to refill. A failed sale refreshes the page too.
        if (!Destroyed)
            RefreshTab();
    }
}
