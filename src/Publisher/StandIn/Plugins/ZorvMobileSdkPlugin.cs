using Engine;
using ZorvSDK.Core;

namespace ZorvSDK.StandIn;

internal sealed class ZorvMobileSdkPlugin : StandInPlugin
{
    private string appKey = "";

    public ZorvMobileSdkPlugin(PlatformClient platform)
    {
        Do("initialize", call => appKey = call.Text(1));
        Ignore("setApplicationContext");
        Do("setAddress", call => platform.ApiUrl = FindEntry(call.Text(0), SdkEnvironment.Keys.API_URL) ?? platform.ApiUrl);
        Return("getDeviceId", _ => Device.Current.Id);
        Return("getAppSignature", _ => SignatureContainer.Wrap(appKey));
    }

    /// <param name="lines">Each is a key, "=" and the value in Base64.</param>
    /// <returns>Null if the entry is missing or empty.</returns>
    private static string? FindEntry(string lines, string key) => lines.Split('\n')
        .Select(line => line.Split('=', 2))
        .Where(entry => entry[0] == key && entry[1].Length > 0)
        .Select(entry => Utils.Base64Decode(entry[1]))
        .FirstOrDefault();
}
