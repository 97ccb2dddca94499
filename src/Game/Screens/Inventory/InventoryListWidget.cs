/*
 * Shows a tab's items in a scroll view, or the empty widget if there are none. Initialize takes
 * the items and callbacks, and the scroll view gets what it draws from CellCount, GetCellPath and
 * SetCell. Derived pages can override these as well as IsEmpty and the refresh.
 */
using Brask.Client;
using Brask.Client.Model;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A page of the inventory.</summary>
public class InventoryListWidget : AsyncTabViewCell, IScrollViewDelegate
{
    [Stored] protected ScrollView _ScrollView = null!;
    [Stored] private InventoryEmptyWidget _EmptyWidget = null!;

    protected List<IInventoryItem> _items = [];
    protected Action<IConsumable?>? _onCellClicked;
    /// <summary>
    /// This class only stores it; derived pages can call it.
    /// </summary>
    protected Action<List<IInventoryItem>, InventoryCategory>? _onMultipleItemSellClicked;

    private InventoryTabsController.TabName tab;

    /// <summary>The player owns nothing of the kind.</summary>
    protected virtual bool IsEmpty => _items.Count == 0;

    public virtual int CellCount() => _items.Count;

    /// <summary>
    /// Each item names its own card, so one page may mix kinds of cards.
    /// </summary>
    public virtual string GetCellPath(int index) => _items[index].GetCardPath(fullPath: true);

    public virtual void SetCell(int index, ScrollViewCell cell) =>
        cell.Get<InventoryTabsController.IConsumableCard>()?.SetItem(_items[index], _onCellClicked);

    public virtual void Initialize(
        InventoryTabsController.TabName tabName,
        List<IInventoryItem> items,
        Action<IConsumable?> onCellClicked,
        Action<List<IInventoryItem>, InventoryCategory> onMultipleItemSellClicked)
    {
        // The fields come first, as the delegate's methods and RefreshScrollView read them.
        tab = tabName;
        _items = items;
        _onCellClicked = onCellClicked;
        _onMultipleItemSellClicked = onMultipleItemSellClicked;
        _ScrollView.Delegate = this;
        RefreshScrollView();
    }

    public virtual void RefreshScrollView()
    {
        _EmptyWidget.Object.Active = IsEmpty;
        if (IsEmpty)
            _EmptyWidget.Init(tab, InventoryTabsController.GetCategories(tab));
        _ScrollView.SetDirty();
    }
}
