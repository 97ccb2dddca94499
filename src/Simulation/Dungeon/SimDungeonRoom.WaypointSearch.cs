/*
 * Finds the first step from one waypoint toward another with a best-first search. BeginSearch
 * resets the lists, TakeBestWaypoint closes the open waypoint with the lowest score,
 * OpenNeighbours scores what it connects to, and TracePath walks back from the goal. The lists are
 * fields reused by each search, so two searches must not overlap. Scores depend on the order of
 * examination and not on distance, so the route need not be the shortest.
 */
namespace Brask.Simulation.Dungeon;

// Pathfinding over the waypoints. A step's cost is the number of waypoints examined before it.
public sealed partial class SimDungeonRoom
{
    private const int WaypointCapacity = 64;
    private const int PathCapacity = 8;

    private readonly List<int> openWaypoints = new(WaypointCapacity);
    private readonly List<int> closedWaypoints = new(WaypointCapacity);
    private readonly List<int> cameFromWaypoints = new(WaypointCapacity);
    private readonly List<int> scoreWaypoints = new(WaypointCapacity);
    private readonly List<int> pathWaypoints = new(PathCapacity);

    /// <summary>The waypoint to go to next on the way to the goal; -1 for none.</summary>
    public int GetNextWaypointIndexTowardsTarget(int start, int goal)
    {
        pathWaypoints.Clear();
        pathWaypoints.Add(goal);
        // Standing at the goal gives the same -1 as having no route, so callers can't tell them
        // apart by the result.
        if (start == goal || !IsWaypoint(start) || !IsWaypoint(goal))
            return NoWaypoint;

        BeginSearch(start);
        while (openWaypoints.Count > 0)
        {
            int current = TakeBestWaypoint();
            if (current == goal)
                return TracePath(start, goal);
            OpenNeighbours(current);
        }

        return NoWaypoint;
    }

    /// <summary>
    /// The path only limits which waypoints serve as start and goal; the search between them
    /// follows connections into other paths as well.
    /// </summary>
    public int GetNextWaypointIndexTowardsTarget(FIntVector2 position, FIntVector2 target, int path) =>
        GetNextWaypointIndexTowardsTarget(FindClosestWaypointIndex(position, path), FindClosestWaypointIndex(target, path));

    public FIntVector2 GetNextWaypointTowardsTarget(int start, int goal) => GetNextWaypointTowardsTarget(start, goal, out _);

    public FIntVector2 GetNextWaypointTowardsTarget(int start, int goal, out int next)
    {
        next = GetNextWaypointIndexTowardsTarget(start, goal);
        // The start's position is the fallback, so start must be a valid index even when there is
        // no route.
        return waypoints[next == NoWaypoint ? start : next].Position;
    }

    public FIntVector2 GetNextWaypointTowardsTarget(FIntVector2 position, FIntVector2 target, int path)
    {
        int next = GetNextWaypointIndexTowardsTarget(position, target, path);
        return next == NoWaypoint ? position : waypoints[next].Position;
    }

    private bool IsWaypoint(int index) => index >= 0 && index < waypoints.Count;

    private void BeginSearch(int start)
    {
        openWaypoints.Clear();
        closedWaypoints.Clear();
        cameFromWaypoints.Clear();
        scoreWaypoints.Clear();
        for (int i = 0; i < waypoints.Count; i++)
        {
            // Only a filler, though 0 is a valid index too. TracePath reads entries of reached
            // waypoints only, and those have been overwritten.
            cameFromWaypoints.Add(0);
            scoreWaypoints.Add(int.MaxValue);
        }

        openWaypoints.Add(start);
    }

    private int TakeBestWaypoint()
    {
        // The start's score is int.MaxValue and never beats bestScore, so this default is what
        // picks it in the first round.
        int best = openWaypoints.Count - 1;
        int bestScore = int.MaxValue;
        for (int i = 0; i < openWaypoints.Count; i++)
        {
            int score = scoreWaypoints[openWaypoints[i]];
            // On equal scores the earlier entry wins, which is the one opened last, because new
            // waypoints are inserted at the front.
            if (score >= bestScore)
                continue;
            best = i;
            bestScore = score;
        }

        int waypoint = openWaypoints[best];
        openWaypoints.RemoveAt(best);
        // Closed before its neighbours are scored, so the count added there is at least 1. The
        // start's neighbours get int.MaxValue + 1, which is int.MinValue, and those of the next
        // waypoint examined get int.MinValue + 2.
        closedWaypoints.Add(waypoint);
        return waypoint;
    }

    private void OpenNeighbours(int current)
    {
        foreach (int neighbour in waypoints[current].Connections)
        {
            if (!IsWaypoint(neighbour) || closedWaypoints.Contains(neighbour))
                continue;

            // The start's score is int.MaxValue, so its neighbours' scores wrap around to the lowest.
            int score = unchecked(scoreWaypoints[current] + closedWaypoints.Count);
            bool isOpen = openWaypoints.Contains(neighbour);
            // An open waypoint changes its predecessor only for a strictly lower score, so a
            // connection listed twice has no effect.
            if (isOpen && score >= scoreWaypoints[neighbour])
                continue;
            if (!isOpen)
                openWaypoints.Insert(0, neighbour);
            cameFromWaypoints[neighbour] = current;
            scoreWaypoints[neighbour] = score;
        }
    }

    private int TracePath(int start, int goal)
    {
        pathWaypoints.Add(goal);
        // Stops at the waypoint reached directly from the start. On the way 0-1-2 from 0 to 2, it
        // puts 1 in front and returns 1; from 1 to 2 the loop body doesn't run and the goal itself
        // is returned.
        for (int waypoint = goal; cameFromWaypoints[waypoint] != start;)
        {
            waypoint = cameFromWaypoints[waypoint];
            pathWaypoints.Insert(0, waypoint);
        }

        return pathWaypoints[0];
    }
}
