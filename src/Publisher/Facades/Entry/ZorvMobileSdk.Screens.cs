/*
 * Opens the device SDK's screens and brings their answers back. Each method builds a request with
 * its reply type and sends it; the callback gets the result. A web view has a second path: its
 * events arrive as JSON at onWebViewEventByPlugin, which raises the static OnWebViewEvent.
 */
using Engine;
using ZorvSDK.Core;

namespace ZorvSDK.Base;

// The device SDK's own screens.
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
            // Set before the page opens, so that its first events find a listener. The handler is
            // passed by name, and nameof keeps that name right after a rename.
            CallJavaMethod("setOnWebViewEventListener", SceneObjectName, nameof(onWebViewEventByPlugin));
            CallAsynchronous(request, "openWebView", request.ToAndroid());
        });
    }

    public void ShowAgreement(DisplayType displayType, Dictionary<string, string>? urls, ZorvCallback? callback)
    {
        var request = Request<ReplyShowAgreement>(ErrorDomain.SHOW_AGREEMENT, callback);
        // Sends the enum's number: Style1 goes out as 1, Style6 as 6.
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
    public void onWebViewEventByPlugin(string resultJson) => WebViewEvent.Raise(OnWebViewEvent, resultJson);
}
