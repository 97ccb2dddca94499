using System.Globalization;
using Newtonsoft.Json.Linq;

namespace ZorvSDK.Core;

/// <summary>The ping times of a remote configuration, which gives them as texts in milliseconds.</summary>
public sealed class ServerSettingDataByJsonData : ServerSettingData
{
    public ServerSettingDataByJsonData(JToken json)
    {
        ChannelPingTimeIntervalSeconds = Seconds(json["time_interval_channel_ping"]) ?? ChannelPingTimeIntervalSeconds;
        ChannelPingTimeoutSeconds = Seconds(json["cli_gate_channel_timeout"]) ?? ChannelPingTimeoutSeconds;
    }

    private static double? Seconds(JToken? milliseconds) =>
        milliseconds is null ? null : double.Parse(milliseconds.AsText(), CultureInfo.InvariantCulture) / 1000;
}
