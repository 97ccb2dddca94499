/*
 * Takes a purchase through its steps on the device SDK: CreateOrder, then Purchase with that
 * order, then FinishOrder. Each step builds a request from its error domain and callback, adds the
 * parameters and sends it under the name of a device method. The constructor gives the base class
 * the error domains for the calls that both payment versions share, so their failures are reported
 * under this version's domains.
 */
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>The first version of the payments: an order is created, paid and finished in separate steps.</summary>
public sealed class ZorvPayment() : PaymentFacade<ZorvPayment>(new PaymentDomains(
    GetItems: ErrorDomain.GET_ITEMS,
    GetItemQuotas: ErrorDomain.GET_ITEM_QUOTAS,
    GetMyWarehouseItems: ErrorDomain.PAYMENT__GET_MY_WAREHOUSE_ITEMS,
    GetAbnormalRefundPolicyInfo: ErrorDomain.PAYMENT__GET_ABNORMAL_REFUND_POLICY_INFO,
    ShowAbnormalRefund: ErrorDomain.SHOW_ABNORMAL_REFUND,
    ShowAbnormalRefundAlert: ErrorDomain.SHOW_ABNORMAL_REFUND_ALERT,
    ShowAbnormalRefundRestriction: ErrorDomain.SHOW_ABNORMAL_REFUND_RESTRICTION))
{
    /// <param name="goodsType">1 for consumable goods, 2 for lasting ones, 3 and 4 for subscriptions.</param>
    public void CreateOrder(string goodsKey, int goodsType, RecipientInfo? recipientInfo, ZorvCallback? callback)
    {
        // The type argument is the record into which the answer is read, and the domain marks
        // which call an error belongs to.
        var request = Request<ReplyCreateOrder>(ErrorDomain.CREATE_ORDER, callback);
        request.Param(goodsKey).NotEmptyString();
        // Matches the four documented types: 1 and 4 are valid, 0 and 5 are not.
        request.Param(goodsType).Range(1, 4);
        // A null recipient gives a null option, while a recipient with nothing set gives an empty
        // dictionary.
        request.OptParam("recipientInfo", recipientInfo?.ToParameter());
        SendParams(request, "createOrder");
    }

    /// <summary>Pays an order that <see cref="CreateOrder"/> created.</summary>
    public void Purchase(OrderDatum? orderDatum, ZorvCallback? callback)
    {
        var request = Request<ReplyPurchase>(ErrorDomain.PURCHASE, callback);
        // A null order does not throw here but is handed to Param as null. The order is sent in
        // its plugin form, not as the object itself.
        request.Param("orderDatum", orderDatum?.ToDictionaryForPlugin());
        SendParams(request, "purchase");
    }

    /// <summary>Finishes a paid order.</summary>
    public void FinishOrder(OrderDatum? orderDatum, ZorvCallback? callback)
    {
        var request = Request<ReplyFinishOrder>(ErrorDomain.FINISH_ORDER, callback);
        request.Param("orderDatum", orderDatum?.ToDictionaryForPlugin());
        SendParams(request, "finishOrder");
    }

    public void GetUnfinishedOrders(ZorvCallback? callback) =>
        Send(Request<ReplyGetUnfinishedOrders>(ErrorDomain.GET_UNFINISHED_ORDERS, callback), "getUnfinishedOrders");

    /// <summary>Always fails: only the other platform loses orders.</summary>
    public void PurchaseLostOrder(OrderDatum? orderDatum, RecipientInfo? recipientInfo, ZorvCallback? callback)
    {
        var request = Request<ReplyPurchaseLostOrder>(ErrorDomain.PURCHASE_LOST_ORDER, callback);
        request.Param("orderDatum", orderDatum?.ToDictionaryForPlugin());
        request.OptParam("extraData", recipientInfo?.ToParameter());
        // Takes the place of SendParams: the request gets a ready-made error reply, and no device
        // method is named.
        AnswerAtOnce(request, Utils.GetErrorReplyForIOSDevice());
    }
}
