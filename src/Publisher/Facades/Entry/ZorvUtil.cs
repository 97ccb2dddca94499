using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>Facts about the device. They are available before the SDK is initialised.</summary>
public sealed class ZorvUtil : SdkSingleton<ZorvUtil>
{
    public void GetAdvertisingId(ZorvCallback? callback) => Send(
        Request<ReplyGetAdvertisingId>(ErrorDomain.ZORVUTIL_GET_ADVERTISING_ID, callback), "getAdvertisingId", needsSdkInitialized: false);

    public string? GetTimeZoneOffset() =>
        Query(Request(ErrorDomain.GET_TIME_ZONE_OFFSET), () => CallJavaMethod<string>("getTimeZoneOffset"), needsSdkInitialized: false);
}
