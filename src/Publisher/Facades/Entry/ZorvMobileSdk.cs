/*
 * Starts the device SDK, and gives it the platform's addresses and its environment. Initialize
 * checks its three texts, stores them in part in SdkData and sets IsInitialized from the outcome.
 * Address calls may come earlier: ExecuteWithContext first supplies the application context, which
 * androidContextAvailability remembers. Both SetAddress overloads end in the dictionary one, which
 * filters the addresses, copies two of them to SdkData and sends all as one text.
 */
using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>The SDK's entry: it initialises the device SDK and tells it where the platform is.</summary>
public sealed partial class ZorvMobileSdk() : ConfigurationFacade<ZorvMobileSdk>(new ConfigurationDomains(
    SetServerUrl: ErrorDomain.SET_CONFIGURATION_SERVER_URL,
    GetServerUrl: ErrorDomain.GET_CONFIGURATIONSERVER_URL,
    GetConfiguration: ErrorDomain.GET_CONFIGURATION_DEPRECATED,
    GetMaintenanceInfo: ErrorDomain.GET_MAINTENANCE_INFO_DEPRECATED,
    ShowMaintenanceInfo: ErrorDomain.SHOW_MAINTENANCE_INFO_DEPRECATED))
{
    private const string AccountWebUrlKey = "account_web_url";

    /// <summary>
    /// These keys matter twice: their values must pass SdkEnvironment.Accepts, and at least one of
    /// them must remain filled.
    /// </summary>
    private static readonly string[] AddressKeys = [SdkEnvironment.Keys.API_URL, SdkEnvironment.Keys.LOGIN_WEB_URL, AccountWebUrlKey];

    /// <summary>
    /// True once the device SDK has its context, through Initialize or setApplicationContext.
    /// Nothing in this class sets it back.
    /// </summary>
    private bool androidContextAvailability;

    /// <summary>
    /// Lives in SdkData and not in this object, so it is shared with whatever reads SdkData.
    /// </summary>
    public bool IsInitialized
    {
        get => SdkData.Instance.IsInitialized;
        set => SdkData.Instance.IsInitialized = value;
    }

    public string GetSdkVersion() => Settings.EnginePackageVersion;

    public string? GetAppVersion() => SdkData.Instance.AppVersion;

    public string? GetAppId() => SdkData.Instance.AppId;

    public string? GetDeviceId() => SdkData.Instance.DeviceId;

    /// <summary>
    /// Returns whether the whole body ran; all three texts must be non-empty.
    /// </summary>
    public bool Initialize(string targetAppId, string appSignature, string appVersion)
    {
        Console.WriteLine($"Initialize[appId={targetAppId}, appVersion={appVersion}, sdkVersion={GetSdkVersion()}, sdkType=Plugin]");
        var request = Request(ErrorDomain.INITIALIZE);
        request.Param(targetAppId).NotEmptyString();
        request.Param(appSignature).NotEmptyString();
        request.Param(appVersion).NotEmptyString();

        // The outcome is both stored and returned, so a failed second attempt turns an earlier
        // true into false.
        return IsInitialized = Execute(request, needsSdkInitialized: false, body: () =>
        {
            SdkData.Instance.AppId = targetAppId;
            SdkData.Instance.AppVersion = appVersion;
            CallJavaMethod("initialize", targetAppId, appSignature, appVersion);
            SdkData.Instance.DeviceId = CallJavaMethod<string>("getDeviceId");
            // Comes last: if a device call above throws, the flag keeps its value, and a later
            // call can still supply the context.
            androidContextAvailability = true;
        });
    }

    public void SetAddress(ServerAddressInfo addressInfo)
    {
        var request = Request(ErrorDomain.SET_ADDRESS);
        request.Param(addressInfo);
        Execute(request, needsSdkInitialized: false, body: () =>
        {
            var addresses = new Dictionary<string, string?>
            {
                [SdkEnvironment.Keys.API_URL] = addressInfo.ApiDomain,
                [SdkEnvironment.Keys.LOGIN_WEB_URL] = addressInfo.LoginWebDomain,
                [AccountWebUrlKey] = addressInfo.AccountWebDomain,
            };
            // Checks the raw values, so that three empty ones end here before a second request is
            // made.
            RequireAnyAddress(addresses);
            // A Dictionary argument picks the other overload, which makes a request of its own and
            // filters the values.
            SetAddress(addresses);
        });
    }

    /// <summary>An address that is empty or unsafe is sent as an empty text, which keeps the old one.</summary>
    public void SetAddress(IReadOnlyDictionary<string, string?> addressInfo)
    {
        var request = Request(ErrorDomain.SET_ADDRESS);
        request.Param(addressInfo);
        ExecuteWithContext(request, () =>
        {
            // Builds a new dictionary and leaves the caller's as it is. Values under keys outside
            // AddressKeys pass unchanged. For example, with a refused API address and an accepted
            // login address, the first becomes "" and the second stays.
            var addresses = addressInfo.ToDictionary(
                entry => entry.Key,
                entry => !AddressKeys.Contains(entry.Key) || SdkEnvironment.Accepts(entry.Value) ? entry.Value : "");
            // Runs after the filter, so refused addresses count as missing. It throws before
            // anything is stored or sent.
            RequireAnyAddress(addresses);
            SdkData.Instance.Environment.ApiUrl = addresses.GetValueOrDefault(SdkEnvironment.Keys.API_URL);
            SdkData.Instance.Environment.LoginWebUrl = addresses.GetValueOrDefault(SdkEnvironment.Keys.LOGIN_WEB_URL);
            CallJavaMethod("setAddress", Utils.StringDictionaryToString(addresses));
        });
    }

    /// <summary>Removes "notch_screen" from the caller's dictionary: the device SDK doesn't know that key.</summary>
    public bool SetEnvironment(IDictionary<string, string?>? environment) =>
        QueryBool(Request(ErrorDomain.SET_ENVIRONMENT), needsSdkInitialized: false, body: () =>
        {
            // Must precede the Write below, or the key would still be in the text sent.
            environment?.Remove(SdkEnvironment.Keys.NOTCH_SCREEN);
            // Null counts as success, without a device call.
            return environment is null || CallJavaMethod<bool>("setEnvironment", SdkJson.Write(environment));
        });

    public Dictionary<string, string?>? GetEnvironment() => Query(
        Request(ErrorDomain.GET_ENVIRONMENT),
        () => Utils.JsonToStringDictionary(CallJavaMethod<string>("getEnvironment")),
        needsSdkInitialized: false);

    /// <summary>Gives the device SDK its application context, unless it has one. A failure is thrown.</summary>
    public void setApplicationContext()
    {
        // Initialize sets the flag too, so no second call follows it.
        if (androidContextAvailability)
            return;
        CallJavaMethod("setApplicationContext");
        androidContextAvailability = true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        // Starts each new instance as not initialised, but only where IsInstance holds; any other
        // object must not reset the shared flag.
        if (IsInstance)
            IsInitialized = false;
    }

    /// <summary>Runs a body that works without initialisation once the device SDK has its context.</summary>
    private void ExecuteWithContext(ApiManager request, Action body, bool needsSdkInitialized = false) =>
        Execute(request, setApplicationContext + body, needsSdkInitialized);

    /// <summary>
    /// Looks at the three address keys only: a dictionary with nothing but other keys throws, while
    /// one filled address among them is enough.
    /// </summary>
    private static void RequireAnyAddress(Dictionary<string, string?> addresses)
    {
        if (AddressKeys.All(key => string.IsNullOrEmpty(addresses.GetValueOrDefault(key))))
            throw new ArgumentException("AddressInfo can not be empty.");
    }

    /// <summary>
    /// One of the three must be filled; the others may stay null.
    /// </summary>
    public sealed class ServerAddressInfo
    {
        public string? ApiDomain { get; set; }

        public string? LoginWebDomain { get; set; }

        public string? AccountWebDomain { get; set; }
    }
}
