using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>The publisher's store, as the device stand-in uses it. Payments are pretended; the orders are kept.</summary>
public sealed class PublisherPaymentsFeature : ServerFeature
{
    /// <summary>Of one account. Of more, those that are settled are forgotten.</summary>
    private const int MaxOrders = 100;
    private const string Currency = "USD";
    private const decimal MicrosPerUnit = 1_000_000;
    private const int ConsumableGoods = 1;
    private const int PurchasedStatus = 2, FinishedStatus = 4;

    public override void MapRoutes(Routes routes)
    {
        routes.AddOpen("/zorv/items", ListItems);
        routes.AddOpen("/zorv/pay", Pay);
        routes.AddOpen("/zorv/finish", Finish);
        routes.AddOpen("/zorv/restore", Restore);
    }

    /// <summary>Names each key as often and in the order in which it was asked. Unknown ones are left out.</summary>
    /// <param name="language">In which the prices are written.</param>
    private static List<JRaw> ListItems(ServerCall call, List<string> goodsKeys, string language = "en")
    {
        var format = GetPriceFormat(call.Content.WordLanguages.Contains(language) ? language : "en");
        // A stranger may name the same key a thousand times, and everybody waits for the answer.
        var descriptions = goodsKeys.Distinct().Select(key => FindGoods(call, key)).OfType<Product>()
            .ToDictionary(goods => goods.ProductBundleId, goods => new JRaw(ServerJson.Write(Describe(goods, format))));
        return [.. goodsKeys.Select(descriptions.GetValueOrDefault).OfType<JRaw>()];
    }

    /// <param name="paymentId">Made by the device, so that a request sent twice pays once.</param>
    private static object Pay(ServerCall call, string session, string goodsKey, Guid paymentId)
    {
        var orders = OrdersOf(call, session);
        var goods = FindGoods(call, goodsKey) ?? throw Refusal.NotFound();
        if (orders.Find(order => order.PaymentId == paymentId) is not { } paid)
        {
            if (orders.Count >= MaxOrders)
                orders.Remove(orders.Find(order => order is { Finished: true, Granted: true }) ?? throw new Refusal("ID_ERROR_PURCHASE_LIMIT_REACHED"));
            orders.Add(paid = new PaidOrder { PaymentId = paymentId, GoodsKey = goodsKey, GoodsName = goods.Name, AmountMicros = Micros(goods) });
        }
        return Describe(paid);
    }

    private static void Finish(ServerCall call, string session, Guid paymentId) =>
        (OrdersOf(call, session).Find(order => order.PaymentId == paymentId) ?? throw Refusal.NotFound()).Finished = true;

    private static List<object> Restore(ServerCall call, string session)
    {
        var unfinished = OrdersOf(call, session).FindAll(order => !order.Finished);
        unfinished.ForEach(order => order.Finished = true);
        return unfinished.ConvertAll(Describe);
    }

    private static List<PaidOrder> OrdersOf(ServerCall call, string session) =>
        call.Store.GetOrAdd<PaidOrders>(PublisherSessions.GetAccountId(call, session)).Orders;

    private static Product? FindGoods(ServerCall call, string goodsKey) =>
        goodsKey.Length == 0 ? null : call.Content.Read<List<Product>>("products").Find(product => product.ProductBundleId == goodsKey);

    private static long Micros(Product goods) => (long)((decimal)goods.Price * MicrosPerUnit);

    private static NumberFormatInfo GetPriceFormat(string language)
    {
        var format = (NumberFormatInfo)CultureInfo.CreateSpecificCulture(language).NumberFormat.Clone();
        format.CurrencySymbol = "$";
        return format;
    }

    private static object Describe(Product goods, NumberFormatInfo priceFormat) => new
    {
        pg_goods_key = goods.ProductBundleId,
        details = new
        {
            productId = goods.ProductBundleId,
            title = goods.Name,
            description = goods.Description,
            type = "inapp",
            price = goods.Price.ToString("C2", priceFormat),
            price_currency_code = Currency,
            price_amount_micros = Micros(goods),
            display_price = (decimal)goods.Price,
        },
    };

    private static object Describe(PaidOrder order) => new
    {
        currency_code = Currency,
        goods_key = order.GoodsKey,
        goods_name = order.GoodsName,
        goods_type = ConsumableGoods,
        is_new_order = !order.Finished,
        payment_amount = order.AmountMicros,
        payment_id = order.PaymentId,
        payment_key = $"pretended-{order.PaymentId:N}",
        status = order.Finished ? FinishedStatus : PurchasedStatus,
        is_promo = false,
    };
}
