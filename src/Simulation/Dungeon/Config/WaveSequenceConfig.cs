namespace Brask.Simulation.Dungeon;

/// <summary>Starts waves one after another, over and over, until its completion schedule.</summary>
public sealed class WaveSequenceConfig : BaseDungeonConfig<WaveSequenceConfig>
{
    [JsonProperty("id")]
    public int Index { get; set; }

    /// <summary>Indices in the room's wave list.</summary>
    [JsonProperty("c")]
    public List<int> Waves { get; set; } = [];

    [JsonProperty("s")]
    public int Schedule { get; set; }

    [JsonProperty("v")]
    public int ScheduleValue { get; set; }

    [JsonProperty("a")]
    public int CompleteSchedule { get; set; }

    [JsonProperty("b")]
    public int CompleteScheduleValue { get; set; }

    /// <summary>A stopped sequence may be started again.</summary>
    [JsonProperty("u")]
    public bool UnlimitedTrigger { get; set; }
}
