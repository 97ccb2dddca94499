/*
 * Carries an asset name, a position and a facing as read from JSON, without scaling or checks; a
 * missing name stays null.
 */
namespace Brask.Simulation.Dungeon;

/// <summary>A decoration that the simulation ignores.</summary>
public sealed class PropConfig : BaseDungeonConfig<PropConfig>
{
    [JsonProperty("p")]
    public string? AssetName { get; set; }

    [JsonProperty("x")]
    public int PosX { get; set; }

    [JsonProperty("y")]
    public int PosY { get; set; }

    [JsonProperty("a")]
    public int FacingX { get; set; }

    [JsonProperty("b")]
    public int FacingY { get; set; }
}
