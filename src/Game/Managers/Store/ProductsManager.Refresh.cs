/*
 * Fills the catalogue from the server's reply and keeps the prism shop. GetStore leads through
 * GetProductsAndPrismShop to UpdateProductsAndPrismShop, which stores the shop, has the products
 * priced and passes on the stamp events. UpdateProductsWithIAP adds the real-money prices before
 * UpdateProducts rebuilds the list and the dictionary and puts variants in their originals'
 * places. The catalogue changes only when the price lookup has answered, so callers should wait
 * for the callback. Expiry times are kept in Prefs under keys that start with the user's id.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;
using Newtonsoft.Json;

// Fills the older catalogue, whose rotating store is called the prism shop.
public sealed partial class ProductsManager
{
    private const string Hidden = nameof(ProductCategory.HIDDEN);

    private static string? UserId => ServiceLocator.Require<IUserProvider>().User?.Id;

    public void GetStore(Action<ResponseError?>? onComplete) => GetProductsAndPrismShop((error, _) => onComplete?.Invoke(error));

    public void GetProductsAndPrismShop(Action<ResponseError?, StoreResponse?>? callback) => Service.GetProductsAndPrismShop((error, reply) =>
    {
        // The reply decides, not the error: no reply and no error still gives the caller a
        // processing error.
        if (reply != null)
        {
            UpdateProductsAndPrismShop(reply, callback);
            return;
        }

        LogManager.LogError("Error getting products");
        callback?.Invoke(error ?? ClientUtils.ProcessingError(), null);
    });

    public void UpdateProductsAndPrismShop(StoreResponse reply, Action<ResponseError?, StoreResponse?>? callback)
    {
        UpdatePrismShop(reply.RotatingStore);
        // The stamp events below don't wait for the prices, so the callback may run before or
        // after they are updated.
        UpdateProductsWithIAP(reply.Products, error => callback?.Invoke(error, error == null ? reply : null));
        // Registered with the first reply, so that the Require below finds it.
        if (ServiceLocator.Get<StampEventsManager>() == null)
            ServiceLocator.Register(new StampEventsManager());
        ServiceLocator.Require<StampEventsManager>().UpdateEvents(reply.UserStampEvents);
    }

    public void UpdateProductsWithIAP(List<Product>? received, Action<ResponseError?>? callback)
    {
        // The old catalogue stays in place when the reply has no products.
        if (received == null)
        {
            ClientErrorManager.ShowErrorMessage("ID_ERROR_PROCESSING_REQUEST");
            callback?.Invoke(ClientUtils.ProcessingError());
            return;
        }

        List<string> bundleIds = [.. received.Select(product => product.ProductBundleId).Where(id => !string.IsNullOrEmpty(id))];
        // With nothing to price or no billing, the catalogue is filled at once.
        if (bundleIds.Count == 0 || InAppPurchaseManager.Instance is not { } billing)
        {
            Finish(null);
            return;
        }

        var loading = WindowsManager.HoldLoading(LoadingViewType.SERVER);
        billing.GetProducts(bundleIds, prices =>
        {
            // Released before the callback runs, also when the lookup failed.
            loading.Dispose();
            Finish(prices);
        });

        void Finish(List<ProductInfo>? prices)
        {
            // A product missing from the prices keeps the info it came with. If it has none and
            // costs real money, GetDisplayProducts leaves it out. A failed lookup is thus no error
            // for the caller.
            received.ForEach(product => product.ProductInfo = prices?.Find(price => price.id == product.ProductBundleId) ?? product.ProductInfo);
            UpdateProducts(received);
            callback?.Invoke(null);
        }
    }

    public void UpdateProducts(List<Product> received)
    {
        products = received;
        // ToDictionary throws on a repeated id, so later duplicates are dropped here; the list
        // keeps them.
        productsById = received.DistinctBy(product => product.ID).ToDictionary(product => product.ID);
        // Must come before the loop, which changes categories.
        RememberNewSpecial();
        // Loops over a copy, because ShowInPlaceOf inserts into this same list.
        foreach (var variant in received.ToList())
        {
            // A variant whose original isn't in the catalogue stays as received.
            if (variant.OriginalProduct is { ID: var id } && productsById.TryGetValue(id, out var original))
                ShowInPlaceOf(original, variant);
        }
    }

    public void UpdatePrismShop(RotatingStore? shop)
    {
        if (shop == null || UserId == null)
            return;
        RotatingStore = shop;
        string key = UserId + "_LAST_PRISM_SHOP_EXPIRES_AT";
        // The same shop fetched again brings no second notification: with 100 stored, an expiry of
        // 100 stops here and 200 goes on.
        if (Prefs.Has(key) && Prefs.GetFloat(key) >= shop.ExpiresAt)
            return;
        // The first shop seen for this user on the device is remembered without a notification.
        if (Prefs.Has(key))
            NotificationsManager.Instance.StoreNewNotification(NotificationType.STORE, "NewPrismShop", null);
        Prefs.SetFloat(key, shop.ExpiresAt);
        Prefs.Save();
    }

    public void UpdateProductsWithRecipes(Dictionary<string, int> recipesCount)
    {
        // The counts are gains and are added to the inventory, so passing the same ones twice
        // counts them twice.
        foreach (var product in productsById.Values.Where(product => recipesCount.ContainsKey(product.RecipeName)))
        {
            (product.Tokens ??= new())._inventory += recipesCount[product.RecipeName];
            if (product.Category != nameof(ProductCategory.GACHA))
                continue;
            if (product.Tokens.Total > 0)
                NotificationsManager.Instance.StoreNewNotification(NotificationType.GACHA, product.ID, product);
            else
                NotificationsManager.Instance.RemoveNotification(NotificationType.GACHA, product.ID);
        }
    }

    public void GetPrismShop(Action<ResponseError?, RotatingStore?>? callback) => Service.GetRotatingStore(KeepPrismShop(callback));

    public void PayToRefreshPrismShop(Action<ResponseError?, RotatingStore?>? callback) => Service.PayToRefreshRotatingStore(KeepPrismShop(callback));

    /// <summary>
    /// UpdatePrismShop ignores null, so a failed request keeps the held shop while the caller still
    /// gets the error.
    /// </summary>
    private Action<ResponseError?, RotatingStore?> KeepPrismShop(Action<ResponseError?, RotatingStore?>? callback) => (error, shop) =>
    {
        UpdatePrismShop(shop);
        callback?.Invoke(error, shop);
    };

    private void RememberNewSpecial()
    {
        var special = products.Find(product =>
            product.Category is nameof(ProductCategory.TARGETED_OFFER) or nameof(ProductCategory.SPECIALS) or nameof(ProductCategory.OFFER));
        // Without a special the expiry stored earlier remains.
        if (special == null)
            return;
        Prefs.SetInt(UserId + "_NEW_SPECIAL_EXPIRES_AT", special.ExpiresAt);
        Prefs.Save();
    }

    private void ShowInPlaceOf(Product original, Product variant)
    {
        // A separate object, so that its category can differ from the variant's. It takes the
        // original's category: for an original in GACHA, the copy becomes GACHA and the original
        // HIDDEN.
        var copy = JsonConvert.DeserializeObject<Product>(JsonConvert.SerializeObject(variant))!;
        (copy.Category, original.Category) = (original.Category, Hidden);
        // Inserted just before the original, to appear at its position.
        products.Insert(products.IndexOf(original), copy);
        // In these two categories the variant's own entry is hidden too, leaving just the copy on
        // show; elsewhere it also stays in its own category.
        if (copy.Category is nameof(ProductCategory.VAULT) or nameof(ProductCategory.ESSENCE))
            variant.Category = Hidden;
    }
}
