using Engine;

namespace ZorvSDK.Core;

/// <summary>The device and the player, as every log describes them. Its properties are the JSON's members.</summary>
public sealed class LogDeviceInfo
{
    public string os { get; set; } = Device.Current.Platform;
    public string osver { get; set; } = Device.Current.System;
    public string did { get; set; } = SdkData.Instance.DeviceId ?? "";
    public string md { get; set; } = Device.Current.Model;
    public string ctver { get; set; } = SdkData.Instance.AppVersion ?? "";
    public string country { get; set; } = Device.Current.Country;
    public string store { get; set; } = SdkData.Instance.Environment.StoreType;

    /// <summary>The referrer.</summary>
    public string @ref { get; set; } = "";

    public string uid { get; set; } = Session.Instance.UserId ?? "";
    public string oauth { get; set; } = SdkData.Instance.LastLoggedInAuthProviderCode.WireName();

    /// <summary>The player's level.</summary>
    public int ulv { get; set; }

    public string ug1 { get; set; } = "";
    public string ug2 { get; set; } = "";

    public static Dictionary<string, object?> ToDictionary() => ToDictionary(new LogDeviceInfo());

    internal static Dictionary<string, object?> ToDictionary(LogDeviceInfo info) =>
        typeof(LogDeviceInfo).GetProperties().ToDictionary(member => member.Name, member => member.GetValue(info));
}
