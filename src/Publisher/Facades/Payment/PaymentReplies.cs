using ZorvSDK.Core;

namespace ZorvSDK.Base;

// The reply records of the payments. Both versions share them.

public sealed class ReplyGetItems : ReplyRecord
{
    [ReplyKey("item_list")] public List<Item> Items { get; set; } = [];
}

public sealed class ReplyPurchase : ReplyRecord
{
    [ReplyKey("order_datum")] public OrderDatum? OrderDatum { get; set; }
}

public sealed class ReplyCreateOrder : ReplyRecord
{
    [ReplyKey("order_datum")] public OrderDatum? OrderDatum { get; set; }
    [ReplyKey("recipient_info", ValueKind.OrNull)] public RecipientInfo? RecipientInfo { get; set; }
}

public sealed class ReplyFinishOrder : ReplyRecord
{
    [ReplyKey("order_datum")] public OrderDatum? OrderDatum { get; set; }
}

public sealed class ReplyGetUnfinishedOrders : ReplyRecord
{
    [ReplyKey("order_data")] public List<OrderDatum> OrderData { get; set; } = [];
}

public sealed class ReplyPurchaseLostOrder : ReplyRecord
{
    [ReplyKey("order_datum")] public OrderDatum? OrderDatum { get; set; }
    [ReplyKey("extraData", ValueKind.OrNull)] public RecipientInfo? RecipientInfo { get; set; }
}

public sealed class ReplyGetItemQuotas : ReplyRecord
{
    [ReplyKey("quotas")] public List<Quota>? Quotas { get; set; }
    [ReplyKey("recipient_info", ValueKind.OrNull)] public RecipientInfo? RecipientInfo { get; set; }
}

public sealed class ReplyGetMyWarehouseItems : ReplyRecord
{
    [ReplyKey("total_count", ValueKind.IntFromText)] public int TotalCount { get; set; }
    [ReplyKey("warehouse_items")] public List<WarehouseItem>? WarehouseItems { get; set; }
}

public sealed class ReplyGetAbnormalRefundPolicyInfo : ReplyRecord
{
    [ReplyKey("rebilling_counts", Required = true)] public List<RebillingInfo> RebillingCounts { get; set; } = [];
}

public sealed class ReplyShowAbnormalRefund : ReplyRecord
{
    [ReplyKey("status")] public int Status { get; set; }
}

public sealed class ReplyShowAbnormalRefundAlert : ReplyRecord
{
    [ReplyKey("status")] public int Status { get; set; }
}

public sealed class ReplyShowAbnormalRefundRestriction : ReplyRecord;
