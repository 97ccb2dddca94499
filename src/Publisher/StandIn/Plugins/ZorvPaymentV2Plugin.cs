using Engine;
using Newtonsoft.Json.Linq;
using ZorvSDK.Base;
using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

internal sealed class ZorvPaymentV2Plugin : PaymentPlugin
{
    private readonly PlatformClient platform;
    private readonly DeviceAccounts accounts;
    private readonly IDeviceUI ui;

    public ZorvPaymentV2Plugin(PlatformClient platform, DeviceAccounts accounts, IDeviceUI ui)
    {
        this.platform = platform;
        this.accounts = accounts;
        this.ui = ui;
        Answer("getItems", ErrorDomain.ZORVPAYMENTV2__GET_ITEMS, async call => new { item_list = await GetItems(call.Param("goodsKeys")) });
        Answer("purchase", ErrorDomain.ZORVPAYMENTV2__PURCHASE, call => Purchase(call.Param("goodsKey").AsText()));
        Answer("restore", ErrorDomain.ZORVPAYMENTV2__RESTORE, _ => Restore());
    }

    private async Task<JToken> GetItems(JToken goodsKeys)
    {
        var items = await platform.Post("items", new { goodsKeys, language = Device.Current.Language });
        foreach (var item in items)
            Translate(item.AsObject().Require("details"), "title", "description");
        return items;
    }

    private async Task<object> Purchase(string goodsKey)
    {
        string session = accounts.Session;
        if (Item.LoadListFromJsonData(await GetItems(new JArray(goodsKey))) is not [{ Details: var goods }])
            throw new DeviceException(ErrorCode.ERR_INVALID_PARAMETER, $"The store has no '{goodsKey}'");
        if (!await ui.ConfirmPayment(goods.Title ?? goodsKey, goods.Price ?? ""))
            throw DeviceException.Canceled();

        // From here on the order is safe at the server: if the game ends now, the next restore finishes it.
        string paymentId = Guid.NewGuid().ToString();
        var order = await platform.Post("pay", new { session, goodsKey, paymentId });
        await platform.PostIfPossible("finish", new { session, paymentId });
        Translate(order, "goods_name");
        return new { order_datum = order };
    }

    private async Task<object> Restore()
    {
        var orders = await platform.Post("restore", new { session = accounts.Session });
        foreach (var order in orders)
            Translate(order, "goods_name");
        return new { success = orders, fail = new JArray() };
    }

    private void Translate(JToken record, params string[] keys)
    {
        foreach (string key in keys)
            record[key] = ui.Translate(record[key].FindText() ?? "");
    }
}
