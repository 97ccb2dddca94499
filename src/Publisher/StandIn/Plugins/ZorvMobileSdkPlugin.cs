using Engine;
using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

internal sealed class ZorvMobileSdkPlugin : ConfigurationPlugin
{
    private readonly SdkEnvironment environment = new();
    private string? signature;
    private string? language;
    private string? region;
    private (string Object, string Method) webViewListener;

    public ZorvMobileSdkPlugin(PlatformClient platform)
    {
        string appKey = "";
        Do("initialize", call => (appKey, signature) = (call.Text(1), null));
        Do("setAddress", call => platform.ApiUrl = FindEntry(call.Text(0), SdkEnvironment.Keys.API_URL) ?? platform.ApiUrl);
        Ignore(
            "setApplicationContext", "updateAppVersion", "setEnableLog", "setEnableMapLog", "setSmsReceptionEnabled", "setForceErrorPayComplete");
        Return("getDeviceId", _ => Device.Current.Id);
        Return("getAppSignature", _ => signature ??= SignatureContainer.Wrap(appKey));
        Return("getSdkVersion", _ => Settings.EnginePackageVersion);
        Return("setEnvironment", call => environment.SetEnvironment(Utils.JsonToStringDictionary(call.Text(0))));
        Return("getEnvironment", _ => SdkJson.Write(environment.GetEnvironment()));
        AddPlace();
        AddScreens();
    }

    private void AddPlace()
    {
        Do("setLanguageCode", call => language = call.Text(0));
        Do("setRegion", call => region = call.Text(0));
        Return("getDeviceLanguageCode", _ => Device.Current.Language);
        Return("getLanguageCode", _ => language ?? Device.Current.Language);
        Return("getCountryCode", _ => region ?? Device.Current.Country);
        Return("refreshCountryCode", _ => region ?? Device.Current.Country);
        Return("getTimeZoneOffset", _ => ZorvUtilPlugin.TimeZoneOffset);
        // A desktop has no SIM card.
        Return("getMobileCountryCode", _ => "");
        Return("getSimCountryCode", _ => "");
        Return("isSmsAvailable", _ => false);
    }

    /// <summary>Nothing is shown: each screen ends at once, and the player agrees to everything.</summary>
    private void AddScreens()
    {
        Do("setOnWebViewEventListener", call => webViewListener = (call.Text(0), call.Text(1)));
        Do("openWebView", call =>
        {
            call.Succeed(new { });
            Scenes.Post(webViewListener.Object, webViewListener.Method, SdkJson.Write(new { @event = "close", values = "" }));
        });
        Answer("showAgreement", _ => new { push_options = new { }, extras = new { } });
        Answer("checkRuntimePermissions", call => new
        {
            is_granted_all = true,
            details = call.Param("permissions").Select(permission => new { permission, is_granted = true }),
        });
    }

    /// <param name="lines">Each is a key, "=" and the value in Base64.</param>
    /// <returns>Null if the entry is missing or empty.</returns>
    private static string? FindEntry(string lines, string key) => lines.Split('\n')
        .Select(line => line.Split('=', 2))
        .Where(entry => entry[0] == key && entry[1].Length > 0)
        .Select(entry => Utils.Base64Decode(entry[1]))
        .FirstOrDefault();
}
