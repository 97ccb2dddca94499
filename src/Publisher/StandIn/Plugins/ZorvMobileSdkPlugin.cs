using Engine;
using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

internal sealed class ZorvMobileSdkPlugin : StandInPlugin
{
    private string? signature;

    public ZorvMobileSdkPlugin(PlatformClient platform)
    {
        string appKey = "";
        Do("initialize", call => (appKey, signature) = (call.Text(1), null));
        Ignore("setApplicationContext");
        Do("setAddress", call => platform.ApiUrl = FindEntry(call.Text(0), SdkEnvironment.Keys.API_URL) ?? platform.ApiUrl);
        Return("getDeviceId", _ => Device.Current.Id);
        Return("getAppSignature", _ => signature ??= SignatureContainer.Wrap(appKey));
    }

    /// <param name="lines">Each is a key, "=" and the value in Base64.</param>
    /// <returns>Null if the entry is missing or empty.</returns>
    private static string? FindEntry(string lines, string key) => lines.Split('\n')
        .Select(line => line.Split('=', 2))
        .Where(entry => entry[0] == key && entry[1].Length > 0)
        .Select(entry => Utils.Base64Decode(entry[1]))
        .FirstOrDefault();
}
