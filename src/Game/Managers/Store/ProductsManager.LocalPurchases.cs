using Brask.Pellam;
using Newtonsoft.Json;

// Receipts kept on the device. The publisher's billing keeps its orders itself, so no purchase writes any.
public sealed partial class ProductsManager
{
    public const string LOCAL_PURCHASES_KEY = "__local_purchases__";

    public LocalPurchaseData GetLocalPurchases() =>
        JsonConvert.DeserializeObject<LocalPurchaseData>(EncryptedPlayerPrefs.GetString(LOCAL_PURCHASES_KEY)) ?? new();

    public void StoreLocalPurchase(string productId, string receipt)
    {
        DeleteLocalPurchase(productId, receipt);
        SaveLocalPurchases(new() { Purchases = [.. GetLocalPurchases().Purchases, new(productId, receipt)] });
    }

    /// <summary>Removes the records that have either the product id or the receipt.</summary>
    public void DeleteLocalPurchase(string productId, string receipt) =>
        SaveLocalPurchases(new() { Purchases = GetLocalPurchases().Purchases.FindAll(kept => kept.ProductId != productId && kept.Receipt != receipt) });

    public void SaveLocalPurchases(LocalPurchaseData data)
    {
        EncryptedPlayerPrefs.SetString(LOCAL_PURCHASES_KEY, System.Text.Json.JsonSerializer.Serialize(data));
        EncryptedPlayerPrefs.Save();
    }

    /// <summary>Sends the first stored receipt again. The publisher's billing consumes its orders by itself.</summary>
    public void ValidateOldReceipts(Action? onComplete)
    {
        var purchase = GetLocalPurchases().Purchases.FirstOrDefault();
        if (purchase != null && productsById.TryGetValue(purchase.ProductId, out var product))
        {
            CallBuyProduct(product, useFreeTokens: false, purchase.Receipt, (_, _) => onComplete?.Invoke());
            return;
        }

        if (purchase != null)
            LogManager.Log("Product not found, will try again later");
        onComplete?.Invoke();
    }
}
