using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A tower that is open for a while. Its times are Unix timestamps in seconds.</summary>
public sealed class PitOfDespair
{
    [JsonProperty("_id")] public string ID { get; set; } = "";
    [JsonProperty("short_id")] public string ShortID { get; set; } = "";

    /// <summary>Its row in the game data.</summary>
    [JsonProperty("g_id")] public string GID { get; set; } = "";

    [JsonProperty("reset")] public string Reset { get; set; } = "";
    [JsonProperty("start_time")] public double StartTime { get; set; }
    [JsonProperty("end_time")] public double EndTime { get; set; }
    [JsonProperty("isActive")] public bool IsActive { get; set; }
}
