/*
 * Reads configuration and maintenance state from storage objects in a bucket named after the app
 * id, and turns each answer into a Reply for the caller's callback. Both getters go through Get,
 * which sends the request with the app token and hands a successful body to a reading function.
 * The configuration is a single object named after the app version; the maintenance state needs
 * two objects, which one request fetches together. The class keeps no state of its own: the
 * addresses it finds go into the shared SdkData by way of ConfigurationDocument.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using ZorvSDK.Base;

namespace ZorvSDK.Core;

/// <summary>Reads the older remote configuration: plain JSON in the platform's storage.</summary>
public sealed class ConfigurationManager
{
    private const string DefaultLanguage = "en_US";

    /// <summary>
    /// The numbers leave the SDK under "service_status", so the order of the names is part of the
    /// contract: UnderMaintenance is 2, UpdateRequired 3, UpdateOptional 4.
    /// </summary>
    public enum ServiceStatus
    {
        Playable = 1,
        UnderMaintenance,
        UpdateRequired,
        UpdateOptional,
    }

    /// <summary>
    /// Compared with the number under "status_type" in the version's object. It is not the number
    /// that goes out: 2 here becomes 3 in ServiceStatus, and 3 becomes 4.
    /// </summary>
    public enum UpdateStatus
    {
        None = 1,
        Required,
        Optional,
    }

    private static string BucketName => ConfigurationDocument.UpperAppId + ".Android";

    public void GetConfiguration(string? appVersion, IEnumerable<string>? customKeys, ZorvCallback? callback) =>
        Get($"storage/v1.0/buckets/{BucketName}/objects/{ConfigurationDocument.VersionOrCurrent(appVersion)}", callback, answer =>
        {
            // The storage wraps the configuration as text under "value", so the answer is parsed
            // once for the wrapper and once more for the text inside it.
            var config = SdkJson.ParseObject(SdkJson.ParseObject(answer).Require("value").AsText()).Require("config").AsObject();
            // The results are dropped because these two calls serve only as checks, made before
            // anything is written to the shared environment.
            config.Require("api_gate");
            config.Require("login_web");
            // Built before the addresses are applied, so custom data that cannot be read leaves
            // the environment as it was.
            var reply = ConfigurationDocument.ToReply(config.Require("custom_data"), customKeys);
            ConfigurationDocument.ApplyAddresses(config);
            return reply;
        });

    public void GetMaintenanceInfo(string? appVersion, string languageCode, ZorvCallback? callback)
    {
        // Checked before the request goes out, so the exception reaches the caller directly and
        // not the callback.
        ArgumentNullException.ThrowIfNull(languageCode);
        Get(GetMaintenenceInfoApiPath(appVersion, languageCode), callback, answer =>
            MaintenanceInfoJsonToDictionary(answer, languageCode) is { } info
                ? new HttpReply<ReplyGetMaintenanceInfo>().SucceedDataToReply(SdkJson.Write(info))
                : BuildInvalidJsonErrorReply(ErrorDomain.GET_MAINTENANCE_INFO_DEPRECATED));
    }

    /// <summary>
    /// The order of the two names matters: MaintenanceInfoJsonToDictionary takes the first value as
    /// the common object and the second as the version's.
    /// </summary>
    public string GetMaintenenceInfoApiPath(string? appVersion, string languageCode) =>
        $"storage/v1.0/buckets/objects;multi?bucket_name={BucketName}&object_name=common"
        + $"&bucket_name={BucketName}&object_name={ConfigurationDocument.VersionOrCurrent(appVersion)}";

    /// <returns>Null if the answer is no array.</returns>
    public Dictionary<string, object?>? MaintenanceInfoJsonToDictionary(string answer, string languageCode)
    {
        if (SdkJson.Parse(answer) is not JArray objects)
            return null;
        // Each array element is again JSON held as text, hence the second parse.
        var (common, version) = (SdkJson.ParseObject(objects[0].AsText()), SdkJson.ParseObject(objects[1].AsText()));
        var service = version.Require("service").AsObject();
        var closeMessage = service.Require("close_message").AsObject();
        // The languages of close_message decide for all messages below, so a maintenance message
        // must exist in the language chosen here.
        string language = closeMessage.ContainsKey(languageCode) ? languageCode : DefaultLanguage;

        // A running maintenance window comes before any update status, and the common window
        // before the version's. An owner without a window is passed over.
        foreach (var owner in new[] { common, version })
            if (owner["game_maintenance"].OrNull() is { } window && IsUnderMaintenanceStatus(window))
                return Describe(ServiceStatus.UnderMaintenance, window.AsObject().Require("message"));

        // Status 1 and any number without a case of its own count as playable, and that result
        // carries no message.
        return service.Require("status_type").AsInt() switch
        {
            (int)UpdateStatus.Required => DescribeUpdate(ServiceStatus.UpdateRequired),
            (int)UpdateStatus.Optional => DescribeUpdate(ServiceStatus.UpdateOptional),
            _ => new() { ["service_status"] = (int)ServiceStatus.Playable },
        };

        Dictionary<string, object?> DescribeUpdate(ServiceStatus status)
        {
            var info = Describe(status, closeMessage);
            info["landing_url"] = service.Require("landing_url").AsText();
            return info;
        }

        Dictionary<string, object?> Describe(ServiceStatus status, JToken messages) => new()
        {
            ["message"] = messages.AsObject().Require(language).AsText(),
            ["service_status"] = (int)status,
        };
    }

    /// <summary>Both ends belong to the window, to the second.</summary>
    public bool IsUnderMaintenanceStatus(JToken window)
    {
        var now = DateTime.UtcNow;
        // Cuts the fraction of the second, so that the last second counts in full: with an end of
        // 10:00:00, a clock at 10:00:00.7 becomes 10:00:00 and is still inside.
        now = now.AddTicks(-(now.Ticks % TimeSpan.TicksPerSecond));
        return Time("start_date") <= now && now <= Time("end_date");

        // A time without a zone is the device's.
        DateTime Time(string key) => DateTime.Parse(
            window.AsObject().Require(key).AsText(), CultureInfo.InvariantCulture, DateTimeStyles.AssumeLocal | DateTimeStyles.AdjustToUniversal);
    }

    public Reply BuildInvalidJsonErrorReply(ErrorDomain domain) => Reply.Build(Error.Build(domain, -1, "Invaild json format"));

    // Only the device SDK has a screen for it.

    public void ShowMaintenanceInfo(string? appVersion, string? languageCode, ZorvCallback? callback) =>
        callback?.Invoke(Utils.GetErrorReplyForAndroidDevice());

    public void ShowMaintenanceWindow(Dictionary<string, object?>? maintenanceInfo, ZorvCallback? callback) =>
        callback?.Invoke(Utils.GetErrorReplyForAndroidDevice());

    /// <summary>
    /// Without a callback the answer is not read at all, since "?." also skips the arguments; a
    /// configuration then changes no addresses. A failed request does not reach the reading
    /// function, and its body is read as an error instead.
    /// </summary>
    private static void Get(string path, ZorvCallback? callback, Func<string, Reply> read) =>
        ZorvHttp.Instance.GET(path, JWTHeader.Create(AccessTokenType.App), uriType: UriType.CONFIGURATION, action: (isSuccess, answer) =>
            callback?.Invoke(DeviceAnswers.Read(() => isSuccess ? read(answer) : Reply.Build(Error.FromJson(answer)), default)));
}
