using Brask.Events;
using Brask.Pellam.Services;
using Brask.Pellam.UI.Store;
using Engine;
using static Brask.Pellam.UI.Store.StoreController;

namespace Brask.Sarvik.UI;

/// <summary>Shows a special offer as one large tile, with its buy button.</summary>
public sealed class StoreSpecialCheckoutController : SarvikWindowController, IStoreProductCellListener
{
    [Stored] private UIRect _Container = null!;

    private StoreController store = null!;
    private bool isBuying;

    /// <param name="isContextualPopup">It opens by itself, not from the store, whose title would be wrong then.</param>
    /// <returns>Null when it can't be opened.</returns>
    public static StoreSpecialCheckoutController? Open(StoreProduct product, StoreController store, bool isContextualPopup)
    {
        var checkout = WindowsManager.Open<StoreSpecialCheckoutController>(StoreHelper.STORE_SPECIALS_CHECKOUT_SCREEN_PREFAB, UILayer.POPUP);
        checkout?.Init(product, store, isContextualPopup);
        return checkout;
    }

    public void Init(StoreProduct product, StoreController store, bool isContextualPopup)
    {
        this.store = store;
        this.DisposeOnDestroy(ServiceLocator.Require<IStorePoolProvider>().KeepPools());
        if (isContextualPopup)
            _topBar.Live()?.GetWidgetInstance<TopBarTextWidget>(OverlayWidgetConfig.WidgetType.Title)?.SetText("");
        if (UIPrefabsManager.Load<StoreProductCellController>(StoreHelper.GetLargestSpecialCellPath(product)) is { } tile)
        {
            UIUtility.ExpandToParent(_Container, tile.Rect);
            tile.Init(product, this);
        }

        // Who opened it in the store has just seen it there.
        if (isContextualPopup)
            NotificationsManager.Instance.StoreNewNotification(NotificationType.STORE, product.Id, null);
    }

    public void OnClickBuy(IStoreProductCell cell)
    {
        if (isBuying || IsClosing)
            return;
        isBuying = true;
        store.BuyProduct(cell.StoreProduct!, result =>
        {
            isBuying = false;
            if (!Destroyed && result != StorePurchaseResult.NoFunds)
                Close();
        });
    }
}
