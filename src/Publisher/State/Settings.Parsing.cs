using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ZorvSDK.Core;

public sealed partial class Settings
{
    private const string LogPrefix = "Settings : ";

    /// <summary>Never fails: a problem is logged, and a default takes the place of what is missing.</summary>
    /// <param name="resource">The text of the resource, or null if there is none.</param>
    internal static Settings Parse(string? resource)
    {
        if (string.IsNullOrEmpty(resource))
            return Fallback($"{settingsAssetName}{settingsAssetExtension} {(resource is null ? "not exist" : "is empty")}");
        try
        {
            return Read(SdkJson.ParseObject(resource));
        }
        catch (JsonException error)
        {
            return Fallback(error.Message);
        }
    }

    private static Settings Read(JObject json) => new()
    {
        installPath = Find(json, "installPath").FindText() ?? EXAMPLE_SDK_INSTALL_PATH,
        partnerAppName = ReadText(json, "partnerAppName"),
        appId = ReadText(json, "appId"),
        facebookAppId = ReadText(json, "facebookAppId"),
        facebookDisplayName = ReadText(json, "facebookDisplayName"),
        googleAppId = ReadText(json, "googleAppId"),
        googleClientId = ReadText(json, "googleClientId"),
        googleServerKey = ReadText(json, "googleWebClientId", logPrefix: ""),
        twitterConsumerKey = ReadText(json, "twitterConsumerKey", logPrefix: ""),
        twitterConsumerSecret = ReadText(json, "twitterConsumerSecret", logPrefix: ""),
        targetStore = ReadStore(Find(json, "targetStore")),
    };

    private static string ReadText(JObject json, string key, string logPrefix = LogPrefix) => Find(json, key, logPrefix).FindText() ?? "";

    private static JToken? Find(JObject json, string key, string logPrefix = LogPrefix)
    {
        if (!json.TryGetValue(key, out var value))
            Log.Warn($"{logPrefix}{key} key not found.");
        return value;
    }

    private static StoreType ReadStore(JToken? value)
    {
        if (Enum.TryParse(value.FindText(), out StoreType store))
            return store;
        if (value != null)
            Log.Warn($"{LogPrefix}Requested value '{value}' was not found.");
        return StoreType.Google;
    }

    private static Settings Fallback(string reason)
    {
        Log.Warn(LogPrefix + reason);
        Log.Warn($"{LogPrefix}Use default {settingsAssetName}");
        return new Settings();
    }
}
