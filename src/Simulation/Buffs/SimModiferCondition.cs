namespace Brask.Simulation;

public sealed record SimModiferCondition
{
    /// <summary>A rule tree in JSON over "location", "affinity", "race", "class" and "weaponType".</summary>
    public string Criteria { get; init; } = "";
}
