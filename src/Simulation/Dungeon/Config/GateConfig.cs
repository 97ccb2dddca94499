/*
 * Describes a gate by two end points, a schedule with its value, and a start and an end state, all
 * read from JSON. AToSim and BToSim turn the end points into simulation coordinates.
 */
namespace Brask.Simulation.Dungeon;

/// <summary>A line between two points that opens and closes.</summary>
public sealed class GateConfig : BaseDungeonConfig<GateConfig>
{
    [JsonProperty("i")]
    public int Index { get; set; }

    [JsonProperty("a")]
    public int X1 { get; set; }

    [JsonProperty("b")]
    public int Y1 { get; set; }

    [JsonProperty("x")]
    public int X2 { get; set; }

    [JsonProperty("y")]
    public int Y2 { get; set; }

    [JsonProperty("s")]
    public int Schedule { get; set; }

    [JsonProperty("v")]
    public int ScheduleValue { get; set; }

    [JsonProperty("q")]
    public int StateStart { get; set; }

    [JsonProperty("p")]
    public int StateEnd { get; set; }

    [JsonProperty("l")]
    public bool AllowSight { get; set; }

    /// <summary>The gate may toggle more than once.</summary>
    [JsonProperty("t")]
    public bool AllowToggle { get; set; }

    /// <summary>
    /// Config points are a hundred times coarser than simulation ones: (3, -2) becomes (300, -200).
    /// </summary>
    public FIntVector2 AToSim() => new(X1 * 100, Y1 * 100);

    public FIntVector2 BToSim() => new(X2 * 100, Y2 * 100);

    /// <summary>
    /// Leaves out Index, AllowSight and AllowToggle, so gates that differ only there print the same
    /// text.
    /// </summary>
    public override string ToString() => $"GateConfig - X1: {X1}; Y1: {Y1}; X2: {X2}; Y2: {Y2}; Schedule: {Schedule}; ScheduleValue: {ScheduleValue}; StateStart: {StateStart}; StateEnd: {StateEnd}";
}
