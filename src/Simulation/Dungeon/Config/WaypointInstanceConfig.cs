/*
 * Names a waypoint, the room and waypoint it leads to, whether it is an entrance, and an optional
 * blocker asset.
 */
namespace Brask.Simulation.Dungeon;

/// <summary>Links a waypoint to one of another room. Only editors read it.</summary>
public sealed class WaypointInstanceConfig(
    int waypointIndex, int destinationRoom, int destinationWaypoint, bool isEntrance, string? blockerAsset)
    : BaseDungeonConfig<WaypointInstanceConfig>
{
    /// <summary>
    /// The setters are needed: the short JSON keys don't match the constructor's parameter names,
    /// so Json.NET assigns the values after construction, also in Clone.
    /// </summary>
    [JsonProperty("i")]
    public int WaypointIndex { get; set; } = waypointIndex;

    [JsonProperty("r")]
    public int DestinationRoom { get; set; } = destinationRoom;

    [JsonProperty("w")]
    public int DestinationWaypoint { get; set; } = destinationWaypoint;

    [JsonProperty("e")]
    public bool IsEntrance { get; set; } = isEntrance;

    [JsonProperty("p")]
    public string? BlockerAsset { get; set; } = blockerAsset;

    public override string ToString() => $"WaypointInstanceConfig - Waypoint index: {WaypointIndex}; destinationRoom: {DestinationRoom}; destinationWaypoint: {DestinationWaypoint}; isEntrance: {IsEntrance}; blocker: {BlockerAsset}";
}
