using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>What became of the request to rate the game.</summary>
public sealed class RateMyAppData
{
    public const string RATED_FLAG = "rated";

    [JsonProperty("status")] public string RateStatus { get; set; } = "";

    /// <summary>Seconds since 1970-01-01 UTC.</summary>
    [JsonProperty("u_at")] public double RatedTime { get; set; }

    public bool HasBeenRated() => RateStatus == RATED_FLAG;
}
