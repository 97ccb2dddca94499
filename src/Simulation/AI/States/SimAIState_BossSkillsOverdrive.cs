namespace Brask.Simulation;

public sealed class SimAIState_BossSkillsOverdrive(SimMercAgentRegisters reg, List<SimBossSkillData> records)
    : SimAIState_BossSkills(reg, records);
