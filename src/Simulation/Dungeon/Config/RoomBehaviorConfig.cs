namespace Brask.Simulation.Dungeon;

/// <summary>A room event that a schedule starts and a duration ends.</summary>
public sealed class RoomBehaviorConfig : BaseDungeonConfig<RoomBehaviorConfig>
{
    [JsonProperty("i")]
    public int Index { get; set; }

    [JsonProperty("s")]
    public int StartEvent { get; set; }

    [JsonProperty("e")]
    public int EndEvent { get; set; }

    [JsonProperty("a")]
    public int Schedule { get; set; }

    [JsonProperty("b")]
    public int ScheduleValue { get; set; }

    /// <summary>Milliseconds. Without a duration only the start event runs.</summary>
    [JsonProperty("d")]
    public int Duration { get; set; }
}
