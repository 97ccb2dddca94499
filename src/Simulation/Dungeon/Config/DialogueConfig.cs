/*
 * Pairs a dialogue's ID with the schedule and value that start it; a missing ID stays null.
 */
namespace Brask.Simulation.Dungeon;

/// <summary>A dialogue that a schedule starts.</summary>
public sealed class DialogueConfig : BaseDungeonConfig<DialogueConfig>
{
    [JsonProperty("s")]
    public int Schedule { get; set; }

    [JsonProperty("v")]
    public int ScheduleValue { get; set; }

    [JsonProperty("p")]
    public string? DialogueID { get; set; }
}
