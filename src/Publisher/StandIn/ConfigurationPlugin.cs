using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

/// <summary>The remote configuration, which two classes of the device SDK offer: no fields, and the game can be played.</summary>
internal abstract class ConfigurationPlugin : StandInPlugin
{
    private string serverUrl = "";

    protected ConfigurationPlugin()
    {
        Do("setConfigurationServerUrl", call => serverUrl = call.Text(0));
        Return("getConfigurationServerUrl", _ => serverUrl);
        Acknowledge("getConfiguration");
        Answer("getMaintenanceInfo", _ => new { service_status = RenewConfigurationManager.ServiceStatus.Playable });
        Answer("showMaintenanceInfo", _ => new { service_status = RenewConfigurationManager.ServiceStatus.Playable });
    }
}
