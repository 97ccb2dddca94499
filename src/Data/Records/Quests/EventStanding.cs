using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>Where the player, or in a clan contest his clan, stands in a contest.</summary>
public sealed class EventStanding
{
    [JsonProperty("_id")] public string ID { get; set; } = "";

    [JsonProperty("gamedata_id")] public string GameDataID { get; set; } = "";

    [JsonProperty("user_rank")] public int Rank { get; set; }

    [JsonProperty("score")] public int Score { get; set; }

    [JsonProperty("start_time")] public double StartAt { get; set; }

    [JsonProperty("end_time")] public double EndAt { get; set; }
}
