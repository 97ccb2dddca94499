namespace Brask.Simulation.Dungeon;

/// <summary>Places the party, one of its heroes or an escort for a cinematic.</summary>
public sealed class PartyPosConfig : BaseDungeonConfig<PartyPosConfig>
{
    [JsonProperty("i")]
    public int PartyIndex { get; set; }

    [JsonProperty("x")]
    public int PosX { get; set; }

    [JsonProperty("y")]
    public int PosY { get; set; }

    [JsonProperty("a")]
    public int FacingX { get; set; }

    [JsonProperty("b")]
    public int FacingY { get; set; }

    /// <summary>Degrees; counts when the facing is zero.</summary>
    [JsonProperty("e")]
    public int Angle { get; set; }

    /// <summary>A single entry places the whole team.</summary>
    [JsonProperty("g")]
    public bool IsGroup { get; set; }

    [JsonProperty("m")]
    public Mode ModeType { get; set; }

    public enum Mode
    {
        PartyIndex = 0,
        Group = 1,
        Escort = 2,
    }

    public FIntVector2 GetFacingNormalized()
    {
        if (FacingX == 0 && FacingY == 0)
            return SimMath.GetFacingFromAngle(FInt.CreateUseMultiple(Angle));

        var facing = new FIntVector2(FacingX, FacingY);
        facing.Normalize();
        return facing;
    }

    public override string ToString() => $"PartyPosConfig - PartyIndex: {PartyIndex}; PosX: {PosX}; PosY: {PosY}; FacingX: {FacingX}; FacingY: {FacingY}; Group: {IsGroup}";
}
