using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam.UI.Store;
using PurchaseCallback = System.Action<Brask.Client.ResponseError?, Brask.Client.Model.ProductDropWrapper?>;

namespace Brask.Pellam.Managers;

/// <summary>
/// The products and the rotating store as this player finds them. A purchase calls back once, with an error or with its
/// drops other than items; the store is fetched again after every attempt.
/// </summary>
public interface IStoreManager
{
    /// <param name="callback">After a success it follows "ON_STORE_UPDATED"; a failure sends no event.</param>
    void GetUserStore(Action<ResponseError?>? callback = null);

    /// <summary>Buys the product as often as its payload's multi-buy count says.</summary>
    void MultiBuyProduct(UserProduct userProduct, PurchaseCallback? onProductPurchased, string? receipt = null);

    void BuyProduct(UserProduct userProduct, PurchaseCallback? onProductPurchased, string? receipt = null);

    /// <summary>Broadcasts "ON_STORE_UPDATED" once the real-money prices have been looked up.</summary>
    void UpdateStore(UserStore? userStore);

    /// <returns>The summons to list, by priority.</returns>
    List<UserProduct> GetGachaProducts();

    /// <param name="type">One of the <see cref="ProductCategories"/>.</param>
    List<UserProduct> GetProductsByType(string type);

    List<UserProduct> GetProducts();

    UserProduct? GetProductById(string id);

    List<UserProduct> GetProductsById(List<string> idList);

    /// <param name="recipesCount">What the player has gained of each item.</param>
    void IncrementProductInventoryTokens(Dictionary<string, int>? recipesCount);

    /// <param name="recipesCount">What the player has of each item.</param>
    void UpdateProductInventoryTokens(Dictionary<string, int>? recipesCount);

    void UpdateRotatingStore(RotatingStore? store);

    List<RotatingStoreItem> GetRotatingStoreProducts();

    RotatingStore? GetRotatingStore();

    /// <param name="callback">Gets a silent error while another refresh is running.</param>
    void PayToRefreshRotatingStore(Action<ResponseError?, RotatingStore?>? callback);

    void ExpandRotatingStore(Action<ResponseError?>? callback = null);

    /// <param name="id">For the category "ROTATING" the item's UID, otherwise the product's id.</param>
    void Buy(string id, string category, PurchaseCallback? onPurchased);

    void OnOffersTriggered(List<string> productsIds);

    /// <param name="message">The text id of the reason why not.</param>
    bool IsProductPurchasable(string productId, out string message);

    void ShowCheckoutScreenForProduct(StoreProduct storeProduct);
}
