/*
 * Brings the agent to its attack range from either side. CanExecute wants a reachable target that
 * is too far or too near; BeginExecution sets only the speed, and Execute takes the destination
 * from FindPlace on each call. IsComplete doesn't mirror CanExecute: it ends the move on arrival,
 * on a blocked way, when movement is barred, or when IsPursued or IsHeldOff finds nothing more to
 * gain. FinishExecution turns the agent to its target and halts it.
 */
namespace Brask.Simulation;

/// <summary>Closes to attack range, or gives ground when too near.</summary>
public sealed class SimAICommand_MoveToTargetRange : SimAICommand
{
    private const int NearDestinationSquared = 625;
    private const int TouchTolerance = 5;

    public SimAICommand_MoveToTargetRange() => Name = "MV2RNG";

    private static bool CanExecuteMovement(SimMercAgentRegisters reg) =>
        !reg.RestrictedMovement() && !reg.SkillLoadout.HasPendingBasicAttack() && !reg.IsSteeredByHand;

    public override bool CanExecute(SimMercAgentRegisters reg)
    {
        if (!CanExecuteMovement(reg) || FindTarget(reg) is not { } target)
            return false;
        bool isOutOfReach = reg.CombatTargetDistance > reg.GetRangeFor(target) + reg.RangeThreshold;
        return (isOutOfReach || IsTooNear(reg, target)) && reg.CanReachTarget(SimCollisionFlags.IGNORE_ALLOW_SIGHT_COLLISIONS);
    }

    /// <summary>
    /// For RANGED, with Range 1000 and RangeThreshold 50, a target at 900 is too near and one at
    /// 960 isn't. A melee agent gives way only to a target of greater GridWeight, so of two
    /// fighters at most one backs off.
    /// </summary>
    private static bool IsTooNear(SimMercAgentRegisters reg, SimMercAgentRegisters target) => reg.RangeType switch
    {
        // Backing away from an enemy that attacks this agent would only lead it along.
        RangeTypes.RANGED => target.CombatTargetID != reg.AgentID && reg.CombatTargetDistance < reg.Range - reg.RangeThreshold,
        RangeTypes.MELEE => reg.GridWeight < target.GridWeight
            && reg.CombatTargetDistance < GetMeleeDistance(reg, target) - reg.RangeThreshold,
        _ => false,
    };

    private static FInt GetMeleeDistance(SimMercAgentRegisters reg, SimMercAgentRegisters target)
    {
        var range = reg.GetRangeFor(target);
        return target.GetRangeFor(reg) < range ? target.Range : range;
    }

    public override void BeginExecution(SimMercAgentRegisters reg) => reg.DesiredSpeed = reg.MoveSpeed;

    public override void Execute(SimMercAgentRegisters reg)
    {
        reg.Dest = FindDestination(reg);
        // Compares squares: 625 stands for a distance of 25.
        reg.FaceType = FIntVector2.DistanceSquared(reg.GetPosition(), reg.Dest) <= NearDestinationSquared
            ? FacingTypes.FACE_COMBAT_TARGET
            : FacingTypes.FACE_MOVEMENT;
    }

    private static FIntVector2 FindDestination(SimMercAgentRegisters reg)
    {
        var position = reg.GetPosition();
        return reg.HasTarget
            ? Clamp(
                reg, FindTarget(reg) is { } target ? FindPlace(reg, target) : position,
                SimCollisionFlags.MOVEMENT_DEST | SimCollisionFlags.IGNORE_SELF_TRIGGERED_GATES)
            : position;
    }

    private static FIntVector2 FindPlace(SimMercAgentRegisters reg, SimMercAgentRegisters target)
    {
        var position = reg.GetPosition();
        // Crowding comes first: even an agent at a good distance leaves an occupied position.
        if (IsOccupied(reg, position))
            return reg.Sim.AIWorld.SearchForUnoccupiedAtRangeSimple(reg, target, 0);
        bool isFar = reg.CombatTargetDistance > (reg.GetRangeFor(target) + reg.RangeThreshold).IntValue;
        // Within range, only the lower team or an agent whose target stands still looks for a new
        // place; if both sides did so on the move, each would keep shifting because of the other.
        bool chases = reg.Team < target.Team || target.CurrentSpeed < 1;
        if (!isFar && !chases)
            return position;
        var place = reg.Sim.AIWorld.SearchForUnoccupiedAtRangeSimple(reg, target, 0);
        // The place found can lie farther from the target than the agent is now. A melee agent of
        // greater GridWeight then holds its ground and leaves the yielding to the lighter one, in
        // line with IsTooNear.
        bool stepsBack = FIntVector2.DistanceSquared(target.GetPosition(), place) > reg.CombatTargetDistance * reg.CombatTargetDistance;
        return stepsBack && reg.RangeType == RangeTypes.MELEE && reg.GridWeight > target.GridWeight ? position : place;
    }

    /// <summary>
    /// Arrival and reachability are judged by Dest, which Execute sets and BeginExecution doesn't.
    /// </summary>
    public override bool IsComplete(SimMercAgentRegisters reg) =>
        !CanExecuteMovement(reg)
        || reg.ArrivedAt(reg.Dest, 0)
        || !reg.CanReach(reg.Dest, SimCollisionFlags.NONE)
        || (FindTarget(reg) is { } target && (IsHeldOff(reg, target) || IsPursued(reg, target)));

    /// <summary>A ranged agent whose target follows it would give ground forever without a blow.</summary>
    private static bool IsPursued(SimMercAgentRegisters reg, SimMercAgentRegisters target) =>
        reg.RangeType == RangeTypes.RANGED
        && target.CombatTargetID == reg.AgentID
        && reg.CombatTargetDistance <= reg.GetRangeFor(target) + reg.RangeThreshold;

    /// <summary>The target's body may cover the place; from its edge the agent reaches it just as well.</summary>
    private static bool IsHeldOff(SimMercAgentRegisters reg, SimMercAgentRegisters target) =>
        reg.CombatTargetDistance <= reg.Radius + target.Radius + TouchTolerance
        && (reg.HasSeparationCollision() || target.HasSeparationCollision())
        && reg.CombatTargetDistance <= reg.GetRangeFor(target) + reg.RangeThreshold;

    public override void FinishExecution(SimMercAgentRegisters reg)
    {
        reg.FaceType = FacingTypes.FACE_COMBAT_TARGET;
        Halt(reg);
    }
}
