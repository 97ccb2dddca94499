using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>What became of the request to rate the game.</summary>
public sealed class RateMyAppData
{
    public const string RATED_FLAG = "rated";

    [JsonProperty("status")] public string RateStatus { get; set; } = "";

    /// <summary>A Unix timestamp in seconds.</summary>
    [JsonProperty("u_at")] public double RatedTime { get; set; }

    public bool HasBeenRated() => RateStatus == RATED_FLAG;
}
