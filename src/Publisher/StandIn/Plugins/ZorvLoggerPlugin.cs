namespace ZorvSDK.StandIn;

/// <summary>Accepts the logs and keeps none: nothing leaves the machine.</summary>
internal sealed class ZorvLoggerPlugin : StandInPlugin
{
    public ZorvLoggerPlugin()
    {
        Ignore("setUserId", "setUserLevel", "setStore", "setReferrer", "setUserGroup", "setAbInfo");
        Return("setConfiguration", _ => true);
        Acknowledge(
            "sendInstallLog", "sendStartLog", "sendEndLog", "sendPurchaseLog", "sendCustomLog", "sendAbLog", "sendLatencyLog",
            "sendCampaignViewLog", "sendCampaignClickLog");
    }
}
