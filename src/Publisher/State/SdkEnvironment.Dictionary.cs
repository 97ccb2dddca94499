using System.Globalization;
using Brask.Pellam;

namespace ZorvSDK.Core;

// The environment as a dictionary of texts.
public sealed partial class SdkEnvironment
{
    private static readonly OrderedDictionary<string, Rule> Rules = new()
    {
        [Keys.ID_TYPE] = new(text => IdTypeValues.isValidValue(text.ToLowerInvariant()), "is invalid id type", (e, text) => e.IdType = text),
        [Keys.CONFIGURATION_SERVER_URL] = Address((e, text) => e.ConfigurationServerUrl = text),
        [Keys.LOGIN_WEB_URL] = Address((e, text) => e.LoginWebUrl = text),
        [Keys.API_URL] = Address((e, text) => e.ApiUrl = text),
        [Keys.PLAYZORV_APP_ID] = Text((e, text) => e.PlayzorvAppId = text),
        [Keys.API_GATE_TIMEOUT] = Timeout((e, ms) => e.ApiGateTimeout = ms),
        [Keys.API_GATE_MAP_LOG_TIMEOUT] = Timeout((e, ms) => e.ApiGateMapLogTimeout = ms),
        [Keys.REFUND_CONTACT_URL] = Text((e, text) => e.RefundContactUrl = text),
        [Keys.REFUND_CONTACT_URL_SSO_ENABLED] = Flag((e, on) => e.RefundContactUrlSsoEnabled = on),
        [Keys.PG_ID] = new(text => text is "1" or "2" or "3" or "4", "must be 1 or 2 or 3 or 4", (e, text) => e.PgId = ParseInt(text)),
        [Keys.ONESTORE_AID] = Text((e, text) => e.OneStoreAID = text),
        [Keys.ONESTORE_TEST_PAYMENT] = Flag((e, on) => e.OneStoreTestPayment = on),
        [Keys.STORE_APP_URL] = Text((e, text) => e.StoreAppUrl = text),
        [Keys.STORE_WEB_URL] = Text((e, text) => e.StoreWebUrl = text),
        [Keys.ENABLE_LOG] = Flag((e, on) => e.EnableLog = on),
        [Keys.ENABLE_SDK_MAP_CUSTOM_LOG] = Flag((e, on) => e.EnableSdkMapCustomLog = on),
        [Keys.ENABLE_MAP_LOG] = Flag((e, on) => e.EnableMapLog = on),
        [Keys.STORE_TYPE] = new(text => StoreTypeValues.isValidValue(text.ToLowerInvariant()), "is invalid store type", (e, text) => e.StoreType = text),
        [Keys.LATENCY_SERVER_URL] = Address((e, text) => e.LatencyServerUrl = text),
        [Keys.NOTCH_SCREEN] = Flag((e, on) => e.NotchScreen = on),
    };

    private static readonly HashSet<string> RemotelySetKeys =
    [
        Keys.API_GATE_TIMEOUT, Keys.API_GATE_MAP_LOG_TIMEOUT, Keys.REFUND_CONTACT_URL, Keys.REFUND_CONTACT_URL_SSO_ENABLED,
        Keys.PG_ID, Keys.STORE_APP_URL, Keys.ONESTORE_AID, Keys.LATENCY_SERVER_URL, Keys.ONESTORE_TEST_PAYMENT,
    ];

