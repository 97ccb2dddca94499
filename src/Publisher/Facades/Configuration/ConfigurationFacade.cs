/*
 * Sends the operations on the remote configuration to the device SDK. Each public method makes a
 * request with its own error domain from the constructor's record, adds the parameters and hands
 * it on. The two maintenance calls meet in SendMaintenanceRequest, and setting the address goes
 * through SendConfigurationServer, which subclasses may also call with more arguments.
 */
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>The remote configuration, which two facades offer. They differ in their device class and in their error domains.</summary>
public abstract class ConfigurationFacade<T>(ConfigurationDomains domains) : SdkSingleton<T> where T : ConfigurationFacade<T>, new()
{
    public string? ConfigurationServerUrl
    {
        // Asks the device SDK on each read; no copy is kept here.
        get => GetConfigurationServerUrl();
        set => SetConfigurationServerUrl(value);
    }

    /// <returns>Null if there is none or the call failed.</returns>
    public string? GetConfigurationServerUrl() => Query(
        Request(domains.GetServerUrl), () => CallJavaMethod<string>("getConfigurationServerUrl").NullIfEmpty(), needsSdkInitialized: false);

    /// <summary>An address that is empty or unsafe keeps the old one.</summary>
    public void SetConfigurationServerUrl(string? configurationServerUrl) =>
        SendConfigurationServer(configurationServerUrl, [configurationServerUrl]);

    public void GetConfiguration(string? appVersion, List<string>? customFieldKeys, ZorvCallback? callback)
    {
        var request = Request<ReplyGetConfiguration>(domains.GetConfiguration, callback);
        // Both parameters may be null, hence OptParam instead of Param.
        request.OptParam(appVersion);
        request.OptParam(customFieldKeys);
        SendParams(request, "getConfiguration");
    }

    public void GetMaintenanceInfo(string? appVersion, string? languageCode, ZorvCallback? callback) =>
        SendMaintenanceRequest(Request<ReplyGetMaintenanceInfo>(domains.GetMaintenanceInfo, callback), "getMaintenanceInfo", appVersion, languageCode);

    public void ShowMaintenanceInfo(string? appVersion, string? languageCode, ZorvCallback? callback) =>
        SendMaintenanceRequest(Request<ReplyShowMaintenanceInfo>(domains.ShowMaintenanceInfo, callback), "showMaintenanceInfo", appVersion, languageCode);

    /// <summary>
    /// The address comes twice: on its own for the checks, and within args, which is exactly what
    /// the device method receives. Keep both the same.
    /// </summary>
    protected void SendConfigurationServer(string? configurationServerUrl, object?[] args)
    {
        var request = Request(domains.SetServerUrl);
        request.Param(configurationServerUrl).NotEmptyString();
        // Needs no initialisation, so that the address can be set before Initialize.
        Execute(request, needsSdkInitialized: false, body: () =>
        {
            if (SdkEnvironment.Accepts(configurationServerUrl))
                CallJavaMethod("setConfigurationServerUrl", args);
        });
    }

    private void SendMaintenanceRequest(ApiManager request, string method, string? appVersion, string? languageCode)
    {
        request.OptParam(appVersion);
        request.OptParam(languageCode);
        SendParams(request, method);
    }
}
