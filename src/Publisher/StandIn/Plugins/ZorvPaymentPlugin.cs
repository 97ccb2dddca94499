using ZorvSDK.Base;

namespace ZorvSDK.StandIn;

/// <summary>Nothing is for sale here: an order moves on without money, and no server grants its goods.</summary>
internal sealed class ZorvPaymentPlugin : PaymentPlugin
{
    public ZorvPaymentPlugin()
    {
        Answer("getItems", _ => new { item_list = Array.Empty<object>() });
        Answer("createOrder", call => new { order_datum = CreateOrder(call), recipient_info = call.Param("recipientInfo") });
        Answer("purchase", call => Advance(call, OrderDatum.ProcessStatus.Purchased));
        Answer("finishOrder", call => Advance(call, OrderDatum.ProcessStatus.Finished));
        Answer("getUnfinishedOrders", _ => new { order_data = Array.Empty<object>() });
    }

    private static object CreateOrder(DeviceCall call) => new
    {
        currency_code = "USD",
        goods_key = call.Param("goodsKey"),
        goods_name = call.Param("goodsKey"),
        goods_type = call.Param("goodsType"),
        is_new_order = true,
        payment_id = Guid.NewGuid(),
        status = OrderDatum.ProcessStatus.Created,
    };

    private static object Advance(DeviceCall call, OrderDatum.ProcessStatus status)
    {
        var order = call.Param("orderDatum");
        order["status"] = (int)status;
        return new { order_datum = order };
    }
}
