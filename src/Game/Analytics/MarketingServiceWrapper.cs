using Engine;

/// <summary>The marketing service.</summary>
public sealed class MarketingServiceWrapper : Component
{
    private const string DeviceIdKey = "PLAYER_PREFS_ANDROID_DEV_DEVICE_ID_KEY";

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
}
