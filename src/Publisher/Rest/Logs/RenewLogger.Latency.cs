using Brask.Pellam;
using Newtonsoft.Json.Linq;
using Pinger;
using ZorvSDK.Base;

namespace ZorvSDK.Core;

// The latency log: where the device is, which server to measure, the measurement, the log.
public sealed partial class RenewLogger
{
    private const string UnknownValue = "unknown";

    public void SendLatencyLog(ZorvCallback? callback)
    {
        string? server = ZorvMobileSdk.Instance.GetEnvironment()?.GetValueOrDefault(SdkEnvironment.Keys.LATENCY_SERVER_URL);
        if (Utils.NetworkConnectionType() is "none" or UnknownValue)
            FailLatencyLog("Network status off", callback);
        else if (!ServiceAddress.IsSafe(server))
            FailLatencyLog("Not set latency server url", callback);
        else
            Ask<Place>("geolocations/v1.0/me?country=&city=", "Not found location", callback, place =>
                Ask<Target>(server, "Not found latency server", callback, target => Measure(place, target, callback)));
    }

    private void Measure(Place place, Target target, ZorvCallback? callback)
    {
        // It would ignore a second measurement, and with it the callback.
        if (PingManager.Instance.IsRunningCorutine)
        {
            FailLatencyLog("Latency is already being measured", callback);
            return;
        }
        PingManager.Instance.checkPing(target.Uri, target.HasPing, target.HasHttpPing, times => SendLog(LOG_ID_LATENCY, LogFieldType.Latency, new()
        {
            ["sdkver"] = ZorvMobileSdk.Instance.GetSdkVersion(),
            ["network"] = Utils.NetworkConnectionType(),
            ["target"] = target.RegionCode,
            ["country"] = place.Country,
            ["city"] = place.City ?? UnknownValue,
            ["pingvalue"] = times[PingManager.PingKey],
            ["httpvalue"] = times.GetValueOrDefault(PingManager.HttpPingKey, -1),
            ["telecom"] = UnknownValue,
        }, callback));
    }

    private static void Ask<T>(string path, string complaint, ZorvCallback? callback, Action<T> next) where T : ReplyRecord, new() =>
        ZorvHttp.Instance.GET(path, JWTHeader.Create(AccessTokenType.Unknown), uriType: UriType.API, action: ZorvHttp.ReplyTo<T>(reply =>
        {
            if (reply.Data is T answer)
                next(answer);
            else
                FailLatencyLog(complaint, callback);
        }));

    private static void FailLatencyLog(string message, ZorvCallback? callback) =>
        callback?.Invoke(Reply.Build(Error.Build(ErrorDomain.ZORVLOGGER_SEND_LATENCY_LOG, 0, message)));

    private sealed class Place : ReplyRecord
    {
        [ReplyKey("country", Required = true)] public string Country { get; set; } = "";
        [ReplyKey("city", ValueKind.OrNull)] public string? City { get; set; }
    }

    /// <summary>One server of the latency server's list, picked at random.</summary>
    private sealed class Target : ReplyRecord
    {
        public Uri Uri { get; private set; } = null!;

        [ReplyKey("region_code", Required = true)] public string RegionCode { get; set; } = "";

        public bool HasPing { get; private set; }

        public bool HasHttpPing { get; private set; }

        public override IHttpMessageBody LoadObjectFromJson(JToken json)
        {
            var servers = (JArray)json.AsObject().Require("target_server_list");
            var server = servers[Random.Shared.Next(servers.Count)].AsObject();
            Uri = new Uri(server.Require("url").AsText());
            // Their presence counts: false asks for the measurement too.
            HasPing = server["ping"]?.Type == JTokenType.Boolean;
            HasHttpPing = server["http_ping"]?.Type == JTokenType.Boolean;
            return base.LoadObjectFromJson(server);
        }
    }
}
