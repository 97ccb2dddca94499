/*
 * Takes the agent to a free station around its target. It starts when the target is out of reach
 * or, for an agent other than a leader, when its own position is occupied. Execute asks
 * FindDestination again on each call, so the agent keeps up with a moving target.
 */
namespace Brask.Simulation;

/// <summary>Closes in until the target is in range.</summary>
public sealed class SimAICommand_MoveToTarget : SimAICommand
{
    private const int NearDestinationSquared = 10000;

    public SimAICommand_MoveToTarget() => Name = "MV2TRG";

    public override bool CanExecute(SimMercAgentRegisters reg)
    {
        if (reg.RestrictedMovement() || reg.SkillLoadout.HasPendingBasicAttack() || FindTarget(reg) is not { } target)
            return false;
        bool isOutOfReach = IsOutOfReach(reg, target);
        if (isOutOfReach && reg.IsSteeredByHand)
            return false;
        // If the search gives the spot on which the agent already stands, walking brings it no
        // nearer, and only crowding can still start the move.
        if (isOutOfReach && !reg.ArrivedAt(FindDestination(reg), 0))
            return true;
        return reg.AIType != AITypes.LEADER && IsOccupied(reg, reg.GetPosition());
    }

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg) && reg.ArrivedAt(reg.Dest, 0);

    public override void BeginExecution(SimMercAgentRegisters reg)
    {
        reg.DesiredSpeed = reg.MoveSpeed;
        reg.Dest = FindDestination(reg);
    }

    public override void Execute(SimMercAgentRegisters reg)
    {
        reg.Dest = FindDestination(reg);
        // Compares squares: 10000 stands for a distance of 100, within which the agent looks at
        // its target instead of along its path.
        reg.FaceType = FIntVector2.DistanceSquared(reg.GetPosition(), reg.Dest) <= NearDestinationSquared
            ? FacingTypes.FACE_COMBAT_TARGET
            : FacingTypes.FACE_MOVEMENT;
    }

    private static bool IsOutOfReach(SimMercAgentRegisters reg, SimMercAgentRegisters target) =>
        reg.CombatTargetDistance > reg.GetRangeFor(target) + reg.RangeThreshold;

    /// <summary>
    /// In reach, only the lower team number or a target standing still leads to a new station;
    /// otherwise the agent holds its place.
    /// </summary>
    private static FIntVector2 FindDestination(SimMercAgentRegisters reg) =>
        FindTarget(reg) is { } target && (IsOutOfReach(reg, target) || reg.Team < target.Team || target.CurrentSpeed < 1)
            ? SimAICommand_MoveToCombatStation.FindStation(reg, target)
            : reg.GetPosition();
}
