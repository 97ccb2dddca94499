using Brask;
using Brask.Pellam;
using Brask.Pellam.Services;
using Engine;

/// <summary>Holds the marketing service's settings, which the boot scene fills in, and starts the service.</summary>
public sealed class MarketingServiceWrapper : Component
{
    private const string DeviceIdKey = "PLAYER_PREFS_ANDROID_DEV_DEVICE_ID_KEY";

    public string AppID = "";
    public string ProductionKey = "";
    public string DevelopmentKey = "";
    public string AppVersion = "";

    private bool initialized;

    public static string DeviceId { get; private set; } = "";

    public static void RegisterDeviceId()
    {
        if (!Prefs.Has(DeviceIdKey))
        {
            Prefs.SetText(DeviceIdKey, Guid.NewGuid().ToString());
            Prefs.Save();
        }
        DeviceId = Prefs.GetText(DeviceIdKey);
    }

    public static void InitializeMarketingService()
    {
        if (ServiceLocator.Get<MarketingServiceWrapper>() is { } wrapper)
            wrapper.ConfigureOnce();
        else
            LogManager.LogError("The scene has no MarketingServiceWrapper");
    }

    /// <summary>A second start only updates the user.</summary>
    public static void StartMarketingService(string userId)
    {
        InitializeMarketingService();
        Dictionary<string, string> attributes = new() { ["adid"] = AttributionService.AdId };
        MarketingService.DeviceId = DeviceId;
        if (MarketingService.HasStarted)
            MarketingService.SetUser(userId, attributes);
        else
            MarketingService.Start(userId, attributes);
        MarketingService.RefreshContent();
    }

    protected override void OnCreate() => ServiceLocator.Register(this);

    protected override void OnStart() => Object.Persist();

    private void ConfigureOnce()
    {
        if (initialized)
            return;
        if (AppVersion.Length > 0)
            MarketingService.AppVersion = AppVersion;
        if (AppID.Length == 0 || ProductionKey.Length == 0 || DevelopmentKey.Length == 0)
            LogManager.LogError("MarketingServiceWrapper needs its AppID, ProductionKey and DevelopmentKey");
#if DEBUG
        MarketingService.Configure(AppID, DevelopmentKey);
#else
        MarketingService.Configure(AppID, ProductionKey);
#endif
        initialized = true;
    }
}
