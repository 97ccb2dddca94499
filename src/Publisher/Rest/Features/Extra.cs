using ZorvSDK.Core;

namespace ZorvSDK.Base;

/// <summary>What <see cref="ZorvExtra"/> asks the device, asked at the platform itself.</summary>
internal sealed class Extra
{
    private const string ReportsPath = "/reports/v1.0/session/reports";

    /// <summary>Answers the request of the bridge that waits under that callback id.</summary>
    /// <param name="requestParams">The parameters of <see cref="ZorvExtra.Report"/> under their names.</param>
    public void Report(string callbackId, Dictionary<string, object?> requestParams) =>
        ZorvHttp.Instance.POST(ReportsPath, Header(), Flatten(requestParams), ResultText.ForRequest(callbackId), UriType.API);

    /// <inheritdoc cref="Report"/>
    public void GetReportingState(string callbackId, Dictionary<string, object?> requestParams) => ZorvHttp.Instance.GET(
        $"{ReportsPath}/restricted", Header(), Flatten(requestParams),
        ResultText.ForRequest(callbackId, answer => answer.AsObject()["restriction_code"] is { } code ? new { result = code.FindInt() ?? 0 } : new object()),
        UriType.API);

    /// <param name="requestParams">Has no effect: the platform goes by the network address.</param>
    public void GetGeoLocation(ZorvCallback? callback, Dictionary<string, object?>? requestParams) =>
        ZorvHttp.Instance.GET("geolocations/v1.0/me?country=&city=", Header(), ZorvHttp.ReplyTo<ReplyGetGeoLocation>(callback), UriType.API);

    /// <summary>The platform takes the numbers and the entries of the three dictionaries side by side.</summary>
    /// <exception cref="ArgumentException">A key occurs twice.</exception>
    private static OrderedDictionary<string, object?> Flatten(Dictionary<string, object?> requestParams)
    {
        var flat = new OrderedDictionary<string, object?>();
        foreach (string key in (string[])["categoryType", "actorType", "channelId"])
            flat.Add(key, requestParams[key]);
        foreach (string key in (string[])["reporterInfo", "abuserInfo", "extraData"])
        {
            foreach (var (name, value) in requestParams.GetValueOrDefault(key) as Dictionary<string, string> ?? [])
                flat.Add(name, value);
        }
        return flat;
    }

    private static JWTHeader Header() => JWTHeader.Create(AccessTokenType.Unknown);
}
