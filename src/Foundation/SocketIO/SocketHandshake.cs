using Newtonsoft.Json;

namespace Brask.SocketIO;

/// <summary>The data of the server's first frame.</summary>
/// <param name="MaxPayload">The longest frame that the server accepts, in bytes.</param>
public sealed record SocketHandshake(
    [property: JsonProperty("sid")] string Sid,
    [property: JsonProperty("pingInterval")] int PingIntervalMs,
    [property: JsonProperty("pingTimeout")] int PingTimeoutMs,
    [property: JsonProperty("maxPayload")] int MaxPayload)
{
    /// <summary>Always empty: WebSocket is the only transport.</summary>
    [JsonProperty("upgrades")]
    public string[] Upgrades => [];
}
