namespace ZorvSDK.StandIn;

internal sealed class ZorvConfigurationPlugin : ConfigurationPlugin;
