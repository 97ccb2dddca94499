namespace Brask.Simulation.Dungeon;

/// <summary>Raises one schedule when another happens.</summary>
public sealed class ScheduleIOConfig : BaseDungeonConfig<ScheduleIOConfig>
{
    [JsonProperty("a")]
    public int ScheduleInput { get; set; }

    [JsonProperty("b")]
    public int ScheduleInputValue { get; set; }

    [JsonProperty("c")]
    public int ScheduleOutput { get; set; }

    [JsonProperty("d")]
    public int ScheduleOutputValue { get; set; }

    [JsonProperty("e")]
    public int TickDelay { get; set; }

    /// <summary>Further outputs after the first one; delayed rules only.</summary>
    [JsonProperty("f")]
    public int RepeatCount { get; set; }
}
