using Engine;

namespace ZorvSDK.StandIn;

/// <summary>Knows one device: this one.</summary>
internal sealed class ZorvSecondaryAuthPlugin : StandInPlugin
{
    public ZorvSecondaryAuthPlugin()
    {
        Return("getDeviceId", _ => Device.Current.Id);
        Answer("registerDevice", _ => new { device_id = Device.Current.Id });
        Answer("getDevices", _ => new { devices = (object[])[ThisDevice()] });
        Answer("startSecondaryAuthAuthentication", _ => new { session_id = "stand-in-session" });
        Answer("finishSecondaryAuthAuthentication", _ => new { token = "stand-in-token", auth_type = "device", status = "accepted" });
        Acknowledge("authenticateDevice", "unregisterDevice", "updateDeviceAlias");
    }

    private static object ThisDevice() => new
    {
        device_id = Device.Current.Id,
        device_type = "desktop",
        description = "Sarvik",
        device_status = "registered",
        last_changed = "2030-03-10T12:00:00Z",
        registered = "2030-03-10T12:00:00Z",
    };
}
