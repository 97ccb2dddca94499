namespace ZorvSDK.StandIn;

/// <summary>Accepts everything and notifies nobody: a desktop shows no push messages.</summary>
internal sealed class ZorvPushPlugin : StandInPlugin
{
    private const string Token = "stand-in-device-token";

    public ZorvPushPlugin()
    {
        Return("getDeviceToken", _ => Token);
        Return("getNotification", _ => "{}");
        Answer("getDeviceTokenInfo", _ => new { device_token = Token, push_provider_code = "gcm", options = new { } });
        Acknowledge(
            "registerDeviceToken", "unregisterDeviceToken", "updateDeviceTokenOptions", "registerLocalNotificationWithInterval",
            "registerLocalNotificationWithCalendar", "unregisterLocalNotification");
    }
}
