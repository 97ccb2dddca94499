using Engine;
using ZorvSDK.Core;
using Numbers = System.Collections.Generic.IReadOnlyDictionary<string, long>;
using Texts = System.Collections.Generic.IReadOnlyDictionary<string, string?>;

namespace ZorvSDK.Base;

public sealed partial class ZorvLogger
{
    // Only iOS answers through onSendLog, so nothing on this platform stores a callback here.
    private static ZorvCallback? sendLogZorvCallback;

    public void SendInstallLog(Texts? userData1, Numbers? userData2, ZorvCallback? callback) =>
        SendSessionLog(ErrorDomain.ZORVLOGGER_SEND_INSTALL_LOG, "sendInstallLog", userData1, userData2, callback);

    public void SendStartLog(Texts? userData1, Numbers? userData2, ZorvCallback? callback) =>
        SendSessionLog(ErrorDomain.ZORVLOGGER_SEND_START_LOG, "sendStartLog", userData1, userData2, callback);

    public void SendEndLog(Texts? userData1, Numbers? userData2, ZorvCallback? callback) =>
        SendSessionLog(ErrorDomain.ZORVLOGGER_SEND_END_LOG, "sendEndLog", userData1, userData2, callback);

    /// <param name="price">In whole units of the currency, not in millionths.</param>
    public void SendPurchaseLog(
        string? goodsName, string? goodsId, double price, string? currencyCode, string? campaignId,
        Texts? userData1, Numbers? userData2, ZorvCallback? callback)
    {
        var request = Request<ReplyCommon>(ErrorDomain.ZORVLOGGER_SEND_PURCHASE_LOG, callback);
        request.Param(goodsName).NotEmptyString();
        request.Param(goodsId).NotEmptyString();
        request.Param(currencyCode).NotEmptyString();
        request.Param(price).GreaterThan(0.0);
        SendValues(request, "sendPurchaseLog", [goodsName, goodsId, price, currencyCode, campaignId, .. Encode(userData1, userData2)]);
    }

    public void SendCustomLog(
        string name, string category, string? param1, string? param2, Numbers? values,
        Texts? userData1, Numbers? userData2, bool immediately, ZorvCallback? callback)
    {
        var request = Request<ReplyCommon>(ErrorDomain.ZORVLOGGER_SEND_CUSTOM_LOG, callback);
        request.Param(name).NotEmptyString();
        request.Param(category).NotEmptyString();
        SendValues(request, "sendCustomLog",
            [name, category, param1, param2, Utils.LongDictionaryToString(values), .. Encode(userData1, userData2), immediately]);
    }

    public void SendAbLog(string eventName, double? value1, double? value2, ZorvCallback? callback)
    {
        var request = Request<ReplyCommon>(ErrorDomain.ZORVLOGGER_SEND_AB_LOG, callback);
        request.Param(eventName).NotEmptyString();
        SendValues(request, "sendAbLog", [eventName, value1 ?? double.NaN, value2 ?? double.NaN]);
    }

    public void SendCampaignViewLog(string campaignId, TimeSpan duration, ZorvCallback? callback)
    {
        var request = Request<ReplyCommon>(ErrorDomain.ZORVLOGGER_CAMPAIGN_VIEW_LOG, callback);
        request.Param(campaignId).NotEmptyString();
        request.Param("duration", (long)duration.TotalMilliseconds);
        SendCampaignLog(request, "sendCampaignViewLog");
    }

    public void SendCampaignClickLog(string campaignId, ZorvCallback? callback)
    {
        var request = Request<ReplyCommon>(ErrorDomain.ZORVLOGGER_CAMPAIGN_CLICK_LOG, callback);
        request.Param(campaignId).NotEmptyString();
        SendCampaignLog(request, "sendCampaignClickLog");
    }

    public void SendLatencyLog(ZorvCallback? callback) =>
        SendParams(Request<ReplyCommon>(ErrorDomain.ZORVLOGGER_SEND_LATENCY_LOG, callback), "sendLatencyLog");

    /// <summary>Works only on iOS. On this platform the callback is never called.</summary>
    public void SendPushLog(string pushId, ZorvCallback? callback)
    {
        var request = Request(ErrorDomain.ZORVLOGGER_PUSH_LOG);
        request.Param(pushId).NotEmptyString();
        Execute(request, () => throw new PlatformNotSupportedException("This method should run in the iOS Device."));
    }

    [Handler]
    public void onSendLog(string resultJsonString)
    {
        var callback = sendLogZorvCallback;
        sendLogZorvCallback = null;
        callback?.Invoke(new HttpReply<ReplyCommon>().ReadAnswer(resultJsonString, ErrorDomain.SEND_LOG));
    }

    private void SendSessionLog(ErrorDomain domain, string method, Texts? userData1, Numbers? userData2, ZorvCallback? callback) =>
        SendValues(Request<ReplyCommon>(domain, callback), method, Encode(userData1, userData2));

    // Unlike all other methods, these two take the callback id last.
    private void SendCampaignLog(ApiManager request, string method) =>
        Execute(request, () => CallJavaMethod(method, SceneObjectName, CallbackName, request.ToAndroid(), request.GetCallbackId()));

    private static object?[] Encode(Texts? userData1, Numbers? userData2) =>
        [Utils.StringDictionaryToString(userData1), Utils.LongDictionaryToString(userData2)];
}
