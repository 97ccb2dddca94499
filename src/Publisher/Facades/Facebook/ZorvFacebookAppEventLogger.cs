using ZorvSDK.Core;

namespace ZorvSDK.Facebook;

/// <summary>Reports app events to Facebook. It works before the SDK is initialised.</summary>
public sealed class ZorvFacebookAppEventLogger : SdkSingleton<ZorvFacebookAppEventLogger>
{
    public void ActivateApp() =>
        Execute(Request(ErrorDomain.FACEBOOK_ACTIVATE_APP), () => CallJavaMethod("activateApp"), needsSdkInitialized: false);

    public void DeactivateApp() =>
        Execute(Request(ErrorDomain.FACEBOOK_DEACTIVATE_APP), () => CallJavaMethod("deactivateApp"), needsSdkInitialized: false);

    /// <param name="parameters">Texts and doubles only.</param>
    public void LogPurchase(double purchaseAmount, string currencyCode, Dictionary<string, object>? parameters, ZorvCallback? callback)
    {
        var request = Request<ReplyLogPurchase>(ErrorDomain.FACEBOOK_LOG_PURCHASE, callback);
        request.Param(purchaseAmount);
        request.Param(currencyCode).NotEmptyString();
        SendEvent(request, "logPurchase", parameters);
    }

    /// <param name="parameters">Texts and doubles only.</param>
    public void LogEvent(string eventName, double? valueToSum, Dictionary<string, object>? parameters, ZorvCallback? callback)
    {
        var request = Request<ReplyLogEvent>(ErrorDomain.FACEBOOK_LOG_EVENT, callback);
        request.Param(eventName).NotEmptyString();
        request.Param("valueToSum", valueToSum ?? 0);
        SendEvent(request, "logEvent", parameters);
    }

    private void SendEvent(ApiManager request, string method, Dictionary<string, object>? parameters)
    {
        request.OptParam(parameters).ContainsTypes(typeof(string), typeof(double));
        SendParams(request, method, needsSdkInitialized: false);
    }
}
