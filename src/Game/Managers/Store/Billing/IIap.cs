using Brask.Client.Model;

/// <summary>A way to take real money. It only takes the payment; the game server grants the goods when they are claimed.</summary>
public abstract class IIap
{
    public bool BillingInitialized { get; set; }
    public bool BillingAvailable { get; set; }

    public bool IsBillingInitialized() => BillingInitialized;

    public bool IsBillingAvailable() => BillingAvailable;

    public abstract void Initialize();

    public abstract void PurchaseItem(Product product, PurchaseProductCallback? callback);

    /// <summary>Looks up the localised prices.</summary>
    public abstract void GetProducts(List<string> bundleIds, GetProductsCallback? callback);

    /// <summary>Finishes the orders that were paid but never reported to the game.</summary>
    public abstract void Restore(RestoreProductCallback? callback);
}
