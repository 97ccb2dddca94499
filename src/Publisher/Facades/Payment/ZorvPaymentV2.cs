using ZorvSDK.Core;

namespace ZorvSDK.Base.PaymentV2;

/// <summary>Lists, sells and restores the goods that cost real money. The game's store uses this version.</summary>
public sealed class ZorvPaymentV2() : PaymentFacade<ZorvPaymentV2>(new PaymentDomains(
    GetItems: ErrorDomain.ZORVPAYMENTV2__GET_ITEMS,
    GetItemQuotas: ErrorDomain.ZORVPAYMENTV2__GET_ITEM_QUOTAS,
    GetMyWarehouseItems: ErrorDomain.ZORVPAYMENTV2__GET_MY_WAREHOUSE_ITEMS,
    GetAbnormalRefundPolicyInfo: ErrorDomain.ZORVPAYMENTV2__GET_ABNORMAL_REFUND_POLICY_INFO,
    ShowAbnormalRefund: ErrorDomain.ZORVPAYMENTV2__SHOW_ABNORMAL_REFUND,
    ShowAbnormalRefundAlert: ErrorDomain.ZORVPAYMENTV2__SHOW_ABNORMAL_REFUND_ALERT,
    ShowAbnormalRefundRestriction: ErrorDomain.ZORVPAYMENTV2__SHOW_ABNORMAL_REFUND_RESTRICTION))
{
    /// <param name="goodsType">1 for consumable goods, 2 for lasting ones, 3 and 4 for subscriptions.</param>
    public void Purchase(string goodsKey, int goodsType, Dictionary<string, object>? extraData, ZorvCallback? callback)
    {
        var request = Request<ReplyPurchase>(ErrorDomain.ZORVPAYMENTV2__PURCHASE, callback);
        request.Param(goodsKey).NotEmptyString();
        request.Param(goodsType).Range(1, 4);
        request.OptParam(extraData);
        SendParams(request, "purchase");
    }

    /// <summary>Finishes the orders that were paid but never answered, and lists them.</summary>
    public void Restore(Dictionary<string, object>? extraData, ZorvCallback? callback)
    {
        var request = Request<ReplyRestore>(ErrorDomain.ZORVPAYMENTV2__RESTORE, callback);
        request.OptParam(extraData);
        SendParams(request, "restore");
    }
}
