namespace ZorvSDK.Core;

/// <summary>The default ping times.</summary>
public sealed class ServerSettingDataByIOSPlugin : ServerSettingData;
