/*
 * Turns a wish to buy into a server call or a real-money payment. Buy applies the purchase rules
 * and picks the rotating or the ordinary path by category. BuyProduct and MultiBuyProduct differ
 * only in the server call that they hand to Purchase, which checks the product and its recipe
 * costs before running it. Answers and most refusals end in InternalOnProductPurchased, which
 * grants the goods, calls back and fetches the store again.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Events;
using Brask.Sarvik.Managers;
using PurchaseCallback = System.Action<Brask.Client.ResponseError?, Brask.Client.Model.ProductDropWrapper?>;

namespace Brask.Pellam.Managers;

// Buying products with currency, items, free tokens or real money.
public sealed partial class StoreManager
{
    /// <summary>Whether a purchase plays its sound. The summoning screen has sounds of its own.</summary>
    public static bool AudioEnabled { get; set; } = true;

    public void Buy(string id, string category, PurchaseCallback? onPurchased)
    {
        if (!IsProductPurchasable(id, out string message))
        {
            LogManager.LogWarning("Product can't be bought" + message);
            // The rules' refusal goes straight to the caller, without the new fetch of the store
            // that Refuse brings.
            onPurchased?.Invoke(new ResponseError(message), null);
        }
        else if (category == ProductCategories.ROTATING && GetRotatingStoreProducts().FindLast(item => item.UID == id) is { } offer)
        {
            BuyRotatingStoreItem(offer, onPurchased);
        }
        else if (category != ProductCategories.ROTATING && Products.FindLast(owned => owned.Product?.ID == id) is { } product)
        {
            BuyProduct(product, onPurchased);
        }
        else
        {
            Refuse("ID_PRODUCT_NOT_FOUND", onPurchased);
        }
    }

    /// <summary>
    /// The single wrapper is put into a list so that Purchase can treat it like the reply of a
    /// multi-buy. A missing wrapper becomes an empty one.
    /// </summary>
    public void BuyProduct(UserProduct userProduct, PurchaseCallback? onProductPurchased, string? receipt = null) =>
        Purchase(userProduct, 1, onProductPurchased, (id, useFreeTokens, done) =>
            Service.Buy(id, useFreeTokens, receipt, (error, wrapper) => done(error, [wrapper ?? new()])));

    public void MultiBuyProduct(UserProduct userProduct, PurchaseCallback? onProductPurchased, string? receipt = null)
    {
        int count = userProduct.Product?.Payload?.MultiBuyCount ?? 0;
        Purchase(userProduct, count, onProductPurchased, (id, useFreeTokens, done) => Service.MultiBuy(id, useFreeTokens, receipt, done, count));
    }

    /// <summary>A stack that is used up is missing from the envelope's inventory, so its tokens are taken from the reply.</summary>
    private static void TakeOverTokens(UserProduct owned, List<ProductDropWrapper>? wrappers)
    {
        // The last wrapper holds the final state: if three wrappers report 2, 1 and 0 tokens left,
        // 0 is taken over. Without tokens on either side nothing changes.
        if (owned.Tokens is not { } held || wrappers?.LastOrDefault()?.Tokens is not { } left)
            return;
        (held._inventory, held._count) = (left._inventory, left._count);
        if (Items.Inventory?.Recipes.Find(item => item.ID == owned.Product?.RecipeName) is { } stack)
            stack.Quantity = left._inventory;
    }

    private void Purchase(
        UserProduct owned, int count, PurchaseCallback? callback, Action<string, bool, Action<ResponseError?, List<ProductDropWrapper>?>> request)
    {
        // Read once before the request, because the reply changes the tokens. The request, the
        // token update and the inventory merge must all work with the same answer.
        bool useFreeTokens = owned.Tokens?.Total > 0;
        if (owned.Product is not { } product)
        {
            Refuse("ID_PRODUCT_NOT_FOUND", callback);
        }
        else if (product.RecipeCosts.Count > 0 && !product.HasRecipeItemsCost(count))
        {
            Refuse("ID_ERROR_NOT_ENOUGH_FUNDS", callback);
        }
        else if (product.IsIAP())
        {
            RealMoneyPurchase.PayAndClaim(product, (error, wrappers) =>
            {
                // PayAndClaim pays for one product, so one purchase is counted even when a
                // multi-buy was asked for.
                CountPurchases(product, error, 1);
                InternalOnProductPurchased(false, error, wrappers, callback);
            });
        }
        else
        {
            request(product.ID, useFreeTokens, (error, wrappers) =>
            {
                // Tokens and counts are updated before the caller's callback runs, so that it
                // reads the new numbers.
                if (useFreeTokens)
                    TakeOverTokens(owned, wrappers);
                CountPurchases(product, error, count);
                InternalOnProductPurchased(useFreeTokens, error, wrappers, callback);
            });
        }
    }

    /// <summary>The store's own count comes later, and until then nothing may be offered that is sold out.</summary>
    private void CountPurchases(Product product, ResponseError? error, int count)
    {
        // A failed purchase, or a product that has left the list, is not counted. Otherwise a
        // product with 3 purchases stands at 8 after a multi-buy of 5.
        if (error != null || GetProductById(product.ID) is not { } owned)
            return;
        owned.PurchasedCount += count;
        Broadcast(GameEventsConstants.ON_STORE_PRODUCTS_UPDATED);
    }

    private void Refuse(string textId, PurchaseCallback? callback) => InternalOnProductPurchased(false, new ResponseError(textId), null, callback);

    private void InternalOnProductPurchased(bool usedFreeTokens, ResponseError? error, List<ProductDropWrapper>? wrappers, PurchaseCallback? callback)
    {
        ProductDropWrapper? granted = null;
        if (error == null)
        {
            if (AudioEnabled)
                AudioManager.PlayIdFromAudioBank("ui_spend");
            // Gathers the drops of all wrappers into one for the callback. After an error granted
            // stays null and the inventory is not touched.
            granted = new() { Drops = InventoryManager.UpdateClientWithPurchases(wrappers, usedFreeTokens) };
        }

        ClientUtils.Guard(() => callback?.Invoke(error, granted));
        // Also runs after errors and refusals. The fetched store replaces the provisional count
        // from CountPurchases.
        GetUserStore();
    }
}
