namespace Brask.Simulation.Dungeon;

/// <summary>A point of the room's graph. <see cref="Connections"/> are indices in the room's waypoint list.</summary>
public sealed class SimWaypoint
{
    public int Index { get; init; }

    public int PathID { get; init; }

    public SimDungeon.WaypointTypes Type { get; set; }

    public FIntVector2 Position { get; init; }

    public List<int> Connections { get; init; } = [];
}
