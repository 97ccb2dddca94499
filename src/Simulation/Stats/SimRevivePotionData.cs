/*
 * Immutable record pairing a potion's Id with a separate SimId and a health percentage.
 */
namespace Brask.Simulation;

public sealed record SimRevivePotionData
{
    public string Id { get; init; } = "";
    public string SimId { get; init; } = "";
    public int HealthPercent { get; init; }
}
