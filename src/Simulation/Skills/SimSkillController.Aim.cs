/*
 * Chooses whom a skill aims at, where it points and where the agent should walk to cast it.
 * FindAutoTargetPos builds on FindAutoTargetId, while GetPositionInSkillRange and GetSkillMoveTo
 * turn a cast's config into a destination. Distances run between centres, with a radius added
 * where a body should count. The methods only compute; none of them moves the agent.
 */
namespace Brask.Simulation;

// Whom a skill aims at by itself, and how far it reaches.
public sealed partial class SimSkillController
{
    public int FindAutoTargetId(SimSkillDataInstance instance)
    {
        var targetType = instance.Data.AutoTargetType;
        // Under manual control the present enemy wins over the skill's own evaluation.
        if (Registers.IsSteeredByHand && Registers.HasTarget && targetType == SimPropertyEffectData.TargetTypes.ENEMY)
            return Registers.CombatTargetID;
        // The skill's evaluation comes first, and the target type decides only if that gives no
        // valid id. When the fallback finds nobody either, the invalid id is returned, so callers
        // must look it up and expect nothing.
        int evaluated = instance.EvaluateTarget();
        if (SimAgent.IsValidId(evaluated))
            return evaluated;
        return targetType switch
        {
            SimPropertyEffectData.TargetTypes.SELF => Registers.AgentID,
            SimPropertyEffectData.TargetTypes.ENEMY => Sim.GetAgentFromID(Registers.CombatTargetID)?.AgentID ?? evaluated,
            SimPropertyEffectData.TargetTypes.FRIENDLY or SimPropertyEffectData.TargetTypes.FRIENDLY_EXCLUDE_SELF =>
                FindFriendId(targetType == SimPropertyEffectData.TargetTypes.FRIENDLY_EXCLUDE_SELF) ?? evaluated,
            _ => evaluated,
        };
    }

    // The leader first, then the first of the team.
    private int? FindFriendId(bool excludeSelf)
    {
        // A leader asking for a friend passes over itself here, but the loop below may still
        // return it unless excludeSelf is set.
        if (Sim.AgentController.GetLeaderAgentForTeam(Registers.Team) is { } leader && leader.AgentID != Registers.AgentID)
            return leader.AgentID;
        foreach (var friend in Sim.AgentController.GetAllRegistersByTeam(Registers.Team))
        {
            if (!excludeSelf || friend.AgentID != Registers.AgentID)
                return friend.AgentID;
        }
        return null;
    }

    public void FindAutoTargetPos(SimSkillDataInstance instance, out FIntVector2 targetPos, out FIntVector2 targetVec, out int targetId)
    {
        var position = Registers.GetPosition();
        // The aim is first set just ahead along the facing, and stays so if no target is found.
        targetVec = Registers.Facing;
        targetPos = position + Registers.Facing;
        targetId = FindAutoTargetId(instance);
        // A fixed aim keeps the facing and points half the pattern's length ahead; the target's id
        // is still reported.
        if (Registers.StatsData.FixedAim == 1)
        {
            if (instance.PatternData is { } pattern)
                targetPos = position + Registers.Facing * (pattern.Length / 2);
            return;
        }
        if (Sim.GetAgentRegFromID(targetId) is not { } target)
            return;
        // An agent that targets itself keeps the point ahead, since its own position would give a
        // vector without direction.
        if (target != Registers)
            targetPos = target.GetPosition();
        targetVec = targetPos - position;
        targetVec.Normalize();
    }

    public bool IsPositionInSkillRange(FIntVector2 targetPos, FInt dist, FInt radius) =>
        FIntVector2.Distance(Registers.GetPosition(), targetPos) < dist + radius;

    /// <summary>
    /// With a reach of 300 and a queue range of 50, this is true only beyond 350.
    /// </summary>
    public bool IsPositionOutOfSkillQueueRange(SimSkillDataInstance instance, FIntVector2 targetPos, FInt queueRange) =>
        FIntVector2.Distance(Registers.GetPosition(), targetPos) > instance.MaxRange + queueRange;

    /// <summary>Where to walk so that a waiting cast comes into range.</summary>
    public FIntVector2 GetPositionInSkillRange(SkillConfig config)
    {
        var position = Registers.GetPosition();
        var maxRange = GetSkillDataInstance(config.SkillID)?.MaxRange ?? FInt.ZeroF;
        var toTarget = config.TargetPos - position;
        // Already close enough: with a reach of 400 and a target radius of 20, the agent stays put
        // at 320 or less.
        if (toTarget.Magnitude <= GetThreeQuarters(maxRange) + GetRadius(config.TargetID))
            return position;

        // Beyond the target, as the walk ends once the cast is in range and not before.
        toTarget.Normalize();
        // From 0 towards a target at 1000 with a reach of 400, the destination is 1400.
        return config.TargetPos + toTarget * maxRange;
    }

    /// <summary>The point on the agent's side of the target at three quarters of the skill's reach.</summary>
    public FIntVector2 GetSkillMoveTo(SkillConfig config, int targetId)
    {
        // Follows the target's present position and falls back on the stored one when the target
        // is gone.
        var target = Sim.GetAgentRegFromID(targetId)?.GetPosition() ?? config.TargetPos;
        var fromTarget = Registers.GetPosition() - target;
        fromTarget.Normalize();
        // From 0 towards a target at 1000 with a reach of 400, the point is 700. An unknown skill
        // has no reach, which leaves the target's own position.
        return target + fromTarget * GetThreeQuarters(GetSkillDataInstance(config.SkillID)?.MaxRange ?? FInt.ZeroF);
    }

    private static FInt GetThreeQuarters(FInt range) => range * 3 / 4;
}
