namespace Brask.Simulation;

/// <summary>A skill that an agent is set up with.</summary>
public sealed record SimMercenarySkillData
{
    [JsonProperty("id")] public string Id { get; init; } = "";
    [JsonProperty("level")] public int Level { get; init; }
    [JsonProperty("equipped")] public bool Equipped { get; init; }
}
