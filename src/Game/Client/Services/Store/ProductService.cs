/*
 * Reads the store, buys products, claims goods and runs the rotating store and the chest timers,
 * all answering through callbacks that may be null. The purchases and the star chest and
 * subscription claims are posted with once: true. ClaimIAP builds its own request, because its
 * retry window depends on the caller: zero for a new claim and TimeSpan.MaxValue for a repeated
 * one.
 */
using Brask.Client.Model;

namespace Brask.Client.Service;

/// <summary>The store's requests.</summary>
public sealed class ProductService : BaseService
{
    public void GetUserStore(Action<ResponseError?, UserStore?>? callback) => DefaultGetHelper("/store", callback);

    /// <summary>The same store in the form that the older store provider reads.</summary>
    public void GetProductsAndPrismShop(Action<ResponseError?, StoreResponse?>? callback) => GetUserStore((error, store) => callback?.Invoke(
        error,
        store == null ? null : new() { Products = [.. store.UserProducts.Select(owned => owned.Product).OfType<Product>()], RotatingStore = store.RotatingStore }));

    /// <summary>
    /// Leaves buyCount unset, which only MultiBuy fills in, and yields one drop instead of a list.
    /// </summary>
    public void Buy(string productId, bool useFreeTokens, string? receipt, Action<ResponseError?, ProductDropWrapper?>? callback) =>
        DefaultPostHelper("/products/buy", new BuyProductRequest { productId = productId, receipt = receipt, free_token = useFreeTokens }, callback, once: true);

    /// <summary>
    /// The callback takes a list whatever the count, so even a buyCount of 1 is handled as a list.
    /// </summary>
    public void MultiBuy(string productId, bool useFreeTokens, string? receipt, Action<ResponseError?, List<ProductDropWrapper>?>? callback, int buyCount) =>
        DefaultPostHelper(
            "/products/multibuy",
            new BuyProductRequest { productId = productId, receipt = receipt, free_token = useFreeTokens, buyCount = buyCount },
            callback,
            once: true);

    /// <summary>Collects the goods of all real-money purchases that are paid but not yet granted.</summary>
    /// <param name="isRetry">Nothing was paid since the last claim, whose answer was lost.</param>
    public void ClaimIAP(Action<ResponseError?, List<ProductDropWrapper>?>? callback, bool isRetry = false) =>
        Client.At("/products/check-purchase").RetryWithin(isRetry ? TimeSpan.MaxValue : TimeSpan.Zero).Get(Unwrap(callback));

    /// <summary>
    /// Sends just the product id, with the request's receipt and free_token left unset.
    /// </summary>
    public void BuyPVPChestWithTimer(string productId, Action<ResponseError?, ProductDropWrapper?>? callback) =>
        DefaultPostHelper("/products/chest/timer/buy", new BuyProductRequest { productId = productId }, callback, once: true);

    /// <summary>
    /// The callback learns only whether it failed; no timer data comes back through it.
    /// </summary>
    public void StartPVPChestTimer(string recipeId, string productId, Action<ResponseError?>? callback) =>
        DefaultPostHelper("/products/timer/start", new { recipe_id = recipeId, product_id = productId }, callback);

    /// <summary>
    /// Posts no body, so the choice of chest is the server's.
    /// </summary>
    public void ClaimStarChest(Action<ResponseError?, ProductDropWrapper?>? callback) =>
        DefaultPostHelper("/products/star-chest/claim", null, callback, once: true);

    public void ClaimSubscription(string productId, Action<ResponseError?, ProductDropWrapper?>? callback) =>
        DefaultPostHelper("/products/subscription/claim", new { product_id = productId }, callback, once: true);

    /// <summary>
    /// The callback gets nothing but an error, so a null error is the sign that the rewards are
    /// ready. Being silent keeps a refusal from reaching the player as an error message.
    /// </summary>
    public void IsOfferRewardsReady(string productId, Action<ResponseError?>? callback) =>
        DefaultPostHelper("/products/video-ad/ready", new { productId }, callback, silent: true);

    /// <summary>
    /// The new amount of essence isn't in the callback, which reports only success or failure.
    /// </summary>
    public void PurchaseEssence(int essenceQuantity, Action<ResponseError?>? callback) =>
        DefaultPostHelper("/products/essence", new { qty = essenceQuantity }, callback, once: true);

    /// <summary>
    /// Fetches the rotating store alone; GetUserStore also carries one within the full store.
    /// </summary>
    public void GetRotatingStore(Action<ResponseError?, RotatingStore?>? callback) => DefaultGetHelper("/products/rotating-store/get", callback);

    /// <summary>
    /// The refreshed store comes with the answer, so no GetRotatingStore call has to follow.
    /// ExpandRotatingStore works the same way.
    /// </summary>
    public void PayToRefreshRotatingStore(Action<ResponseError?, RotatingStore?>? callback) => DefaultGetHelper("/products/rotating-store/refresh", callback);

    /// <summary>
    /// The item itself is the request body, so a change to how RotatingStoreItem serializes also
    /// changes what is sent here.
    /// </summary>
    public void BuyRotatingStoreItem(RotatingStoreItem item, Action<ResponseError?, BuyRotatingStoreItemResponse?>? callback) =>
        DefaultPostHelper("/products/rotating-store/item/buy", item, callback, once: true);

    public void ExpandRotatingStore(Action<ResponseError?, RotatingStore?>? callback) => DefaultGetHelper("/products/rotating-store/expand", callback);
}
