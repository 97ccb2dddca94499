using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

public sealed record RevivePotionData
{
    /// <summary>The potion's item id.</summary>
    [JsonProperty("id")] public string Id { get; init; } = "";

    /// <summary>The battle's own id of it.</summary>
    [JsonProperty("sid")] public string SimId { get; init; } = "";

    [JsonProperty("value")] public int HealthPercent { get; init; }
}
