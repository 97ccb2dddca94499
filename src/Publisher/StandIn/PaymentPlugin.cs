namespace ZorvSDK.StandIn;

/// <summary>What both versions of the payment service answer alike: nobody has a limit, a warehouse or a refund.</summary>
internal abstract class PaymentPlugin : StandInPlugin
{
    protected PaymentPlugin()
    {
        Answer("getItemQuotas", call => new { quotas = Array.Empty<object>(), recipient_info = call.Param("recipientInfo") });
        Answer("getMyWarehouseItems", _ => new { total_count = "0", warehouse_items = Array.Empty<object>() });
        Answer("getAbnormalRefundPolicyInfo", _ => new { rebilling_counts = Array.Empty<object>() });
        Answer("showAbnormalRefund", _ => new { status = 0 });
        Answer("showAbnormalRefundAlert", _ => new { status = 0 });
        Acknowledge("showAbnormalRefundRestriction");
    }
}
