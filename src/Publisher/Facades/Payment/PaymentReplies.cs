using ZorvSDK.Core;

namespace ZorvSDK.Base.PaymentV2;

// The reply records of ZorvPaymentV2.

public sealed class ReplyGetItems : ReplyRecord
{
    [ReplyKey("item_list")] public List<Item> Items { get; set; } = [];
}

public sealed class ReplyPurchase : ReplyRecord
{
    [ReplyKey("order_datum")] public OrderDatum? OrderDatum { get; set; }
}

public sealed class ReplyRestore : ReplyRecord
{
    [ReplyKey("success")] public List<OrderDatum> SuccessData { get; set; } = [];
    [ReplyKey("fail")] public List<FailDatum>? FailData { get; set; }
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
