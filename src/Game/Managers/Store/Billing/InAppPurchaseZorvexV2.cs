/*
 * Takes real money, looks up prices and finishes old orders through ZorvPaymentV2, and turns its
 * replies into IapError, ProductInfo and analytics events. Initialize must run once the SDK is
 * ready, because it sets the two inherited flags by which callers judge billing. A purchase goes
 * through Restore, Purchase, Report and the caller's callback, in that order. The class has no
 * fields for its work: a price lookup hands its remaining ids and gathered prices from one call to
 * the next.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Newtonsoft.Json;
using ZorvSDK.Base;
using ZorvSDK.Base.PaymentV2;
using ZorvSDK.Core;

/// <summary>Billing through the publisher's payment service.</summary>
public sealed class InAppPurchaseZorvexV2 : IIap
{
    /// <summary>
    /// Being a double, it keeps the fraction: 4,990,000 micros become 4.99.
    /// </summary>
    private const double MicrosPerUnit = 1_000_000;

    public override void Initialize()
    {
        // Both flags change together. If the SDK isn't ready they stay as they are, and nothing
        // here tries again.
        if (ZorvMobileSdk.Instance.IsInitialized)
            BillingInitialized = BillingAvailable = true;
        else
            LogManager.LogError("ZorvSDK Not Initialized");
    }

    /// <summary>Restores first. Whatever that finds is granted by the claim that follows this purchase.</summary>
    public override void PurchaseItem(Product product, PurchaseProductCallback? callback) => Restore((_, _) =>
        ZorvPaymentV2.Instance.Purchase(product.ProductBundleId, (int)GoodsType.Consumable, [], reply =>
        {
            // Reporting is guarded: the player has paid, and must get the callback that claims the goods.
            ClientUtils.Guard(() => Report(product.ProductBundleId, reply));
            // Null means paid. A reply that claims success but carries no order becomes error -1,
            // so the caller doesn't claim goods for it.
            callback?.Invoke(reply switch
            {
                { IsSucceed: false } => ToError(reply),
                { Data: ReplyPurchase { OrderDatum: not null } } => null,
                _ => new(-1, "purchaseReply is null"),
            });
        }));

    /// <summary>
    /// The empty list gathers the prices of all batches.
    /// </summary>
    public override void GetProducts(List<string> bundleIds, GetProductsCallback? callback) => GetPrices([.. bundleIds], [], callback);

    public override void Restore(RestoreProductCallback? callback) => ZorvPaymentV2.Instance.Restore([], reply =>
    {
        if (!reply.IsSucceed)
            LogManager.LogError("Errors while Restoring Products: " + LogSecrets.Mask(JsonConvert.SerializeObject(reply)));
        // A failed restore reports false for restored items, whatever its data holds.
        callback?.Invoke(reply.IsSucceed ? null : ToError(reply), reply is { IsSucceed: true, Data: ReplyRestore { SuccessData.Count: > 0 } });
    });

    /// <summary>The payment service answers for a limited number of goods at a time.</summary>
    private static void GetPrices(List<string> remaining, List<ProductInfo> prices, GetProductsCallback? callback)
    {
        // With a limit of 50, for example, 120 ids would go out as 50, 50 and 20, each batch after
        // the previous reply.
        int count = Math.Min(remaining.Count, ZorvPaymentV2.MaxGoodsKeys);
        ZorvPaymentV2.Instance.GetItems(remaining[..count], reply =>
        {
            // One failed batch fails the whole lookup: the prices gathered so far are dropped and
            // the caller gets null.
            if (reply is not { IsSucceed: true, Data: ReplyGetItems listing })
            {
                callback?.Invoke(null);
                return;
            }

            prices.AddRange(listing.Items.Select(ToProductInfo));
            if (count < remaining.Count)
                GetPrices(remaining[count..], prices, callback);
            else
                callback?.Invoke(prices);
        });
    }

    /// <summary>
    /// Missing texts become empty strings. The localised text goes to price, the plain number to
    /// price_val.
    /// </summary>
    private static ProductInfo ToProductInfo(Item item) => new()
    {
        id = item.GoodsKey,
        locTitle = item.Details.Title ?? "",
        locDesc = item.Details.Description ?? "",
        price = item.Details.Price ?? "",
        price_val = item.Details.PriceAmountMicros / MicrosPerUnit,
        currency = item.Details.PriceCurrencyCode ?? "",
    };

    /// <summary>
    /// Falls back to -1 and an empty message when the reply has no error object.
    /// </summary>
    private static IapError ToError(Reply reply) => new(reply.Error?.Code ?? -1, reply.Error?.Message ?? "");

    private static void Report(string goodsKey, Reply reply)
    {
        // May be null, hence the conditional calls; the purchase log below is sent even without
        // analytics.
        var analytics = ServiceLocator.Get<IAnalyticsManager>();
        if (!reply.IsSucceed)
        {
            var (code, message) = ToError(reply);
            analytics?.ReportEvent(new InAppPurchaseFailed_AnalyticEvent { goodsKey = goodsKey, errorCode = code, error = message });
        }
        else if (reply.Data is ReplyPurchase { OrderDatum: { } order })
        {
            double price = order.PaymentAmount / MicrosPerUnit;
            analytics?.ReportEvent(new InAppPurchase_AnalyticEvent { currency = order.CurrencyCode ?? "", goodsId = order.GoodsKey ?? "", price = price });
            SendPurchaseLog(order, price);
        }
        else
        {
            analytics?.ReportEvent(new InAppPurchaseFailed_AnalyticEvent { error = "purchase reply is null" });
        }
    }

    private static void SendPurchaseLog(OrderDatum order, double price)
    {
        // The log needs a user with a publisher account and the player's stats; without either it
        // is skipped silently.
        if (ServiceLocator.Require<IUserProvider>().User is not { Zorvex: { } account } user
            || ServiceLocator.Require<IUserStatProvider>().UserStat is not { } stat)
        {
            return;
        }

        var logger = ZorvLogger.Instance;
        // User, level and store are set on the shared logger first, as the call that sends the log
        // doesn't take them.
        logger.SetUserId(account.Id);
        logger.SetUserLevel(stat.Level);
        logger.SetStore(PublisherLogData.StoreName);
        logger.SendPurchaseLog(
            order.GoodsName, order.GoodsKey, price, order.CurrencyCode, null, PublisherLogData.GetTexts(user), PublisherLogData.GetNumbers(stat), null);
    }
}
