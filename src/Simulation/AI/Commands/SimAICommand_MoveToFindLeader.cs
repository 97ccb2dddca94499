/*
 * Walks from waypoint to waypoint towards the leader while the agent can't reach it directly. The
 * waypoints closest to the agent and to the leader are start and goal; if the leader or either
 * waypoint is missing, the agent stays where it is.
 */
namespace Brask.Simulation;

/// <summary>Looks for a leader behind walls.</summary>
public sealed class SimAICommand_MoveToFindLeader : SimAICommand_MoveToWaypoint
{
    public SimAICommand_MoveToFindLeader() => Name = "MV2LDR";

    public override bool CanExecute(SimMercAgentRegisters reg) => !reg.CanReachLeader();

    protected override FIntVector2 GetNextWaypoint(SimMercAgentRegisters reg)
    {
        var room = GetRoom(reg);
        int start = room.FindClosestWaypointIndex(reg.GetPosition(), reg.WaypointPathID);
        if (start < 0 || reg.Sim.AgentController.GetLeaderAgentRegForTeam(reg.Team) is not { } leader)
            return reg.GetPosition();
        int goal = room.FindClosestWaypointIndex(leader.GetPosition(), reg.WaypointPathID);
        return goal < 0 ? reg.GetPosition() : room.GetNextWaypointTowardsTarget(start, goal);
    }
}
