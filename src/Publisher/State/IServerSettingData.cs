namespace ZorvSDK.Core;

/// <summary>The channel's ping times, which the remote configuration can change.</summary>
public interface IServerSettingData
{
    double ChannelPingTimeIntervalSeconds { get; set; }

    double ChannelPingTimeoutSeconds { get; set; }
}
