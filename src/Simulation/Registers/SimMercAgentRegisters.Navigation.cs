/*
 * Gives the leader its next step and answers questions of reach. ExecuteLeaderNavigation, called
 * by Execute, resets WaypointNextPos, WaypointNextGoalPos and ValidWaypointNext, marks the closest
 * waypoint as reached, and lets first the escort and then FindGoal fill them in, so the later step
 * wins. CanReach and its relatives test the straight line, with exceptions by role and target. The
 * nis fields hold a requested move and its completion for their callers.
 */
namespace Brask.Simulation;

// Where the leader should go next, what can be reached, and moves of cinematics.
public partial class SimMercAgentRegisters
{
    private const int NoWaypoint = -1;

    private bool nisMoveRequested;
    private bool nisMoveDone;
    private int nisMoveWaypoint = NoWaypoint;

    public int NisMoveWaypoint() => nisMoveWaypoint;

    public bool IsNisMoveRequested() => nisMoveRequested;

    public bool IsNisMoveDone() => nisMoveDone;

    /// <summary>
    /// A new request withdraws the last completion, just as SetNisMoveDone withdraws the request,
    /// so the two flags are never both true.
    /// </summary>
    public void SetNisMoveRequested(bool state, int waypoint)
    {
        nisMoveRequested = state;
        nisMoveDone = false;
        nisMoveWaypoint = waypoint;
    }

    public void SetNisMoveDone(bool state)
    {
        nisMoveDone = state;
        nisMoveRequested = false;
        nisMoveWaypoint = NoWaypoint;
    }

    /// <summary>Finds the party's next goal: an escort to stay with, an object to reach, or the room's destination.</summary>
    public void ExecuteLeaderNavigation()
    {
        // The agent's own position stands as the goal when a return below cuts the search short,
        // so no goal of an earlier tick survives.
        WaypointNextGoalPos = WaypointNextPos = GetPosition();
        ValidWaypointNext = false;
        if (Sim.Dungeon.InTransition || Sim.Dungeon.ActiveRoom is not { } room)
            return;

        int here = room.FindClosestWaypointIndex(GetPosition(), WaypointPathID);
        if (here == NoWaypoint)
            return;
        // This has to come before FindGoal: a reached auto destination loses its type here and is
        // no longer found, so the leader heads for another one.
        ReachWaypoint(room.Waypoints[here]);
        StayWithEscort(room, here);
        FindGoal(room, here);
    }

    public bool CanReach(FIntVector2 destination, SimCollisionFlags flags)
    {
        if (AIType is AITypes.CATAPULT or AITypes.ESCORT)
            return true;
        if (Team == (int)Teams.ENEMY)
            flags |= SimCollisionFlags.FORCE_TWO_WAY_GATE_CHECK;
        return !Collision.FindCollisionSimple(this, GetPosition(), destination, flags);
    }

    public bool CanReach(SimAgentRegisters? target, SimCollisionFlags flags) =>
        target != null && CanReach(target.GetPosition(), flags);

    public bool CanReachTarget(SimCollisionFlags flags)
    {
        // Without a target there is nothing to reach and the answer is yes, whereas a target ID
        // that leads to no mercenary counts as out of reach.
        if (!HasTarget)
            return true;
        if (Sim.AgentController.GetMercAgentRegFromID(CombatTargetID) is not { } target)
            return false;

        // Two agents with the same closest waypoint count as within reach even if something blocks
        // the line between them.
        return (Sim.Dungeon.ActiveRoom is { } room
            && room.FindClosestWaypointIndex(GetPosition(), WaypointPathID)
            == room.FindClosestWaypointIndex(target.GetPosition(), WaypointPathID))
            || CanReach(target, flags);
    }

    public bool CanReachLeader() =>
        CanReach(Sim.AgentController.GetLeaderAgentRegForTeam(Team), SimCollisionFlags.NONE);

    private void ReachWaypoint(SimWaypoint waypoint)
    {
        switch (waypoint.Type)
        {
            case SimDungeon.WaypointTypes.Leader_AutoDest or SimDungeon.WaypointTypes.Leader_AutoOptional:
                waypoint.Type = SimDungeon.WaypointTypes.None;
                break;
            case SimDungeon.WaypointTypes.Show_Indicator:
                waypoint.Type = SimDungeon.WaypointTypes.None;
                SendEvent(SimEventTypes.LEADER_WAYPOINT_REACHED, waypoint.Index);
                break;
        }
    }

    /// <summary>Escorts wait for the party, so a leader without a goal of its own comes after them.</summary>
    private void StayWithEscort(SimDungeonRoom room, int here)
    {
        if (Sim.AgentController.FindEscort() is not { } escort)
            return;
        WaypointNextGoalPos = escort.GetPosition();
        // Within range the goal is set but ValidWaypointNext stays false; FindGoal may still
        // replace both.
        if (!Sim.AgentController.AgentInRange(this, (FInt)escort.EscortRange, escort))
            GoTo(room, here, WaypointNextGoalPos);
    }

    private void FindGoal(SimDungeonRoom room, int here)
    {
        if (Sim.AgentController.FindClosestAutoTarget(GetPosition()) is { } target)
        {
            GoTo(room, here, target.GetPosition());
        }
        else if (FindLeaderDestination(room) is { } destination)
        {
            ValidWaypointNext = true;
            WaypointNextPos = room.GetNextWaypointTowardsTarget(here, destination.Index);
            // Unlike in GoTo, the goal here is only the next waypoint and not the far destination.
            WaypointNextGoalPos = WaypointNextPos;
        }
    }

    /// <summary>Along the waypoints, and from the last of them straight on.</summary>
    private void GoTo(SimDungeonRoom room, int here, FIntVector2 position)
    {
        ValidWaypointNext = true;
        WaypointNextGoalPos = position;
        int goal = room.FindClosestWaypointIndex(position, WaypointPathID);
        // With waypoint 2 closest to the agent and 5 closest to the position, the next step is the
        // waypoint that leads from 2 towards 5. Once both share the same one, the position itself
        // is next.
        WaypointNextPos = here == goal ? position : room.GetNextWaypointTowardsTarget(here, goal);
    }

    /// <summary>Optional destinations are only for parties that don't see the way.</summary>
    private SimWaypoint? FindLeaderDestination(SimDungeonRoom room)
    {
        bool takeOptional = !room.CanDisplayWaypointIndicator();
        SimWaypoint? nearest = null;
        var nearestDistance = FInt.MaxF;
        foreach (var waypoint in room.Waypoints)
        {
            if (waypoint.PathID != WaypointPathID || !IsLeaderDestination(waypoint.Type, takeOptional))
                continue;
            var distance = FIntVector2.DistanceSquared(waypoint.Position, GetPosition());
            // Of two equally near waypoints the first in the room's list is kept. Distance is
            // measured in a straight line, not along the path.
            if (nearest != null && distance >= nearestDistance)
                continue;
            nearest = waypoint;
            nearestDistance = distance;
        }

        return nearest;
    }

    private static bool IsLeaderDestination(SimDungeon.WaypointTypes type, bool takeOptional) =>
        type == SimDungeon.WaypointTypes.Leader_AutoDest
        || (takeOptional && type == SimDungeon.WaypointTypes.Leader_AutoOptional);
}
