namespace Brask.Simulation;

public sealed record SimEvolutionData
{
    [JsonProperty("level")] public int Level { get; init; }

    /// <summary>Indices of the skills that heroes of this evolution can use; absent: all.</summary>
    [JsonProperty("skills_available")] public List<int>? SkillsAvailable { get; init; }
}
