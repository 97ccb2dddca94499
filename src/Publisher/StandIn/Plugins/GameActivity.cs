namespace ZorvSDK.StandIn;

/// <summary>The game's own activity on the device, which has the support form.</summary>
internal sealed class GameActivity : StandInPlugin
{
    public GameActivity(IDeviceUI ui) => Do("CallHelpDesk", _ => ui.ShowHelpDesk());
}
