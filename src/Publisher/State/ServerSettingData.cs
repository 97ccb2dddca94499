namespace ZorvSDK.Core;

public class ServerSettingData : IServerSettingData
{
    public double ChannelPingTimeIntervalSeconds { get; set; } = 30;

    public double ChannelPingTimeoutSeconds { get; set; } = 30;
}
