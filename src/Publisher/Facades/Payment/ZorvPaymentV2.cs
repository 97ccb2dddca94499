using ZorvSDK.Core;

namespace ZorvSDK.Base.PaymentV2;

/// <summary>Lists, sells and restores the goods that cost real money.</summary>
public sealed class ZorvPaymentV2 : SdkSingleton<ZorvPaymentV2>
{
    public const int MaxGoodsKeys = 20;

    public void GetItems(List<string> goodsKeys, ZorvCallback? callback)
    {
        var request = Request<ReplyGetItems>(ErrorDomain.ZORVPAYMENTV2__GET_ITEMS, callback);
        request.Param(goodsKeys).CollectionRange(1, MaxGoodsKeys);
        SendParams(request, "getItems");
    }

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

    public void GetItemQuotas(List<string> goodsKeys, RecipientInfo? recipientInfo, ZorvCallback? callback)
    {
        var request = Request<ReplyGetItemQuotas>(ErrorDomain.ZORVPAYMENTV2__GET_ITEM_QUOTAS, callback);
        request.Param(goodsKeys).NotEmptyCollection();
        request.OptParam("recipientInfo", recipientInfo?.ToParameter());
        SendParams(request, "getItemQuotas");
    }

    public void GetMyWarehouseItems(Dictionary<string, object>? parameters, int pageIndex, int pageSize, ZorvCallback? callback)
    {
        var request = Request<ReplyGetMyWarehouseItems>(ErrorDomain.ZORVPAYMENTV2__GET_MY_WAREHOUSE_ITEMS, callback);
        request.Param(pageIndex);
        request.Param(pageSize);
        request.OptParam(parameters);
        SendParams(request, "getMyWarehouseItems");
    }

    public void GetAbnormalRefundPolicyInfo(ZorvCallback? callback) => Send(
        Request<ReplyGetAbnormalRefundPolicyInfo>(ErrorDomain.ZORVPAYMENTV2__GET_ABNORMAL_REFUND_POLICY_INFO, callback),
        "getAbnormalRefundPolicyInfo");

    public void ShowAbnormalRefund(ZorvCallback? callback) => Send(
        Request<ReplyShowAbnormalRefund>(ErrorDomain.ZORVPAYMENTV2__SHOW_ABNORMAL_REFUND, callback),
        "showAbnormalRefund");

    public void ShowAbnormalRefundAlert(ZorvCallback? callback) => Send(
        Request<ReplyShowAbnormalRefundAlert>(ErrorDomain.ZORVPAYMENTV2__SHOW_ABNORMAL_REFUND_ALERT, callback),
        "showAbnormalRefundAlert");

    public void ShowAbnormalRefundRestriction(ZorvCallback? callback) => Send(
        Request<ReplyShowAbnormalRefundRestriction>(ErrorDomain.ZORVPAYMENTV2__SHOW_ABNORMAL_REFUND_RESTRICTION, callback),
        "showAbnormalRefundRestriction");
}
