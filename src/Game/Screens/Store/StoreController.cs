using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Managers;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Pellam.UI.Store;

/// <summary>
/// The logic behind a store view: what it lists, and how it sells. It keeps no products of its own. Its owner disposes it.
/// </summary>
public sealed partial class StoreController : IDisposable
{
    private static readonly string[] tabs =
    [
        ProductCategories.SPECIALS,
        ProductCategories.ROTATING,
        ProductCategories.GUILD,
        ProductCategories.PVP,
        ProductCategories.CURRENCY,
        ProductCategories.CONSUMABLES,
    ];

    /// <summary>The products or the rotating store have changed.</summary>
    public readonly Signal OnStoreUpdated = new();

    private readonly IStoreManager manager = ServiceLocator.Require<IStoreManager>();
    private readonly EventListeners listeners = new();

    public StoreController()
    {
        listeners.Listen(GameEventsConstants.ON_STORE_PRODUCTS_UPDATED, OnStoreUpdated.Raise);
        listeners.Listen(GameEventsConstants.ROTATING_STORE_UPDATED, OnStoreUpdated.Raise);
    }

    /// <summary>Asks the server for the store as it is now.</summary>
    public void RefreshStore() => manager.GetUserStore();

    /// <returns>The categories, in the order of the tabs.</returns>
    public List<string> GetTabsAvailable() => [.. tabs];

    /// <summary>Doesn't find offers of the rotating store.</summary>
    public StoreProduct? GetStoreProductById(string productId) =>
        manager.GetProductById(productId) is { } product ? new StoreProduct(product) : null;

    /// <returns>In the store's order, not in that of the ids.</returns>
    public List<StoreProduct> GetStoreProductsById(List<string> productIds) =>
        [.. manager.GetProductsById(productIds).Select(product => new StoreProduct(product))];

    /// <returns>For the rotating store the player's slots, for other categories all products, hidden ones included.</returns>
    public int GetMaxItems(string category) => category == ProductCategories.ROTATING
        ? manager.GetRotatingStore()?.CurrentSize ?? 0
        : manager.GetProductsByType(category).Count;

    public List<StoreProduct> GetStoreProductsForCategory(string category) => category == ProductCategories.ROTATING
        ? [.. manager.GetRotatingStoreProducts().Select(offer => new StoreProduct(offer))]
        : [.. manager.GetProductsByType(category).Where(IsListed).Select(product => new StoreProduct(product))];

    public ITimedStore? GetStoreTimerForCategory(string category) => category == ProductCategories.ROTATING ? manager.GetRotatingStore() : null;

    public IExpandableStore? GetExpandableStoreForCategory(string category) => category == ProductCategories.ROTATING ? manager.GetRotatingStore() : null;

    public void Dispose() => listeners.Dispose();

    /// <summary>Products for real money wait for the platform's price.</summary>
    private static bool IsListed(UserProduct owned) =>
        owned.Product is { Hidden: false } product && (!product.IsIAP() || product.ProductInfo != null);
}
