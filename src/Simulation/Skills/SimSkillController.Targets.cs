namespace Brask.Simulation;

public sealed partial class SimSkillController
{
    public int FindAutoTargetId(SimSkillDataInstance instance) => throw new NotImplementedException();

    public void FindAutoTargetPos(SimSkillDataInstance instance, out FIntVector2 targetPos, out FIntVector2 targetVec, out int targetId) =>
        throw new NotImplementedException();

    public static List<SimMercAgentRegisters> GetSkillTargets(
        SimAgentRegisters sreg, SimSkillData? skillData, SimSkillPatternData? patternData, FIntVector2 sourcePos, int targetId,
        FIntVector2 targetPos, SimPropertyEffectData propData, int skillLevel) => throw new NotImplementedException();

    public static List<SimMercAgentRegisters> GetSkillTargetsByPattern(
        SimAgentRegisters sreg, SimSkillData? skillData, SimSkillPatternData patternData, FIntVector2 sourcePos, int targetId,
        FIntVector2 targetPos) => throw new NotImplementedException();

    public bool IsPositionInSkillRange(FIntVector2 targetPos, FInt dist, FInt radius) => throw new NotImplementedException();

    public bool IsPositionOutOfSkillQueueRange(SimSkillDataInstance instance, FIntVector2 targetPos, FInt queueRange) =>
        throw new NotImplementedException();

    public FIntVector2 GetPositionInSkillRange(SkillConfig config) => throw new NotImplementedException();

    public FIntVector2 GetSkillMoveTo(SkillConfig config, int targetId) => throw new NotImplementedException();
}
