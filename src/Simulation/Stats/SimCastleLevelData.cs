namespace Brask.Simulation;

/// <summary>What a castle's level adds to the enemies of a battle; applied by whoever sets the battle up.</summary>
public sealed record SimCastleLevelData
{
    [JsonProperty("id")] public int ID { get; init; }
    [JsonProperty("l")] public int AddLevel { get; init; }
    [JsonProperty("e")] public int AddEvo { get; init; }
}
