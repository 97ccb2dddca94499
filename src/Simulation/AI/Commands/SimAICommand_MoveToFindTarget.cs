/*
 * Leads the agent along the waypoints to its target, or to the nearest living opponent when it has
 * none. CanExecute holds while the target is more than 2500 away or can't be reached, except for
 * agents steered by hand and allies that should follow. The inherited IsComplete ends the walk
 * once this no longer holds.
 */
namespace Brask.Simulation;

/// <summary>Walks towards a target that is far away or behind walls.</summary>
public sealed class SimAICommand_MoveToFindTarget : SimAICommand_MoveToWaypoint
{
    private const int FarDistance = 2500;

    public SimAICommand_MoveToFindTarget() => Name = "FINDTRG";

    public override bool CanExecute(SimMercAgentRegisters reg) =>
        !reg.IsSteeredByHand && !(reg.AIType == AITypes.ALLY && reg.ShouldFollow())
        && (reg.CombatTargetDistance > FarDistance || !reg.CanReachTarget(SimCollisionFlags.IGNORE_ALLOW_SIGHT_COLLISIONS));

    /// <summary>
    /// Unlike the base class, this takes the next waypoint without testing whether it can be
    /// reached.
    /// </summary>
    public override void Execute(SimMercAgentRegisters reg)
    {
        if (ArrivedAt(reg))
            reg.Dest = GetNextWaypoint(reg);
    }

    protected override FIntVector2 GetNextWaypoint(SimMercAgentRegisters reg)
    {
        var position = reg.GetPosition();
        var room = GetRoom(reg);
        var target = reg.HasTarget ? FindTarget(reg) : FindNearestOpponent(reg);
        return room.Waypoints.Count == 0 || target is null
            ? position
            : room.GetNextWaypointTowardsTarget(position, target.GetPosition(), reg.WaypointPathID);
    }

    private static SimAgentRegisters? FindNearestOpponent(SimMercAgentRegisters reg)
    {
        SimAgentRegisters? nearest = null;
        var nearestDistance = FInt.MaxF;
        // Takes the teams to be numbered 0 and 1, so that 1 - Team is the other side.
        foreach (var agent in reg.Sim.AgentController.GetAllLivingTargetableAgentsByTeam(1 - reg.Team))
        {
            var distance = FIntVector2.DistanceSquared(reg.GetPosition(), agent.Registers.GetPosition());
            // Squared distances rank the same as plain ones; on a tie the agent found first stays.
            if (distance >= nearestDistance)
                continue;
            nearest = agent.Registers;
            nearestDistance = distance;
        }
        return nearest;
    }
}
