/*
 * JSON row that has its own ID and points to a mercenary by MercenaryID, with a level and
 * evolution.
 */
namespace Brask.Simulation;

public sealed record SimMercenaryConfig
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("mid")] public string MercenaryID { get; init; } = "";
    [JsonProperty("lv")] public int Level { get; init; }
    [JsonProperty("ev")] public int Evolution { get; init; }
}
