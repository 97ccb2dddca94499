using Newtonsoft.Json;

namespace Brask.Client.Gamedata;

/// <summary>A secondary stat that a talisman can roll.</summary>
public sealed partial record TalismanSecondaryData
{
    [JsonProperty("id")] public string ID { get; init; } = "";

    /// <summary>The value at level 1.</summary>
    [JsonProperty("stat_base")] public int StatBase { get; init; }

    [JsonProperty("growth_type")] public string GrowthType { get; init; } = "";
    [JsonProperty("stat_growth")] public int StatGrowth { get; init; }
}
