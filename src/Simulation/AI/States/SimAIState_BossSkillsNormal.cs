namespace Brask.Simulation;

public sealed class SimAIState_BossSkillsNormal(SimMercAgentRegisters reg, List<SimBossSkillData> records, bool hasOverdriveSkills)
    : SimAIState_BossSkills(reg, records)
{
    private readonly bool _hasOverdriveSkills = hasOverdriveSkills;
}
