using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>What both payment versions offer. They differ in their device class and in their error domains.</summary>
public abstract class PaymentFacade<T>(PaymentDomains domains) : SdkSingleton<T> where T : PaymentFacade<T>, new()
{
    public const int MaxGoodsKeys = 20;

    public void GetItems(List<string> goodsKeys, ZorvCallback? callback)
    {
        var request = Request<ReplyGetItems>(domains.GetItems, callback);
        request.Param(goodsKeys).CollectionRange(1, MaxGoodsKeys);
        SendParams(request, "getItems");
    }

    public void GetItemQuotas(List<string> goodsKeys, RecipientInfo? recipientInfo, ZorvCallback? callback)
    {
        var request = Request<ReplyGetItemQuotas>(domains.GetItemQuotas, callback);
        request.Param(goodsKeys).NotEmptyCollection();
        request.OptParam("recipientInfo", recipientInfo?.ToParameter());
        SendParams(request, "getItemQuotas");
    }

    public void GetMyWarehouseItems(Dictionary<string, object>? parameters, int pageIndex, int pageSize, ZorvCallback? callback)
    {
        var request = Request<ReplyGetMyWarehouseItems>(domains.GetMyWarehouseItems, callback);
        request.Param(pageIndex);
        request.Param(pageSize);
        request.OptParam(parameters);
        SendParams(request, "getMyWarehouseItems");
    }

    public void GetAbnormalRefundPolicyInfo(ZorvCallback? callback) =>
        Send(Request<ReplyGetAbnormalRefundPolicyInfo>(domains.GetAbnormalRefundPolicyInfo, callback), "getAbnormalRefundPolicyInfo");

    public void ShowAbnormalRefund(ZorvCallback? callback) =>
        Send(Request<ReplyShowAbnormalRefund>(domains.ShowAbnormalRefund, callback), "showAbnormalRefund");

    public void ShowAbnormalRefundAlert(ZorvCallback? callback) =>
        Send(Request<ReplyShowAbnormalRefundAlert>(domains.ShowAbnormalRefundAlert, callback), "showAbnormalRefundAlert");

    public void ShowAbnormalRefundRestriction(ZorvCallback? callback) =>
        Send(Request<ReplyShowAbnormalRefundRestriction>(domains.ShowAbnormalRefundRestriction, callback), "showAbnormalRefundRestriction");
}
