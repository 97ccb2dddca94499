namespace Brask.Simulation;

/// <summary>When a skill may be used and whom it aims at, as condition strings.</summary>
public sealed record SimSkillLogicData
{
    [JsonProperty("id")] public string ID { get; init; } = "";
    [JsonProperty("use")] public string UseParam { get; init; } = "";
    [JsonProperty("target")] public string TargetParam { get; init; } = "";
}
