namespace Brask.Simulation;

public sealed partial class SimSkillController
{
    public SkillConfig CreateSkillConfig(int skillIndex) => throw new NotImplementedException();

    public SkillConfig GetUseSkillConfig(SimAgentRegisters treg, int index) => throw new NotImplementedException();

    public SkillConfig GetUseSkillConfig(FIntVector2 sourcePos, FIntVector2 targetPos, FIntVector2 targetVec, int index, int targetId) =>
        throw new NotImplementedException();

    public SkillConfig GetSkillConfig(SimAgentRegisters treg, string skillId) => throw new NotImplementedException();

    public SkillConfig GetAttackSkillConfig(SimAgentRegisters treg) => throw new NotImplementedException();

    public SkillConfig GetEmptyAttackSkillConfig() => throw new NotImplementedException();
}
