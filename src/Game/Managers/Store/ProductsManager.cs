/*
 * Sends purchases and claims to the ProductService and merges the granted goods into the client's
 * inventory. Products sold for real money go through RealMoneyPurchase instead, while orders paid
 * earlier are restored through InAppPurchaseManager and then claimed at the game server. OnCreate
 * has to run before the static Instance or the IStoreProvider registration can be used. Token
 * counts that come back with a reply are copied into the caller's product and into the catalogue
 * entry of the same id, so both show the same numbers.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;
using Quann.UI;
using PurchaseCallback = System.Action<Brask.Client.ResponseError?, Brask.Client.Model.ProductDropWrapper?>;

/// <summary>The older product layer. The game uses it to restore unclaimed purchases at sign-in, and to buy from the summon confirmation.</summary>
public sealed partial class ProductsManager : Component, IStoreProvider
{
    private static ProductsManager? _instance;

    public static ProductsManager? Instance => _instance.Live();

    private static ProductService Service => ServiceLocator.Require<ProductService>();

    /// <summary>
    /// Free tokens are used as soon as the product has at least one. Without Tokens the comparison
    /// is null &gt; 0, which is false.
    /// </summary>
    public void BuyProduct(Product product, PurchaseCallback? callback) => CallBuyProduct(product, product.Tokens?.Total > 0, null, callback);

    public void CallBuyProduct(Product product, bool useFreeTokens, string? receipt, PurchaseCallback? callback)
    {
        // Only the server purchase passes on useFreeTokens and receipt; the real-money path below
        // uses neither.
        if (!product.IsIAP())
        {
            Service.Buy(product.ID, useFreeTokens, receipt, (error, reply) => BuyProductCallback(product, useFreeTokens, error, reply, callback));
            return;
        }

        RealMoneyPurchase.PayAndClaim(product, (error, wrappers) =>
        {
            InventoryManager.UpdateClientWithPurchases(wrappers, usedFreeTokens: false);
            // The callback takes one wrapper, so the drops of all claimed orders are flattened:
            // two orders with 2 and 3 drops become one wrapper with 5. After an error the wrapper
            // passed on is empty rather than null, so success has to be read from the error.
            callback.Complete(error, new() { Drops = [.. (wrappers ?? []).SelectMany(wrapper => wrapper.Drops)] });
        });
    }

    /// <summary>Finishes orders that were paid in an earlier run, and claims their goods.</summary>
    public void Restore(Action<IapError?>? callback)
    {
        // Missing billing is no failure here: the callback gets null, and Instance is not touched.
        if (!InAppPurchaseManager.IsBillingAvailable)
        {
            callback?.Invoke(null);
            return;
        }

        InAppPurchaseManager.Instance!.Restore((error, restoredItems) =>
        {
            // The game server is asked only if billing reports restored items. Otherwise the
            // caller gets billing's own error unchanged.
            if (restoredItems)
                ClaimRestored(callback);
            else
                callback?.Invoke(error);
        });
    }

    public void PurchaseFailed(string reason) => LogManager.LogError("Purchase failed -> " + reason);

    /// <summary>
    /// Claims without asking billing to restore first. There is no callback, so a failure shows up
    /// only in the log.
    /// </summary>
    public void CheckProducts() => ClaimRestored(null);

    public void BuyPVPChestWithTimer(Product product, PurchaseCallback? callback) =>
        Service.BuyPVPChestWithTimer(product.ID, (error, reply) => BuyProductCallback(product, useFreeTokens: false, error, reply, callback));

    public void ClaimSubscription(Product product, PurchaseCallback? callback) => Service.ClaimSubscription(product.ID, (error, reply) =>
    {
        if (reply != null)
        {
            InventoryManager.UpdateClientWithPurchases([reply], usedFreeTokens: false);
            // A claim leaves TotalUsedCount as it was, since no free token was spent.
            CopyTokens(product, reply.Tokens, withUsedCount: false);
            product.SubscriptionNextClaimAt = reply.SubscriptionNextClaimAt;
        }

        callback?.Invoke(error, reply);
    });

    public void PurchaseEssence(int quantity, Action<ResponseError?>? callback) => Service.PurchaseEssence(quantity, callback);

    public void StartPVPChestTimer(string recipeId, string productId, Action<ResponseError?>? callback) =>
        Service.StartPVPChestTimer(recipeId, productId, callback);

    public void ClaimStarChest(PurchaseCallback? callback) => Service.ClaimStarChest((error, reply) =>
    {
        InventoryManager.UpdateClientWithPurchases([reply], usedFreeTokens: false);
        callback?.Invoke(error, reply);
    });

    public void IsOfferRewardsReady(string productId, Action<ResponseError?>? callback) => Service.IsOfferRewardsReady(productId, callback);

    protected override void OnCreate()
    {
        _instance = this;
        ServiceLocator.Register<IStoreProvider>(this);
    }

    private static void ClaimRestored(Action<IapError?>? callback) => Service.ClaimIAP((error, wrappers) =>
    {
        if (error != null)
            LogManager.LogError("Couldn't claim iap " + error);
        InventoryManager.UpdateClientWithPurchases(wrappers, usedFreeTokens: false);
        // Callers of Restore expect billing's error type, so the server's status code and message
        // are repacked into an IapError.
        callback?.Invoke(error == null ? null : new IapError(error.statusCode, error.message));
    });

    /// <summary>
    /// Shared end of the server purchases. Goods and tokens are merged before the callback runs, so
    /// the caller already sees the new state. A missing reply leaves the tokens unchanged.
    /// </summary>
    private void BuyProductCallback(Product product, bool useFreeTokens, ResponseError? error, ProductDropWrapper? reply, PurchaseCallback? callback)
    {
        InventoryManager.UpdateClientWithPurchases([reply], useFreeTokens);
        if (useFreeTokens)
            CopyTokens(product, reply?.Tokens, withUsedCount: true);
        callback?.Invoke(error, reply);
    }

    /// <summary>Into the product and into the catalogue's product of the same id.</summary>
    private void CopyTokens(Product product, ProductTokens? received, bool withUsedCount)
    {
        if (received == null)
            return;
        // The catalogue may lack the id, and OfType then drops the null. If both entries are the
        // same object, the values are assigned twice, which changes nothing.
        foreach (var target in new[] { product, productsById.GetValueOrDefault(product.ID) }.OfType<Product>())
        {
            var tokens = target.Tokens ??= new();
            tokens._count = received._count;
            tokens._inventory = received._inventory;
            tokens.ExpiresAt = received.ExpiresAt;
            if (withUsedCount)
                tokens.TotalUsedCount = received.TotalUsedCount;
        }
    }
}
