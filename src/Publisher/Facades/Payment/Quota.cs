/*
 * Holds one purchase limit of a product, filled from a reply through the keys on its properties.
 * The allowed and the bought quantity are both whole numbers, so they can be compared directly.
 */
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>A limit on how often a product can be bought.</summary>
public sealed class Quota : ReplyItem<Quota>
{
    [ReplyKey("pg_goods_key")] public string? GoodsKey { get; set; }
    [ReplyKey("limit_id")] public string? LimitId { get; set; }
    [ReplyKey("limit_name")] public string? LimitName { get; set; }
    [ReplyKey("limit_quantity", ValueKind.IntFromText)] public int LimitQuantity { get; set; }
    [ReplyKey("purchased_quantity", ValueKind.IntFromText)] public int PurchasedQuantity { get; set; }
}
