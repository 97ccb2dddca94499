/*
 * Passes single settings to the device SDK and reads single values from it. Most setters check
 * their text and then run through ExecuteWithContext, which sees to the application context first.
 * Most getters run through QueryWithContext, which does the same for a call with a result, and
 * GetText adds the rule that an empty text counts as null. App version and log switch are also
 * kept in SdkData.
 */
using ZorvSDK.Core;

namespace ZorvSDK.Base;

// Setters and getters of the device SDK. A failure only reaches the debug log; a getter then returns null or false.
public sealed partial class ZorvMobileSdk
{
    public void UpdateAppVersion(string appVersion)
    {
        var request = Request(ErrorDomain.UPDATE_APP_VERSION);
        request.Param(appVersion).NotEmptyString();
        ExecuteWithContext(request, () =>
        {
            CallJavaMethod("updateAppVersion", appVersion);
            // Stored after the device call, so that a call that throws leaves the old version in
            // SdkData.
            SdkData.Instance.AppVersion = appVersion;
        });
    }

    public void SetEnableLog(bool isShow) => Execute(Request(ErrorDomain.SET_ENABLE_LOG), needsSdkInitialized: false, body: () =>
    {
        CallJavaMethod("setEnableLog", isShow);
        // Follows the device call for the same reason: the copy changes only once the device SDK
        // has taken the switch.
        SdkData.Instance.Environment.EnableLog = isShow;
    });

    public void SetEnableMapLog(bool enabled) =>
        Execute(Request(ErrorDomain.SET_ENABLE_MAP_LOG), () => CallJavaMethod("setEnableMapLog", enabled), needsSdkInitialized: false);

    public void SetLanguageCode(string languageCode)
    {
        var request = Request(ErrorDomain.SET_LANGUAGE_CODE);
        request.Param(languageCode).NotEmptyString();
        ExecuteWithContext(request, () => CallJavaMethod("setLanguageCode", languageCode));
    }

    public void SetRegion(string region)
    {
        var request = Request(ErrorDomain.SET_REGION);
        request.Param(region).NotEmptyString();
        ExecuteWithContext(request, () => CallJavaMethod("setRegion", region));
    }

    /// <summary>
    /// Adds a bucket name to the inherited setter. Only the address is checked; the bucket name
    /// goes along as the second argument of the device method and may be null.
    /// </summary>
    public void SetConfigurationServerUrl(string? configurationServerUrl, string? bucketName) =>
        SendConfigurationServer(configurationServerUrl, [configurationServerUrl, bucketName]);

    /// <summary>
    /// Asks for an initialised SDK, against the default of ExecuteWithContext.
    /// </summary>
    public void SetSmsReceptionEnabled(bool enable) => ExecuteWithContext(
        Request(ErrorDomain.SET_SMS_RECEPTION_ENABLED), () => CallJavaMethod("setSmsReceptionEnabled", enable), needsSdkInitialized: true);

    /// <summary>A test aid that makes payments fail at their completion. A failure of this call is thrown.</summary>
    public void SetForceErrorPayComplete(bool forceErrorPayComplete) => CallJavaMethod("setForceErrorPayComplete", forceErrorPayComplete);

    /// <returns>The Base64 text of a PKCS#12 container that holds the app's key.</returns>
    public string? GetAppSignature() => Query(Request(ErrorDomain.GET_APP_SIGNATURE), () => CallJavaMethod<string>("getAppSignature"));

    /// <summary>The version of the device SDK, as opposed to that of this package.</summary>
    public string? GetPluginVersion() => GetText(ErrorDomain.GET_PLUGIN_VERSION, "getSdkVersion");

    public string? GetDeviceLanguageCode() => GetText(ErrorDomain.GET_DEVICE_LANGUAGE_CODE, "getDeviceLanguageCode");

    public string? GetMobileCountryCode() => GetText(ErrorDomain.GET_MOBILE_COUNTRY_CODE, "getMobileCountryCode");

    public string? GetSimCountryCode() => GetText(ErrorDomain.GET_SIM_COUNTRY_CODE, "getSimCountryCode");

    public string? GetLanguageCode() => GetText(ErrorDomain.SET_LANGUAGE_CODE, "getLanguageCode");

    public string? GetCountryCode() => GetText(ErrorDomain.GET_COUNTRY_CODE, "getCountryCode");

    public string? RefreshCountryCode() => GetText(ErrorDomain.REFRESH_COUNTRY_CODE, "refreshCountryCode");

    /// <summary>
    /// Skips GetText, so an empty text comes back as it is and not as null.
    /// </summary>
    public string? GetTimeZoneOffset() => QueryWithContext<string>(ErrorDomain.GET_TIME_ZONE_OFFSET, "getTimeZoneOffset");

    /// <summary>
    /// False means either that there is no SMS or that the call failed.
    /// </summary>
    public bool IsSmsAvailable() => QueryWithContext<bool>(ErrorDomain.IS_SMS_AVAILABLE, "isSmsAvailable");

    /// <summary>
    /// Null therefore stands for both a failed call and an empty answer.
    /// </summary>
    private string? GetText(ErrorDomain domain, string method) => QueryWithContext<string>(domain, method).NullIfEmpty();

    /// <summary>
    /// With an unconstrained TResult the question mark doesn't make a Nullable: for bool the result
    /// is a plain bool, and its default is false.
    /// </summary>
    private TResult? QueryWithContext<TResult>(ErrorDomain domain, string method) =>
        Query(Request(domain), needsSdkInitialized: false, body: () =>
        {
            // Stands inside the body, so a failure here is treated like one of the call itself.
            // After the first success it returns at once.
            setApplicationContext();
            return CallJavaMethod<TResult>(method);
        });
}
