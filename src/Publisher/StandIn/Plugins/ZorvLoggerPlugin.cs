namespace ZorvSDK.StandIn;

/// <summary>Accepts the logs and keeps none: nothing leaves the machine.</summary>
internal sealed class ZorvLoggerPlugin : StandInPlugin
{
    public ZorvLoggerPlugin()
    {
        Ignore("setUserId", "setUserLevel", "setStore");
        Acknowledge("sendInstallLog", "sendStartLog", "sendEndLog", "sendPurchaseLog");
    }
}
