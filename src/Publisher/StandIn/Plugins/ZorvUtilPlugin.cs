using Engine;

namespace ZorvSDK.StandIn;

internal sealed class ZorvUtilPlugin : StandInPlugin
{
    public ZorvUtilPlugin()
    {
        Answer("getAdvertisingId", _ => new { adid = Device.Current.Id });
        Return("getTimeZoneOffset", _ => TimeZoneOffset);
    }

    /// <summary>As in "+02:00".</summary>
    public static string TimeZoneOffset => DateTimeOffset.Now.ToString("zzz", System.Globalization.CultureInfo.InvariantCulture);
}
