namespace Brask.Simulation;

/// <summary>Plays a boss's scripted skills in strict rotation.</summary>
public abstract class SimAIState_BossSkills : SimAIState
{
    protected SimAIState_BossSkills(SimMercAgentRegisters reg, List<SimBossSkillData> records) => throw new NotImplementedException();

    public static List<SimAICommand> ParseCommands(List<string> lines, SimMercAgentRegisters reg) => throw new NotImplementedException();
}
