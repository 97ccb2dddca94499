/*
 * Carries the answers to the calls for web views, agreement, permissions, advertising id and
 * configuration. Most are plain records filled by their ReplyKey names; ReplyGetConfiguration
 * reads its JSON itself.
 */
using Newtonsoft.Json.Linq;
using ZorvSDK.Core;

namespace ZorvSDK.Base;

// The reply records of ZorvMobileSdk and ZorvUtil.

public sealed class ReplyOpenWebView : ReplyRecord;

public sealed class ReplyGetAdvertisingId : ReplyRecord
{
    [ReplyKey("adid")] public string? adid { get; set; }
}

public sealed class ReplyShowAgreement : ReplyRecord
{
    [ReplyKey("push_options")] public Dictionary<string, string?>? PushOptions { get; set; }
    [ReplyKey("extras")] public Dictionary<string, string?>? Extras { get; set; }
}

public sealed class ReplyCheckRuntimePermissions : ReplyRecord
{
    /// <summary>
    /// False is also the value before anything is read; Details names the single permissions.
    /// </summary>
    [ReplyKey("is_granted_all")] public bool IsGrantedAll { get; set; }
    [ReplyKey("details")] public List<PermissionInfo>? Details { get; set; }
}

public sealed class PermissionInfo : ReplyItem<PermissionInfo>
{
    [ReplyKey("permission", Required = true)] public string Permission { get; set; } = "";
    [ReplyKey("is_granted", Required = true)] public bool IsGranted { get; set; }
}

public sealed class ReplyGetConfiguration : ReplyRecord
{
    /// <summary>
    /// Has no ReplyKey, because the names are not fixed: LoadObjectFromJson fills it.
    /// </summary>
    public Dictionary<string, string?>? KeyValuePairs { get; set; }

    public override IHttpMessageBody LoadObjectFromJson(JToken json)
    {
        // The whole answer becomes the dictionary. The base method isn't called, so a ReplyKey
        // added to this class would not be read.
        KeyValuePairs = Utils.JsonToStringDictionary(json);
        return this;
    }
}

public sealed class ReplyGetMaintenanceInfo : ReplyRecord
{
    [ReplyKey("service_status", ValueKind.IntOrZero)] public int ServiceStatus { get; set; }
    [ReplyKey("message")] public string? Message { get; set; }
    [ReplyKey("landing_url")] public string? LandingUrl { get; set; }
}

public sealed class ReplyShowMaintenanceInfo : ReplyRecord
{
    /// <summary>
    /// Marked Required here, but not in ReplyGetMaintenanceInfo.
    /// </summary>
    [ReplyKey("service_status", ValueKind.IntOrZero, Required = true)] public int ServiceStatus { get; set; }
}
