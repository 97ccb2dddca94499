using ZorvSDK.Base;

namespace ZorvSDK.Core;

/// <summary>What the SDK knows about itself during this run.</summary>
public sealed class SdkData : ServerSettingData
{
    private SdkData()
    {
    }

    public static SdkData Instance { get; } = new();

    /// <summary>Until it is set, the bridge refuses most calls.</summary>
    public bool IsInitialized { get; set; }

    public string? AppId { get; set; }

    public string? AppSignature { get; set; }

    public string? AppVersion { get; set; }

    public string? DeviceId { get; set; }

    /// <summary>The provider of the last REST sign-in.</summary>
    public AuthProviderCode LastLoggedInAuthProviderCode { get; set; }

    public SdkEnvironment Environment { get; set; } = new();

    public void SetServerSettingData(IServerSettingData data)
    {
        ChannelPingTimeIntervalSeconds = data.ChannelPingTimeIntervalSeconds;
        ChannelPingTimeoutSeconds = data.ChannelPingTimeoutSeconds;
    }
}
