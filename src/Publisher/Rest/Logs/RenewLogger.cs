using System.Globalization;
using ZorvSDK.Base;
using Numbers = System.Collections.Generic.IReadOnlyDictionary<string, long>;
using Texts = System.Collections.Generic.IReadOnlyDictionary<string, string?>;

namespace ZorvSDK.Core;

/// <summary>
/// Sends telemetry to the platform's log service without the device SDK. User data is accepted, as in
/// <see cref="ZorvLogger"/>, but the service has no place for it.
/// </summary>
public sealed partial class RenewLogger
{
    public const int LOG_ID_INSTALL = 1001;
    public const int LOG_ID_SESSION_START = 1003;
    public const int LOG_ID_SESSION_END = 1004;
    public const int LOG_ID_PURCHASE = 1005;
    public const int LOG_ID_CUSTOM = 1006;
    public const int LOG_ID_AB = 1007;
    public const int LOG_ID_LATENCY = 3000;

    private string? userId;
    private string? referrer;
    private string? store;
    private string? userGroup1;
    private string? userGroup2;
    private Dictionary<string, string> abInfo = [];
    private int userLevel;
    private int seq;

    /// <summary>The number of the next log. Reading it advances the counter.</summary>
    public int Seq => seq++;

    private static string LogsPath => $"/logs/v1.0/{ZorvMobileSdk.Instance.GetAppId()}/logs";

    public void SetUserId(string userId) => this.userId = userId;

    public void SetReferrer(string referrer) => this.referrer = referrer;

    public void SetStore(string store) => this.store = store;

    public void SetUserLevel(int userLevel) => this.userLevel = userLevel;

    public void SetUserGroup(string userGroup1, string userGroup2) => (this.userGroup1, this.userGroup2) = (userGroup1, userGroup2);

    /// <param name="abInfo">The ids of the player's A/B tests by event name. The logger keeps the dictionary itself.</param>
    public void SetAbInfo(Dictionary<string, string>? abInfo)
    {
        this.abInfo.Clear();
        if (abInfo is { Count: > 0 })
            this.abInfo = abInfo;
    }

    public void SendInstallLog(Texts? userData1, Numbers? userData2, ZorvCallback? callback) =>
        SendLog(LOG_ID_INSTALL, LogFieldType.Install, [], callback);

    public void SendStartLog(Texts? userData1, Numbers? userData2, ZorvCallback? callback) =>
        SendLog(LOG_ID_SESSION_START, LogFieldType.Start, new() { ["adid"] = "" }, callback);

    public void SendEndLog(Texts? userData1, Numbers? userData2, ZorvCallback? callback) =>
        SendLog(LOG_ID_SESSION_END, LogFieldType.End, [], callback);

    public void SendPurchaseLog(
        string goodsName, string goodsId, double price, string currencyCode, string? campaignId,
        Texts? userData1, Numbers? userData2, ZorvCallback? callback)
    {
        var purchase = new OrderedDictionary<string, object?>
        {
            ["goodscd"] = goodsId,
            ["goodsnm"] = goodsName,
            ["amount"] = price,
            ["currency"] = currencyCode,
        };
        AddIfGiven(purchase, "campaign", campaignId);
        SendLog(LOG_ID_PURCHASE, LogFieldType.Purchase, purchase, callback);
    }

    public void SendCustomLog(
        string name, string category, string? param1, string? param2, Numbers? values,
        Texts? userData1, Numbers? userData2, ZorvCallback? callback)
    {
        var custom = new OrderedDictionary<string, object?> { ["nm"] = name, ["category"] = category };
        AddIfGiven(custom, "param1", param1);
        AddIfGiven(custom, "param2", param2);
        AddIfGiven(custom, "evt", values is { Count: > 0 } ? values : null);
        SendLog(LOG_ID_CUSTOM, LogFieldType.Custom, custom, callback);
    }

    /// <summary>Sends nothing, and never calls back, unless the player takes part in a test of that event.</summary>
    public void SendAbLog(string eventName, double? value1, double? value2, ZorvCallback? callback)
    {
        if (!abInfo.TryGetValue(eventName, out string? testId))
            return;
        var ab = new OrderedDictionary<string, object?> { ["tid"] = testId, ["nm"] = eventName };
        AddIfGiven(ab, "value1", value1);
        AddIfGiven(ab, "value2", value2);
        SendLog(LOG_ID_AB, LogFieldType.AB, ab, callback);
    }

    public void SendLog(
        int logId, IReadOnlyDictionary<string, object?> additionalFields, Texts? userData1, Numbers? userData2, ZorvCallback? callback)
    {
        var now = DateTimeOffset.Now;
        var record = new OrderedDictionary<string, object?>
        {
            ["time"] = now.ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture),
            ["timezone"] = TimeZoneName(now.Offset),
            ["logid"] = logId,
            ["seq"] = Seq,
            ["__tm"] = "",
            [LogFieldType.Info] = LogDeviceInfo.ToDictionary(DescribeDevice()),
        };
        foreach (var (key, value) in additionalFields)
            record.Add(key, value);
        Post(new Dictionary<string, object?> { [LogFieldType.Log] = new[] { record } }, callback);
    }

    /// <summary>Posts an empty object to the log service.</summary>
    public void SendLogInternal(ZorvCallback? callback)
    {
        if (Session.Instance.IsReady())
            SendLogInternalWithSession([], callback);
        else
            SendLoginternalWithoutSession([], callback);
    }

    public void SendLogInternalWithSession(Dictionary<string, object?> document, ZorvCallback? callback) => Post([], callback);

    public void SendLoginternalWithoutSession(Dictionary<string, object?> document, ZorvCallback? callback) => Post([], callback);

    /// <returns>"UTC" followed by the offset, if there is one.</returns>
    internal static string TimeZoneName(TimeSpan offset) =>
        offset == TimeSpan.Zero ? "UTC" : string.Create(CultureInfo.InvariantCulture, $"UTC{(offset < TimeSpan.Zero ? '-' : '+')}{offset:hh\\:mm}");

    private void SendLog(int logId, string fieldType, OrderedDictionary<string, object?> field, ZorvCallback? callback) =>
        SendLog(logId, new Dictionary<string, object?> { [fieldType] = field }, null, null, callback);

    private LogDeviceInfo DescribeDevice()
    {
        var info = new LogDeviceInfo { @ref = referrer ?? "", ulv = userLevel, ug1 = userGroup1 ?? "", ug2 = userGroup2 ?? "" };
        info.uid = userId ?? info.uid;
        info.store = store ?? info.store;
        return info;
    }

    private static void Post(Dictionary<string, object?> body, ZorvCallback? callback) =>
        ZorvHttp.Instance.POST(LogsPath, JWTHeader.Create(AccessTokenType.Unknown), body, ZorvHttp.ReplyTo<ReplyCommon>(callback), UriType.API);

    private static void AddIfGiven(OrderedDictionary<string, object?> members, string key, object? value)
    {
        if (value != null)
            members[key] = value;
    }
}
