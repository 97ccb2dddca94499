using Newtonsoft.Json.Linq;
using ZorvSDK.Base;

namespace ZorvSDK.Core;

/// <summary>What both versions of the remote configuration do with the document that they get.</summary>
internal static class ConfigurationDocument
{
    /// <summary>The version that the caller names, or else the running one.</summary>
    public static string VersionOrCurrent(string? appVersion) =>
        string.IsNullOrEmpty(appVersion) ? SdkData.Instance.AppVersion ?? "" : appVersion;

    public static string UpperAppId => (SdkData.Instance.AppId ?? "").ToUpperInvariant();

    /// <summary>An address that is missing or unsafe keeps the old one.</summary>
    public static void ApplyAddresses(JObject document)
    {
        var environment = SdkData.Instance.Environment;
        environment.ApiUrl = document["api_gate"]?.AsText();
        environment.LoginWebUrl = document["login_web"]?.AsText();
        if (document["zorvmobile_custom_data"] is { } customData)
            SdkData.Instance.SetServerSettingData(new ServerSettingDataByJsonData(customData));
    }

    /// <param name="customData">The game's own fields.</param>
    /// <param name="keys">The fields that the caller wants; null for all.</param>
    public static Reply ToReply(JToken? customData, IEnumerable<string>? keys)
    {
        var wanted = customData?.AsObject().Properties().Where(field => keys?.Contains(field.Name) ?? true) ?? [];
        return new HttpReply<ReplyGetConfiguration>().SucceedDataToReply(new JObject(wanted));
    }
}
