/*
 * Keeps the entrance's start, end and facing points as separate integers under short JSON keys,
 * each 0 when the JSON leaves it out.
 */
using System.Globalization;

namespace Brask.Simulation;

/// <summary>Where the party enters a room and where it runs to.</summary>
public sealed class PlayerSpawnConfig
{
    [JsonProperty("sx")]
    public int IntroStartPositionX { get; set; }

    [JsonProperty("sy")]
    public int IntroStartPositionY { get; set; }

    [JsonProperty("ex")]
    public int IntroEndPositionX { get; set; }

    [JsonProperty("ey")]
    public int IntroEndPositionY { get; set; }

    [JsonProperty("fx")]
    public int FacingPositionX { get; set; }

    [JsonProperty("fy")]
    public int FacingPositionY { get; set; }

    [JsonProperty("m")]
    public bool NoRunIn { get; set; }

    /// <summary>
    /// NoRunIn is printed under the label Rotation Mode. The invariant culture keeps the sign of
    /// negative coordinates the same under every system language.
    /// </summary>
    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture,
        $"SpawnConfig;\nIntroStartPos: {IntroStartPositionX}, {IntroStartPositionY};\nIntroEndPos: {IntroEndPositionX}, {IntroEndPositionY};\nFacing: {FacingPositionX}, {FacingPositionY};\nRotation Mode: {NoRunIn}");
}
