namespace Brask.Simulation;

public sealed record SimModifierData
{
    public string Id { get; init; } = "";

    /// <summary>Property-effect ids with their levels.</summary>
    public List<SimKeyValueStringInteger> PropertyEffects { get; init; } = [];
}
