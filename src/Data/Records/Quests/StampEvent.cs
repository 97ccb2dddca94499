using Newtonsoft.Json;

namespace Brask.Client.Model;

/// <summary>An event in which stamps are collected for hard currency (HC), soft currency (SC) and a chest.</summary>
public sealed class StampEvent
{
    [JsonProperty("_id")] public string ID { get; set; } = "";

    /// <summary>The stamps needed.</summary>
    [JsonProperty("hc_count")] public int HCCount { get; set; }

    [JsonProperty("hc_reward")] public string HCReward { get; set; } = "";
    [JsonProperty("sc_count")] public int SCCount { get; set; }
    [JsonProperty("sc_reward")] public string SCReward { get; set; } = "";
    [JsonProperty("chest_count")] public int ChestCount { get; set; }
    [JsonProperty("chest_reward")] public string ChestReward { get; set; } = "";

    /// <summary>A Unix timestamp in seconds.</summary>
    [JsonProperty("start_time")] public long StartsAt { get; set; }

    /// <summary>A Unix timestamp in seconds.</summary>
    [JsonProperty("end_time")] public long EndsAt { get; set; }

    [JsonProperty("is_active")] public bool IsActive { get; set; }
}
