namespace ZorvSDK.StandIn;

internal sealed class ZorvFacebookSdkPlugin : StandInPlugin
{
    public ZorvFacebookSdkPlugin() => Ignore("initialize");
}
