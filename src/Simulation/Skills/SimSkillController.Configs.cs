/*
 * Builds the SkillConfig records that the queue and the casting code work on. One group starts
 * from a skill index and looks up the id, leaving it empty when the index finds nothing. The other
 * starts from an id, keeps SkillIndex at its default and aims along the agent's facing. Both stamp
 * the current total tick as RandomSeed but leave Tick alone, so a caller that needs a time sets
 * it.
 */
namespace Brask.Simulation;

// Where a cast comes from and where it goes.
public sealed partial class SimSkillController
{
    /// <summary>The active skill at an index with automatic aim.</summary>
    public SkillConfig CreateSkillConfig(int skillIndex)
    {
        var position = Registers.GetPosition();
        // An index without a skill still yields a config: it points at the agent's own position,
        // with target id 0.
        if (GetSkillData(skillIndex) is not { } skill)
            return GetUseSkillConfig(position, position, Registers.Facing, skillIndex, 0);
        FindAutoTargetPos(skill, out var targetPos, out var targetVec, out int targetId);
        return GetUseSkillConfig(position, targetPos, targetVec, skillIndex, targetId);
    }

    public SkillConfig GetUseSkillConfig(SimAgentRegisters treg, int index)
    {
        var direction = treg.GetPosition() - Registers.GetPosition();
        direction.Normalize();
        return GetUseSkillConfig(Registers.GetPosition(), treg.GetPosition(), direction, index, treg.AgentID);
    }

    public SkillConfig GetUseSkillConfig(FIntVector2 sourcePos, FIntVector2 targetPos, FIntVector2 targetVec, int index, int targetId) => new()
    {
        SkillIndex = index,
        SkillID = GetSkillData(index)?.Data.ID ?? "",
        RandomSeed = Sim.TotalTicks,
        SourcePos = sourcePos,
        TargetID = targetId,
        TargetPos = targetPos,
        TargetVec = targetVec,
    };

    /// <summary>
    /// Only the id and position come from the target; the direction is the agent's facing, not the
    /// line to the target.
    /// </summary>
    public SkillConfig GetSkillConfig(SimAgentRegisters treg, string skillId) =>
        GetSkillConfig(skillId, treg.AgentID, treg.GetPosition());

    public SkillConfig GetAttackSkillConfig(SimAgentRegisters treg) => GetSkillConfig(treg, AttackSkillID);

    /// <summary>The basic attack without a target.</summary>
    public SkillConfig GetEmptyAttackSkillConfig() => GetSkillConfig(AttackSkillID, 0, Registers.GetPosition());

    private SkillConfig GetSkillConfig(string skillId, int targetId, FIntVector2 targetPos) => new()
    {
        SkillID = skillId,
        RandomSeed = Sim.TotalTicks,
        SourcePos = Registers.GetPosition(),
        TargetID = targetId,
        TargetPos = targetPos,
        TargetVec = Registers.Facing,
    };
}
