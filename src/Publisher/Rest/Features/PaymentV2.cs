using ZorvSDK.Core;

namespace ZorvSDK.Base.PaymentV2;

/// <summary>What <see cref="ZorvPaymentV2"/> asks the device, asked at the platform itself.</summary>
public sealed class PaymentV2
{
    /// <summary>The payment gateways.</summary>
    public enum PG_ID
    {
        Google = 1,
        Apple = 2,
        OneStore = 3,
        Google_2 = 4,
    }

    public void GetItemQuotas(List<string> goodsKeys, RecipientInfo? recipientInfo, ZorvCallback? callback) =>
        PaymentRequests.GetItemQuotas<ReplyGetItemQuotas>(PG_ID.Google, goodsKeys, recipientInfo, callback);

    /// <param name="parameters">"parameters", which is a dictionary, "pageIndex" and "pageSize".</param>
    public void GetMyWarehouseItems(Dictionary<string, object?> parameters, ZorvCallback? callback) =>
        PaymentRequests.GetMyWarehouseItems<ReplyGetMyWarehouseItems>(parameters, callback);

    public void GetAbnormalRefundPolicyInfo(ZorvCallback? callback) =>
        PaymentRequests.GetAbnormalRefundPolicyInfo<ReplyGetAbnormalRefundPolicyInfo>(callback);
}
