using Newtonsoft.Json.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>One order.</summary>
public sealed class OrderDatum : ReplyItem<OrderDatum>
{
    public enum ProcessStatus
    {
        Created = 1,
        Purchased = 2,
        Delivered = 3,
        Finished = 4,
        Lost = 5,
        Canceled = -1,
    }

    [ReplyKey("currency_code")] public string? CurrencyCode { get; set; }
    [ReplyKey("goods_key")] public string? GoodsKey { get; set; }
    [ReplyKey("goods_name")] public string? GoodsName { get; set; }
    [ReplyKey("goods_type")] public int GoodsType { get; set; }
    [ReplyKey("is_new_order")] public bool IsNewOrder { get; set; }

    /// <summary>In millionths of the currency's unit.</summary>
    [ReplyKey("payment_amount")] public double PaymentAmount { get; set; }

    [ReplyKey("payment_id", ValueKind.OrNull)] public string? PaymentId { get; set; }
    [ReplyKey("payment_key", ValueKind.OrNull)] public string? PaymentKey { get; set; }
    [ReplyKey("status")] public ProcessStatus Status { get; set; }
    [ReplyKey("is_promo")] public bool IsPromo { get; set; }
    [ReplyKey("display_price")] public double DisplayPrice { get; set; }

    /// <returns>A new order; this one stays as it is.</returns>
    public override IHttpMessageBody LoadObjectFromJson(JToken json) => ReplyReader.Fill(new OrderDatum(), json);

    public Dictionary<string, object?> ToDictionaryForPlugin() => new()
    {
        ["currency_code"] = CurrencyCode,
        ["goods_key"] = GoodsKey,
        ["goods_name"] = GoodsName,
        ["goods_type"] = GoodsType,
        ["is_new_order"] = IsNewOrder,
        ["payment_amount"] = PaymentAmount,
        ["payment_id"] = PaymentId,
        ["payment_key"] = PaymentKey,
        ["status"] = (int)Status,
        ["is_promo"] = IsPromo,
    };

    public override string ToString() => $"[OrderDatum: GoodsKey={GoodsKey}, ...]";
}
