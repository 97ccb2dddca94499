/*
 * Builds the room's waypoints and answers which of them is nearest to a position.
 * InitializeWaypoints takes the room's configuration or else the playfield's, connects the
 * waypoints if none has connections, and makes sure that leaders have a destination where a
 * waypoint is free for it. The path search works on the same list and relies on the indices
 * assigned here.
 */
namespace Brask.Simulation.Dungeon;

// The graph of waypoints that leaders and escorts follow.
public sealed partial class SimDungeonRoom
{
    private const int NoWaypoint = -1;

    /// <summary>
    /// A waypoint's Index is its position in this list, and connections refer to it; removing or
    /// reordering entries would break both.
    /// </summary>
    private readonly List<SimWaypoint> waypoints = [];

    public List<SimWaypoint> Waypoints => waypoints;

    /// <summary>The nearest connected waypoint of the path; -1 for none.</summary>
    public int FindClosestWaypointIndex(FIntVector2 position, int path)
    {
        int closest = NoWaypoint;
        var closestDistance = FInt.MaxF;
        foreach (var waypoint in waypoints)
        {
            // A waypoint without connections can't lead anywhere, so it is no use as the start of
            // a route.
            if (waypoint.PathID != path || waypoint.Connections.Count == 0)
                continue;
            var distance = FIntVector2.DistanceSquared(waypoint.Position, position);
            if (distance >= closestDistance)
                continue;
            closest = waypoint.Index;
            closestDistance = distance;
        }

        return closest;
    }

    public FIntVector2 FindClosestWaypointPos(FIntVector2 position, int path)
    {
        int closest = FindClosestWaypointIndex(position, path);
        return closest == NoWaypoint ? position : waypoints[closest].Position;
    }

    /// <summary>
    /// Looks at unconnected waypoints too, unlike FindClosestWaypointIndex, and returns path 0 when
    /// there are no waypoints.
    /// </summary>
    public int FindPathIDFromClosest(FIntVector2 position)
    {
        int path = 0;
        var closestDistance = FInt.MaxF;
        foreach (var waypoint in waypoints)
        {
            var distance = FIntVector2.DistanceSquared(waypoint.Position, position);
            if (distance >= closestDistance)
                continue;
            path = waypoint.PathID;
            closestDistance = distance;
        }

        return path;
    }

    private void InitializeWaypoints()
    {
        var configs = RoomData.Waypoints;
        // This fills the room's own configuration list, so RoomData.Waypoints holds the
        // playfield's waypoints from here on.
        if (configs.Count == 0)
            configs.AddRange(Playfield.Waypoints);
        // A single authored connection turns automatic connecting off for the whole room.
        // ForceConnections don't count here; CreateWaypoint appends them in either case.
        if (!configs.Exists(config => config.Connections.Count > 0))
            configs.ForEach(config => config.AutoConnect(configs.Count));

        for (int i = 0; i < configs.Count; i++)
            waypoints.Add(CreateWaypoint(configs[i], i));
        if (waypoints.Count > 0 && !waypoints.Exists(waypoint => IsLeaderDestination(waypoint.Type)))
            GiveLeaderDestination();
    }

    private static SimWaypoint CreateWaypoint(WaypointConfig config, int index) => new()
    {
        Index = index,
        PathID = config.PathID,
        Type = (SimDungeon.WaypointTypes)config.Type,
        Position = config.ToSim(),
        Connections = [.. config.Connections, .. config.ForceConnections],
    };

    private static bool IsLeaderDestination(SimDungeon.WaypointTypes type) =>
        type is SimDungeon.WaypointTypes.Leader_AutoDest or SimDungeon.WaypointTypes.Leader_AutoOptional;

    /// <summary>Without an authored destination the party heads for the bosses, else for the end of the way.</summary>
    private void GiveLeaderDestination()
    {
        bool found = false;
        foreach (var wave in RoomData.Waves)
        {
            foreach (var enemy in wave.Enemies)
            {
                // Spawn coordinates are scaled by 100 to match waypoint positions, so 12 becomes
                // 1200. Only path 0 is searched. The |= still makes the call after a success, so
                // each boss can mark its own waypoint.
                if ((SimDungeon.EnemyTypes)enemy.EnemyType is SimDungeon.EnemyTypes.MINIBOSS or SimDungeon.EnemyTypes.BOSS)
                    found |= MakeLeaderDestination(FindClosestWaypointIndex(new(enemy.SpawnX * 100, enemy.SpawnY * 100), 0));
            }
        }

        // An escort keeps its own destination, or it would never arrive.
        for (int i = waypoints.Count - 1; i >= 0 && !found; i--)
            found = MakeLeaderDestination(i);
    }

    private bool MakeLeaderDestination(int index)
    {
        // The test for -1 has to come first, as it guards the list access.
        if (index == NoWaypoint || waypoints[index].Type != SimDungeon.WaypointTypes.None)
            return false;
        waypoints[index].Type = SimDungeon.WaypointTypes.Leader_AutoDest;
        return true;
    }
}
