using Brask.Client.Model;
using Brask.Pellam;
using Engine;

/// <summary>The game's access to real-money billing.</summary>
public class InAppPurchaseManager : Component
{
    private const string ObjectName = "InAppPurchaseManager";

    private static InAppPurchaseManager? _instance;

    private IIap billing = null!;

    public static InAppPurchaseManager? Instance => _instance.Live();

    public static bool IsBillingAvailable => Instance?.billing.BillingAvailable == true;

    /// <summary>Call it after the publisher SDK has been initialised; otherwise billing stays off for the whole run.</summary>
    /// <param name="key">Not needed by the publisher's billing.</param>
    public static void Initialize(string? key = null)
    {
        if (Scenes.Find(ObjectName) == null)
            new SceneObject(ObjectName).Add<InAppPurchaseManager>();
        else
            LogManager.LogError("Trying to Initialize an already initialized InAppPurchaseManager. Not doing anything...");
    }

    public static bool InAppPurchaseAvailable() => Instance?.billing is { BillingInitialized: true, BillingAvailable: true };

    public void PurchaseItem(Product product, PurchaseProductCallback? callback) => billing.PurchaseItem(product, callback);

    /// <inheritdoc cref="IIap.GetProducts"/>
    public void GetProducts(List<string> bundleIds, GetProductsCallback? callback) => billing.GetProducts(bundleIds, callback);

    /// <inheritdoc cref="IIap.Restore"/>
    public virtual void Restore(RestoreProductCallback? callback) => billing.Restore(callback);

    protected virtual IIap CreateBilling() => new InAppPurchaseZorvexV2();

    protected override void OnCreate()
    {
        _instance = this;
        billing = CreateBilling();
        billing.Initialize();
        Object.Persist();
    }
}
