namespace Brask.Simulation;

/// <summary>A modifier of the battle, granted to the player's heroes that match all its conditions.</summary>
public sealed record SimModifierModel
{
    // Servers also send "Id"; keys are read without regard to case.
    [JsonProperty("id")] public string Id { get; init; } = "";
    public List<SimModiferCondition> Conditions { get; init; } = [];
}
