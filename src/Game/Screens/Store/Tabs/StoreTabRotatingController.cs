using Brask.Sarvik.UI;

namespace Brask.Pellam.UI.Store;

/// <summary>The rotating store. What lies beyond the player's slots is locked.</summary>
public sealed class StoreTabRotatingController : StoreTabController
{
    private IExpandableStore? expandableStore;

    public override void SetCell(int index, ScrollViewCell cell)
    {
        int size = Store.GetMaxItems(Category);
        cell.Get<RotatingStoreProductCellController>()?.Init(Products[index], this, index >= size, expandableStore, Expand, index == size);
    }

    protected override void RefreshView()
    {
        expandableStore = Store.GetExpandableStoreForCategory(Category);
        base.RefreshView();
    }

    /// <summary>They keep the server's order, because the slots count.</summary>
    protected override List<StoreProduct> SortProducts(List<StoreProduct> products) => products;

    private void Expand()
    {
        if (expandableStore is { } store)
            Store.ExpandStore(store);
    }
}
