using Brask.Client.Model;
using Newtonsoft.Json;

namespace Brask.Client;

/// <summary>The envelope of every answer: the parts of the player's state that changed, and the server's clock.</summary>
public class BaseResponseWrapper
{
    public User? user { get; set; }
    public UserStat? stat { get; set; }
    public Inventory? Inventory { get; set; }

    /// <summary>"token" holds a renewed session token.</summary>
    public Dictionary<string, string>? headers { get; set; }

    public ResponseGameData? gamedata { get; set; }

    /// <summary>The server's clock, in milliseconds since 1970-01-01 UTC.</summary>
    [JsonProperty("ts")] public double TS { get; set; }

    /// <summary>The failure of a request over HTTP. The socket sends it beside the envelope.</summary>
    public ResponseError? error { get; set; }

    [JsonProperty("res_id")] public string? ResponseId { get; set; }

    /// <summary>Set only by <see cref="RequestBuilder.RawResponse"/>.</summary>
    [JsonIgnore] public HttpAnswer? httpResponse { get; set; }

    [JsonIgnore] public RequestBuilder? OriginalRequest { get; set; }

    [JsonProperty("p_ms")] public float ProcessingTimeMS { get; set; }
}