    /// <summary>Every key but "notch_screen".</summary>
    public Dictionary<string, string?> GetEnvironment() => new()
    {
        [Keys.CONFIGURATION_SERVER_URL] = ConfigurationServerUrl,
        [Keys.API_URL] = ApiUrl,
        [Keys.LOGIN_WEB_URL] = LoginWebUrl,
        [Keys.PLAYZORV_APP_ID] = PlayzorvAppId,
        [Keys.API_GATE_TIMEOUT] = $"{ApiGateTimeout}",
        [Keys.API_GATE_MAP_LOG_TIMEOUT] = $"{ApiGateMapLogTimeout}",
        [Keys.REFUND_CONTACT_URL] = RefundContactUrl,
        [Keys.REFUND_CONTACT_URL_SSO_ENABLED] = $"{RefundContactUrlSsoEnabled}",
        [Keys.PG_ID] = $"{PgId}",
        [Keys.ONESTORE_AID] = OneStoreAID,
        [Keys.ONESTORE_TEST_PAYMENT] = $"{OneStoreTestPayment}",
        [Keys.STORE_APP_URL] = StoreAppUrl,
        [Keys.STORE_WEB_URL] = StoreWebUrl,
        [Keys.ENABLE_LOG] = $"{EnableLog}",
        [Keys.ENABLE_SDK_MAP_CUSTOM_LOG] = $"{EnableSdkMapCustomLog}",
        [Keys.ENABLE_MAP_LOG] = $"{EnableMapLog}",
        [Keys.ID_TYPE] = IdType,
        [Keys.STORE_TYPE] = StoreType,
        [Keys.LATENCY_SERVER_URL] = LatencyServerUrl,
    };

    /// <summary>Applies all entries, or none if any is invalid. Each invalid one goes to the debug log.</summary>
    public bool SetEnvironment(IReadOnlyDictionary<string, string?> environment)
    {
        var problems = environment.Select(entry => FindProblem(entry.Key, entry.Value ?? "")).OfType<string>().ToList();
        problems.ForEach(Utils.DebugLog);
        if (problems.Count > 0)
            return false;

        foreach (var (key, value) in environment)
            Rules[key].Apply(this, value!);
        return true;
    }

    /// <summary>Applies the custom data of the remote configuration. An invalid entry loses only itself.</summary>
    public void SetEnvironmentWithCustomData(IReadOnlyDictionary<string, string?> customData)
    {
        foreach (var (key, value) in customData)
        {
            if (key == Keys.ENABLE_LOG)
                m_InternalEnableLog |= IsAccessCode(value);
            else if (key == "use_map_log")
                EnableMapLog |= IsAccessCode(value);
            else if (key == "use_private_custom_log")
                EnableSdkMapCustomLog |= IsAccessCode(value);
            else if (value != null && RemotelySetKeys.Contains(key))
                SetEnvironment(new Dictionary<string, string?> { [key] = value });
        }
    }

    private static bool IsAccessCode(string? value) => ENABLE_LOG_HIDDEN_KEY.Length > 0 && value?.Trim() == ENABLE_LOG_HIDDEN_KEY;

    private static string? FindProblem(string key, string value)
    {
        if (!Rules.TryGetValue(key, out var rule))
            return $"'{key}' is invalid key";
        return rule.Passes(value) ? null : $"The value of '{key}' {rule.Complaint}";
    }

    private static Rule Text(Action<SdkEnvironment, string> set) => new(text => text.Length > 0, "can not be empty", set);

    private static Rule Address(Action<SdkEnvironment, string> set) =>
        new(ServiceAddress.IsSafe, "can not be empty and must be an HTTPS address", set);

    private static Rule Flag(Action<SdkEnvironment, bool> set) =>
        new(text => text.ToLowerInvariant() is "true" or "false", "must be true or false", (e, text) => set(e, bool.Parse(text)));

    private static Rule Timeout(Action<SdkEnvironment, int> set) => new(
        text => int.TryParse(text, CultureInfo.InvariantCulture, out int ms) && ms >= DEFAULT_MIN_TIMEOUT,
        $"must be {DEFAULT_MIN_TIMEOUT} or more integer",
        (e, text) => set(e, ParseInt(text)));

    private static int ParseInt(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>How the value of one key is checked and stored.</summary>
    private sealed record Rule(Func<string, bool> Passes, string Complaint, Action<SdkEnvironment, string> Apply);
}
