using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>A dungeon that is open at set times.</summary>
public sealed class TimedDungeon
{
    [JsonProperty("_id")] public string ShortID { get; set; } = "";
    [JsonProperty("start_time")] public int StartTime { get; set; }
    [JsonProperty("end_time")] public int EndTime { get; set; }

    /// <summary>Its row in the game data.</summary>
    [JsonProperty("g_id")] public string GID { get; set; } = "";

    [JsonProperty("start_day")] public int StartDay { get; set; }
    [JsonProperty("duration")] public int Duration { get; set; }

    /// <summary>A Unix timestamp in seconds.</summary>
    [JsonProperty("adjustedStartTime")] public double AdjustedStartTime { get; set; }

    /// <summary>A Unix timestamp in seconds.</summary>
    [JsonProperty("adjustedEndTime")] public double AdjustedEndTime { get; set; }
}
