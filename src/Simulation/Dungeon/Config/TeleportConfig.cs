namespace Brask.Simulation.Dungeon;

/// <summary>A teleport inside a room, a way into another room, or the point where the party arrives.</summary>
public sealed class TeleportConfig : BaseDungeonConfig<TeleportConfig>
{
    [JsonProperty("i")]
    public int Index { get; set; }

    [JsonProperty("s")]
    public int Schedule { get; set; }

    [JsonProperty("v")]
    public int ScheduleValue { get; set; }

    [JsonProperty("r")]
    public int TargetRoom { get; set; }

    /// <summary>Index of the exit in the target room's teleports. When it is none, the party arrives at the entrance.</summary>
    [JsonProperty("e")]
    public int TargetExit { get; set; }

    [JsonProperty("f")]
    public bool TeleportToRoomEntrance { get; set; }

    [JsonProperty("x")]
    public int PosX { get; set; }

    [JsonProperty("y")]
    public int PosY { get; set; }

    [JsonProperty("a")]
    public int FacingX { get; set; }

    [JsonProperty("b")]
    public int FacingY { get; set; }

    [JsonProperty("c")]
    public int TeleportType { get; set; }

    /// <summary>Milliseconds before the party moves.</summary>
    [JsonProperty("t")]
    public int TransitionDelay { get; set; }

    /// <summary>Copies without JSON: a battle does so in the middle of a fight, and there are only numbers.</summary>
    public override TeleportConfig Clone() => (TeleportConfig)MemberwiseClone();
}
