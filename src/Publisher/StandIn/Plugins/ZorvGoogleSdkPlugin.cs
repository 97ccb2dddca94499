namespace ZorvSDK.StandIn;

internal sealed class ZorvGoogleSdkPlugin : StandInPlugin
{
    public ZorvGoogleSdkPlugin() => Ignore("initialize", "setGooglePlayEnabled");
}
