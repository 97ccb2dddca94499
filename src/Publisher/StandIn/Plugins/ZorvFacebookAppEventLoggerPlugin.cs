namespace ZorvSDK.StandIn;

/// <summary>Accepts the events and keeps none.</summary>
internal sealed class ZorvFacebookAppEventLoggerPlugin : StandInPlugin
{
    public ZorvFacebookAppEventLoggerPlugin()
    {
        Ignore("activateApp", "deactivateApp");
        Acknowledge("logPurchase", "logEvent");
    }
}
