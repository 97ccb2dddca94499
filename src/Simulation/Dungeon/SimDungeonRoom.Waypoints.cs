namespace Brask.Simulation.Dungeon;

// The graph of waypoints, and the way through it.
public sealed partial class SimDungeonRoom
{
    private readonly List<int> openWaypoints = new(64);
    private readonly List<int> closedWaypoints = new(64);
    private readonly List<int> cameFromWaypoints = new(64);
    private readonly List<int> scoreWaypoints = new(64);
    private readonly List<int> pathWaypoints = new(8);

    /// <summary>The nearest connected waypoint of the path; -1 for none.</summary>
    public int FindClosestWaypointIndex(FIntVector2 position, int path) => throw new NotImplementedException();

    public FIntVector2 FindClosestWaypointPos(FIntVector2 position, int path) => throw new NotImplementedException();

    public int FindPathIDFromClosest(FIntVector2 position) => throw new NotImplementedException();

    /// <summary>The waypoint to go to next on the way to the goal; -1 for none.</summary>
    public int GetNextWaypointIndexTowardsTarget(int start, int goal) => throw new NotImplementedException();

    public int GetNextWaypointIndexTowardsTarget(FIntVector2 position, FIntVector2 target, int path)
        => throw new NotImplementedException();

    public FIntVector2 GetNextWaypointTowardsTarget(int start, int goal) => throw new NotImplementedException();

    public FIntVector2 GetNextWaypointTowardsTarget(int start, int goal, out int next) => throw new NotImplementedException();

    public FIntVector2 GetNextWaypointTowardsTarget(FIntVector2 position, FIntVector2 target, int path)
        => throw new NotImplementedException();
}
