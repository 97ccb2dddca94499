namespace Brask.Simulation;

public sealed partial class SimSkillController
{
    public void Init(SimMercAgentRegisters reg, List<SimMercenarySkillData>? skills, int overrideSkillLevel) => throw new NotImplementedException();

    public void Init(SimMercAgentRegisters reg, List<string> skillIds) => throw new NotImplementedException();

    public void InitSkills(List<SimMercenarySkillData> skills, int overrideSkillLevel) => throw new NotImplementedException();

    public void RestoreSkills(SimMercAgentRegisters reg, List<SimMercenarySkillData>? skills, int overrideSkillLevel) =>
        throw new NotImplementedException();

    public int MinManaRequiredForAllSkills() => throw new NotImplementedException();

    public SimSkillDataInstance? GetSkillDataInstance(string? skillID) => throw new NotImplementedException();

    /// <summary>The active skill at an index; none for an index that no skill has.</summary>
    public SimSkillDataInstance? GetSkillData(int index) => throw new NotImplementedException();

    public int GetUseSkillIndex(string skillID) => throw new NotImplementedException();

    public int GetNumSkills() => throw new NotImplementedException();
}
