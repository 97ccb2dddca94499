using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>The store's listing of a product.</summary>
public sealed class ItemDetails : ReplyItem<ItemDetails>
{
    [ReplyKey("productId")] public string? ProductId { get; set; }
    [ReplyKey("title")] public string? Title { get; set; }
    [ReplyKey("description")] public string? Description { get; set; }
    [ReplyKey("type")] public string? Type { get; set; }

    /// <summary>Ready to be shown, with its currency sign.</summary>
    [ReplyKey("price")] public string? Price { get; set; }

    [ReplyKey("price_currency_code")] public string? PriceCurrencyCode { get; set; }
    [ReplyKey("price_amount_micros")] public double PriceAmountMicros { get; set; }
    [ReplyKey("display_price")] public double DisplayPrice { get; set; }
}
