/*
 * Holds the position, direction and movement switches for the boss's introduction, read from short
 * JSON keys; a key that is absent or null leaves the initial value set here.
 */
namespace Brask.Simulation.Dungeon;

/// <summary>Where the boss stands while it is introduced.</summary>
public sealed class BossConfig : BaseDungeonConfig<BossConfig>
{
    [JsonProperty("x")]
    public int PosX { get; set; }

    [JsonProperty("y")]
    public int PosY { get; set; }

    [JsonProperty("a")]
    public int DirX { get; set; }

    /// <summary>
    /// With neither direction key in the JSON, the direction is (0, -1), because DirX starts at 0.
    /// </summary>
    [JsonProperty("b")]
    public int DirY { get; set; } = -1;

    [JsonProperty("m")]
    public bool MoveTo { get; set; }

    [JsonProperty("o")]
    public bool OrientTo { get; set; }

    [JsonProperty("r")]
    public int Radius { get; set; } = 1;

    [JsonProperty("p")]
    public bool MoveParty { get; set; }

    [JsonProperty("i")]
    public bool DontPlayIntro { get; set; }
}
