using Brask.Client;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;

namespace Brask.Pellam.UI.Store;

// The rules of every purchase, here and wherever else something is sold:
// - It ends in exactly one outcome, also when the connection breaks.
// - Nothing is spent that the player hasn't confirmed at the price that was shown.
// - What is paid is never lost: the server keeps paid orders until they are claimed, if need be at the next sign-in.
// - A loading view blocks input only while a request runs, never over a question or an error.
public sealed partial class StoreController
{
    public enum StorePurchaseResult
    {
        Success = 0,
        Error = 1,

        /// <summary>The player left the payment.</summary>
        Canceled = 2,

        /// <summary>A window opens that says where to get more.</summary>
        NoFunds = 3,
    }

    private static UpsellWindowManager Upsell => ServiceLocator.Require<UpsellWindowManager>();

    /// <param name="onOutcome">Called exactly once. If the purchase is refused, after the player has read why.</param>
    public void BuyProduct(StoreProduct product, Action<StorePurchaseResult>? onOutcome = null)
    {
        if (!CanPay(product))
        {
            onOutcome?.Invoke(StorePurchaseResult.NoFunds);
            OfferFunds(product);
        }
        else if (FindRefusal(product) is { } reason)
        {
            Refuse(reason, onOutcome);
        }
        else
        {
            var loading = WindowsManager.HoldLoading(LoadingViewType.UI);
            manager.Buy(product.PurchaseId, product.Category, (error, _) =>
            {
                loading.Dispose();
                Complete(error, onOutcome);
            });
        }
    }

    /// <summary>Asks whether to pay for new offers now. If they have come by themselves before the answer, nothing is paid.</summary>
    public void RefreshTimedStore(ITimedStore store)
    {
        double due = store.RefreshTime;
        AskToPay(
            "ID_RESET_STORE_CONFIRMATION_HEADER", "ID_RESET_STORE_CONFIRMATION_DESC", "ID_BUTTON_RESET_STORE",
            store.RefreshCostType, store.RefreshCost,
            loading =>
            {
                if (ServiceLocator.Require<ITimeProvider>().GetUTCTime() < due)
                {
                    manager.PayToRefreshRotatingStore((_, _) => loading.Dispose());
                    return;
                }
                loading.Dispose();
                GlobalCalloutsController.ShowInMiddle(Texts.Localize("ID_STORE_ALREADY_NEW"));
            });
    }

    /// <summary>Asks whether to pay for one more slot.</summary>
    public void ExpandStore(IExpandableStore store) => AskToPay(
        "ID_STORE_EXPAND_SLOT_CONFIRMATION_HEADER", "ID_STORE_EXPAND_SLOT_CONFIRMATION_DESC", "ID_BUTTON_EXPAND",
        store.NextExpansionCurrencyId, store.NextExpansionPrice,
        loading => manager.ExpandRotatingStore(_ => loading.Dispose()));

    /// <summary>Free tokens pay whatever the price is, and only real money needs billing.</summary>
    private static bool CanPay(StoreProduct product) =>
        product.GetUserProduct()?.Tokens?.Total > 0
        || (product.IsIAP
            ? InAppPurchaseManager.InAppPurchaseAvailable()
            : !Upsell.ShouldOpenUpsellWindow(GameCurrency.GetCurrencyForGamedataId(product.PriceType), (int)product.Price));

    private static void OfferFunds(StoreProduct product)
    {
        if (product.PriceType is "hc" or "sc")
            OpenUpsell(product.PriceType);
        else
            StoreNoFundsController.Open(product.PriceType, (int)product.Price);
    }

    /// <summary>Offers as much as the upsell manager has just found missing.</summary>
    private static void OpenUpsell(string currencyId) => Upsell.OpenUpsellWindow(
        currencyId == "sc" ? UpsellType.Corrim : UpsellType.Gem, Upsell.GetUpsellWindowHelper().AmountNeeded, inStore: true);

    /// <returns>The text id of the reason why this can't be bought now, or null.</returns>
    private string? FindRefusal(StoreProduct product)
    {
        if (!manager.IsProductPurchasable(product.PurchaseId, out string reason))
            return reason;

        // The rules allow a refill above the maximum, since points can be missing below the extra ones. If none is, it would give nothing.
        var stat = ServiceLocator.Require<IUserStatProvider>().UserStat;
        return product.PurchaseId switch
        {
            "currency_pvp_energy_refill" when stat?.PVP.Missing <= 0 => "ID_PVP_ENERGY_IS_FULL",
            "currency_pve_energy_refill" when stat?.PVE.Missing <= 0 => "ID_PVE_ENERGY_IS_FULL",
            _ => HasNewPrice(product) ? "ID_STORE_PRICE_CHANGED" : null,
        };
    }

    private static void Refuse(string reason, Action<StorePurchaseResult>? onOutcome) => Alert.Show(new()
    {
        Title = Texts.Localize("ID_GLOBAL_ERROR"),
        Message = Texts.Localize(reason),
        UILayer = UILayer.POPUP,
        ShowClose = false,
        ButtonConfigs = [Alert.GetGenericButton("ID_BUTTON_CONTINUE", 0)],
        OnClose = _ => onOutcome?.Invoke(StorePurchaseResult.Error),
    });

    private static void Complete(ResponseError? error, Action<StorePurchaseResult>? onOutcome)
    {
        var result = error == null ? StorePurchaseResult.Success : error.silent ? StorePurchaseResult.Canceled : StorePurchaseResult.Error;
        if (error == null)
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_PRODUCT_PURCHASED);
        else
            LogManager.LogWarning("...done buying product. Error: " + error);
        ClientUtils.Guard(() => onOutcome?.Invoke(result));

        if (result == StorePurchaseResult.Success)
            GlobalCalloutsController.ShowInMiddle(Texts.Localize("ID_STORE_PRODUCT_PURCHASED"), StoreHelper.STORE_PURCHASE_SUCCESSFUL_CALLOUT);
        else if (result == StorePurchaseResult.Error)
            GlobalCalloutsController.ShowInMiddle(Texts.Localize(GetFailureText(error!)), StoreHelper.STORE_PURCHASE_ERROR_CALLOUT);
    }

    /// <summary>Who has paid must not be told to try again.</summary>
    private static string GetFailureText(ResponseError error) =>
        error.message == RealMoneyPurchase.PaidButNotClaimed ? error.message : "ID_STORE_PURCHASE_FAILED";

    /// <param name="pay">Called when the player agrees and has enough. It ends the loading view.</param>
    private static void AskToPay(string title, string message, string button, string currencyId, int cost, Action<LoadingHold> pay) => Alert.Show(new()
    {
        Title = Texts.Localize(title),
        Message = Texts.Localize(message),
        UILayer = UILayer.POPUP,
        ButtonConfigs =
        [
            new()
            {
                ButtonText = $"{Texts.Localize(button)} {StoreHelper.FormatAmount(currencyId, cost)}",
                ButtonAction = () =>
                {
                    if (Upsell.ShouldOpenUpsellWindow([new(currencyId, cost)], 1))
                        OpenUpsell(currencyId);
                    else
                        pay(WindowsManager.HoldLoading(LoadingViewType.UI));
                },
            },
        ],
    });

    /// <summary>The product may have changed since it was listed. Payments in real money show their price themselves.</summary>
    private bool HasNewPrice(StoreProduct product) =>
        !product.IsIAP
        && product.GetUserProduct() != null
        && GetStoreProductById(product.Id) is { } current
        && (current.Price, current.PriceType) != (product.Price, product.PriceType);
}
