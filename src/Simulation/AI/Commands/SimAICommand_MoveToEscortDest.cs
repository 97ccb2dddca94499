/*
 * Leads an escort along its waypoint path to the nearest Escort_Dest. The inherited IsComplete
 * negates CanExecute, so one rule both starts and stops the walk. The base class calls
 * GetNextWaypoint at the beginning and on arrivals; besides choosing the way, that method marks
 * destinations as reached. Reaching an Escort_Dest sets EscortDestReached, which makes CanExecute
 * false and so ends the command.
 */
namespace Brask.Simulation;

/// <summary>An escort's way to its destination, on which it waits for its friends.</summary>
public sealed class SimAICommand_MoveToEscortDest : SimAICommand_MoveToWaypoint
{
    public SimAICommand_MoveToEscortDest() => Name = "MV2ESC";

    public override bool CanExecute(SimMercAgentRegisters reg)
    {
        if (reg.EscortDestReached)
            return false;
        if (IsRolling(reg))
            return true;
        if (HasFriendsNear(reg))
        {
            reg.EscortInitialMove = true;
            return true;
        }
        // With no friends near, the escort may walk until EscortInitialMove is set; after that it
        // needs auto move and a leader in front of it.
        return !reg.EscortInitialMove || (reg.Sim.IsAutoMove && IsLeaderAhead(reg));
    }

    private static bool IsRolling(SimMercAgentRegisters reg) => reg.EscortType == SimDungeon.ESCORT_TYPE_ROLLING;

    private static bool HasFriendsNear(SimMercAgentRegisters reg) =>
        reg.Sim.AgentController.AgentsInRange(reg, (FInt)reg.EscortRange, reg.Team);

    private static bool IsLeaderAhead(SimMercAgentRegisters reg)
    {
        if (reg.Sim.AgentController.GetLeaderAgentRegForTeam(reg.Team) is not { } leader)
            return false;
        var toLeader = leader.GetPosition() - reg.GetPosition();
        toLeader.Normalize();
        // Above zero means less than 90 degrees off the facing; a leader exactly to the side
        // doesn't count.
        return FIntVector2.Dot(toLeader, reg.Facing) > FInt.ZeroF;
    }

    public override void Execute(SimMercAgentRegisters reg)
    {
        // A rolling escort doesn't wait for friends, it only drops to half speed without them.
        reg.DesiredSpeed = IsRolling(reg) && !HasFriendsNear(reg) ? reg.MoveSpeed / 2 : reg.MoveSpeed;
        base.Execute(reg);
    }

    protected override FIntVector2 GetNextWaypoint(SimMercAgentRegisters reg)
    {
        var room = GetRoom(reg);
        int index = room.FindClosestWaypointIndex(reg.GetPosition(), reg.WaypointPathID);
        if (index < 0)
            return reg.GetPosition();
        room.EscortArrivedAtIndex(index);
        var waypoint = room.Waypoints[index];
        if (waypoint.Type is SimDungeon.WaypointTypes.Escort_Dest or SimDungeon.WaypointTypes.Escort_DestOptional)
        {
            // The base class asks again from 200 away, so the escort is given the same point until
            // it stands on the destination itself.
            if (!reg.ArrivedAt(waypoint.Position, 0))
                return waypoint.Position;
            Reach(reg, waypoint);
        }
        int goal = FindGoal(reg, room);
        return goal < 0 ? reg.GetPosition() : room.GetNextWaypointTowardsTarget(index, goal);
    }

    // A destination counts once.
    private static void Reach(SimMercAgentRegisters reg, SimWaypoint waypoint)
    {
        if (waypoint.Type == SimDungeon.WaypointTypes.Escort_Dest)
        {
            reg.EscortDestReached = true;
            reg.SendEvent(SimEventTypes.ESCORT_COMPLETE);
        }
        // Clearing the type keeps a later visit from sending the event again, and takes the
        // waypoint out of FindGoal's search.
        waypoint.Type = SimDungeon.WaypointTypes.None;
    }

    private static int FindGoal(SimMercAgentRegisters reg, SimDungeonRoom room)
    {
        int goal = -1;
        var goalDistance = FInt.MaxF;
        for (int i = 0; i < room.Waypoints.Count; i++)
        {
            var waypoint = room.Waypoints[i];
            if (waypoint.PathID != reg.WaypointPathID || waypoint.Type != SimDungeon.WaypointTypes.Escort_Dest)
                continue;
            var distance = FIntVector2.DistanceSquared(reg.GetPosition(), waypoint.Position);
            if (distance >= goalDistance)
                continue;
            goal = i;
            goalDistance = distance;
        }
        return goal;
    }
}
