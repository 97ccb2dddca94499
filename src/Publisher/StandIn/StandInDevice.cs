using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

/// <summary>
/// Stands in for the publisher's device SDK. The local server keeps its accounts and orders; no real provider and no
/// real money are involved.
/// </summary>
public sealed class StandInDevice : IDeviceSdk
{
    private readonly Dictionary<string, StandInPlugin> plugins;

    /// <summary>Null while the game plays on a server that isn't its own.</summary>
    public static ISavedAccounts? SavedAccounts { get; set; }

    /// <summary>
    /// The data folder with the identities from before each server had its own, if there are any. Every server on which the
    /// player was then knows them.
    /// </summary>
    public static string? EarlierIdentities { get; set; }

    public StandInDevice(IDeviceUI ui)
    {
        var platform = new PlatformClient();
        var accounts = new DeviceAccounts(platform, ui);
        StandInPlugin[] all =
        [
            new ZorvMobileSdkPlugin(platform),
            new ZorvAuthPlugin(accounts),
            new ZorvPaymentV2Plugin(platform, accounts, ui),
            new ZorvPaymentPlugin(),
            new ZorvLoggerPlugin(),
            new ZorvFacebookSdkPlugin(),
            new ZorvUtilPlugin(),
            new ZorvFacebookAuthPlugin(accounts),
            new ZorvFacebookAppEventLoggerPlugin(),
            new ZorvGoogleSdkPlugin(),
            new ZorvGoogleAuthPlugin(accounts),
            new ZorvPushPlugin(),
            new ZorvBackupAuthPlugin(),
            new ZorvSecondaryAuthPlugin(),
            new ZorvUserPlugin(accounts),
            new ZorvCampaignPlugin(),
            new ZorvConfigurationPlugin(),
            new GameActivity(ui),
            .. StatelessPlugin.All,
        ];
        plugins = all.ToDictionary(plugin => $"{AndroidJavaClass.Package}.{plugin.Name}");
    }

    public object? CallStatic(string className, string methodName, object?[] args) =>
        plugins.GetValueOrDefault(className)?.Find(methodName) is { } method
            ? method(new DeviceCall(args))
            : throw new MissingMethodException(className, methodName);
}
