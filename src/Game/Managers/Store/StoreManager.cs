/*
 * Holds the player's store in one UserStore, keeps it current and answers queries about its
 * products. A new store is copied in, the tokens and badges are recounted, billing is asked for
 * real-money prices, and then the update is broadcast and the caller's callback run. Queries read
 * Products, which is empty until a store has arrived, so they give empty lists or null instead of
 * failing. The rules for what may be bought come from the IProductRulesHelper passed to the
 * constructor.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Pellam.UI.Store;
using Brask.Sarvik.UI;

namespace Brask.Pellam.Managers;

/// <inheritdoc cref="IStoreManager"/>
public sealed partial class StoreManager : IStoreManager
{
    private readonly IProductRulesHelper productsHelper;

    public StoreManager(IProductRulesHelper productsHelper)
    {
        this.productsHelper = productsHelper;

        // A restart ends whatever refresh or summon had set these.
        (UpdatingRotatingStore, AudioEnabled) = (false, true);
    }

    /// <summary>Null until the set-up call has answered.</summary>
    public UserStore? UserStore { get; private set; }

    /// <summary>
    /// Without a store this is a new empty list on each call, so anything added to it would be
    /// lost.
    /// </summary>
    private List<UserProduct> Products => UserStore?.UserProducts ?? [];

    private static ProductService Service => ServiceLocator.Require<ProductService>();

    public void GetUserStore(Action<ResponseError?>? callback = null) => Service.GetUserStore((error, store) =>
    {
        if (store != null)
        {
            // A reply with a store counts as success. The callback waits until the prices have
            // been handled too.
            UpdateStore(store, () => callback?.Invoke(null));
            return;
        }

        LogManager.LogError("Error getting products");
        callback?.Invoke(error ?? ClientUtils.ProcessingError());
    });

    public void UpdateStore(UserStore? userStore)
    {
        if (userStore != null)
            UpdateStore(userStore, null);
    }

    /// <summary>
    /// A hidden summon is listed only while tokens or recipe items can pay for it. Priorities 1 and
    /// 2 come first in that order; a priority of 0 or below, or no view at all, sorts last through
    /// int.MaxValue. Equal priorities are ordered by id.
    /// </summary>
    public List<UserProduct> GetGachaProducts() =>
    [
        .. Products
            .Where(owned => owned.Product is { Gacha: true } product && (!product.Hidden || owned.Tokens?.Total > 0 || product.HasRecipeItemsCost(1)))
            .OrderBy(owned => owned.Product!.Payload?.ProductView is { Priority: > 0 } view ? view.Priority : int.MaxValue)
            .ThenBy(owned => owned.Product!.ID, StringComparer.CurrentCulture),
    ];

    public List<UserProduct> GetProductsByType(string type) => Products.FindAll(owned => owned.Product?.Category == type);

    /// <summary>
    /// Returns a new list, so callers may sort or filter it, but its entries are the store's own
    /// objects.
    /// </summary>
    public List<UserProduct> GetProducts() => [.. Products];

    public UserProduct? GetProductById(string id) => Products.Find(owned => owned.Product?.ID == id);

    public List<UserProduct> GetProductsById(List<string> idList) => Products.FindAll(owned => owned.Product != null && idList.Contains(owned.Product.ID));

    public void OnOffersTriggered(List<string> productsIds)
    {
    }

    public bool IsProductPurchasable(string productId, out string message) => productsHelper.IsProductPurchasable(productId, out message);

    public void ShowCheckoutScreenForProduct(StoreProduct storeProduct)
    {
        var store = new StoreController();
        SarvikWindowController? window = storeProduct.Category == ProductCategories.SPECIALS
            ? StoreSpecialCheckoutController.Open(storeProduct, store, isContextualPopup: true)
            : StoreGenericCheckoutController.Open(storeProduct, store);
        // Someone has to dispose the controller: this method if no window opened, otherwise the
        // window when it is destroyed.
        if (window == null)
            store.Dispose();
        else
            window.DisposeOnDestroy(store);
    }

    private static void Broadcast(string eventId) => GameEventsManager.Instance.BroadcastMessage(eventId);

    private void UpdateStore(UserStore userStore, Action? onComplete)
    {
        // The first store becomes the held object and later ones are copied into it, so references
        // to UserStore stay valid. On the first call Copy therefore gets the object itself as its
        // source.
        UserStore ??= userStore;
        UserStore.Copy(userStore);
        // Has to follow the copy, as it walks through the new products.
        RecountGachaTokens();
        UpdateProductIAPInfo(() =>
        {
            Broadcast(GameEventsConstants.ON_STORE_PRODUCTS_UPDATED);
            onComplete?.Invoke();
        });
    }

    private void UpdateProductIAPInfo(Action onComplete)
    {
        // Tools that open a screen alone have no billing.
        if (InAppPurchaseManager.Instance is not { } billing)
        {
            onComplete();
            return;
        }

        var byBundleId = new OrderedDictionary<string, Product>();
        foreach (var product in Products.Select(owned => owned.Product).OfType<Product>().Where(product => product.IsIAP()))
        {
            // The first product keeps the bundle id. A later one with the same id is logged and
            // gets no price from this request.
            if (!byBundleId.TryAdd(product.ProductBundleId, product))
                LogManager.LogError("Another product has the same bundle id as another product");
        }

        billing.GetProducts([.. byBundleId.Keys], prices =>
        {
            // Missing prices are only logged. The completion below still runs, so the store's
            // update is announced without them.
            if (prices == null)
                LogManager.LogError("Getting Bundles from InAppPurchaseManager returned a null list");
            else
                AttachPrices(byBundleId.Values, prices);
            onComplete();
        });
    }

    private static void AttachPrices(IEnumerable<Product> products, List<ProductInfo> prices)
    {
        bool showsCurrencyCode = GameConstants.Table?.GetBoolConstant("format_iap_by_code", false) == true;
        foreach (var product in products)
        {
            // A product that billing doesn't know keeps the ProductInfo it had, and the others
            // still get theirs.
            if (prices.Find(price => price.id == product.ProductBundleId) is not { } info)
            {
                LogManager.LogError($"Bundle ID {product.ProductBundleId} was not found in response of InAppPurchaseManager");
                continue;
            }

            // A currency of EUR and a price of 4.99 become "EUR 4.99".
            if (showsCurrencyCode)
                info.price = $"{info.currency} {info.price}";
            product.ProductInfo = info;
        }
    }
}
