using Engine;
using ZorvSDK.Core;

namespace ZorvSDK.Base;

// The device SDK's own screens, and the configuration behind them.
public sealed partial class ZorvMobileSdk
{
    /// <summary>Raised for each event of a page that <see cref="OpenWebView"/> opened.</summary>
    public static event ZorvWebViewEventHandler? OnWebViewEvent;

    public void OpenWebView(string url, bool authRequired, ZorvCallback? callback)
    {
        var request = Request<ReplyCommon>(ErrorDomain.OPEN_WEB_VIEW, callback);
        request.Param(url).NotEmptyString();
        request.Param(authRequired);
        Execute(request, () =>
        {
            CallJavaMethod("setOnWebViewEventListener", SceneObjectName, nameof(onWebViewEventByPlugin));
            CallAsynchronous(request, "openWebView", request.ToAndroid());
        });
    }

    public void GetConfiguration(string? appVersion, List<string>? customFieldKeys, ZorvCallback? callback)
    {
        var request = Request<ReplyGetConfiguration>(ErrorDomain.GET_CONFIGURATION_DEPRECATED, callback);
        request.OptParam(appVersion);
        request.OptParam(customFieldKeys);
        SendParams(request, "getConfiguration");
    }

    public void GetMaintenanceInfo(string? appVersion, string? languageCode, ZorvCallback? callback) => SendMaintenanceRequest(
        Request<ReplyGetMaintenanceInfo>(ErrorDomain.GET_MAINTENANCE_INFO_DEPRECATED, callback), "getMaintenanceInfo", appVersion, languageCode);

    public void ShowMaintenanceInfo(string? appVersion, string? languageCode, ZorvCallback? callback) => SendMaintenanceRequest(
        Request<ReplyShowMaintenanceInfo>(ErrorDomain.SHOW_MAINTENANCE_INFO_DEPRECATED, callback), "showMaintenanceInfo", appVersion, languageCode);

    public void ShowAgreement(DisplayType displayType, Dictionary<string, string>? urls, ZorvCallback? callback)
    {
        var request = Request<ReplyShowAgreement>(ErrorDomain.SHOW_AGREEMENT, callback);
        request.Param("displayType", (int)displayType);
        request.OptParam(urls);
        SendParams(request, "showAgreement");
    }

    public void CheckRuntimePermissions(string[] permissions, ZorvCallback? callback)
    {
        var request = Request<ReplyCheckRuntimePermissions>(ErrorDomain.CHECK_RUNTIME_PERMISSIONS, callback);
        request.Param(permissions);
        SendParams(request, "checkRuntimePermissions");
    }

    [Handler]
    public void onWebViewEventByPlugin(string resultJson)
    {
        if (OnWebViewEvent is not { } handlers)
            return;
        var webViewEvent = new WebViewEvent();
        webViewEvent.resultToEventMessage(resultJson);
        handlers(webViewEvent);
    }

    private void SendMaintenanceRequest(ApiManager request, string method, string? appVersion, string? languageCode)
    {
        request.OptParam(appVersion);
        request.OptParam(languageCode);
        SendParams(request, method);
    }
}
