/*
 * Fills a scroll view with the products whose ids the owner passes in, and opens the generic
 * checkout when a cell reports a click on buy. OnCreate makes a store for this list alone and asks
 * it to refresh; its updates and Init both rebuild the list through RefreshProducts. Init reads
 * that store, so OnCreate has to have run first.
 */
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>A list of a few products outside the store, with a store logic of its own behind it.</summary>
public sealed class StoreOffersController : UIComponentBase, IScrollViewDelegate, IStoreProductCellListener
{
    [Stored] private ScrollView _ScrollView = null!;
    [Stored] private SceneObject? _LoadingObject = null;
    [Stored] private SceneObject? _ListEmpty = null;

    private StoreController store = null!;
    private List<string>? productIds;
    private List<StoreProduct> products = [];
    private string cellPath = "";

    /// <param name="cellPath">The template of every cell.</param>
    public void Init(List<string> productIds, string cellPath)
    {
        (this.productIds, this.cellPath) = (productIds, cellPath);
        RefreshProducts();
    }

    public int CellCount() => products.Count;

    public string GetCellPath(int index) => cellPath;

    public void SetCell(int index, ScrollViewCell cell) => cell.Get<IStoreProductCell>()?.Init(products[index], this);

    public void OnClickBuy(IStoreProductCell cell) => StoreGenericCheckoutController.Open(cell.StoreProduct!, store);

    protected override void OnCreate()
    {
        store = new();
        this.DisposeOnDestroy(store);
        store.OnStoreUpdated.Add(RefreshProducts);
        store.RefreshStore();
        _ScrollView.Delegate = this;
    }

    private void RefreshProducts()
    {
        // The store can report an update before Init has named the products; the list and the
        // loading object then stay as they are.
        if (productIds == null)
            return;
        products = [.. store.GetStoreProductsById(productIds).OrderByDescending(product => product.Priority).ThenBy(product => product.Price)];
        _LoadingObject.SafeSetActive(false);
        _ListEmpty.SafeSetActive(products.Count == 0);
        _ScrollView.SetDirty();
    }
}
