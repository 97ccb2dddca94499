/*
 * Restricts the script rotation to the time a boss is overdriven; the inherited IsComplete picks
 * up that condition through CanExecute.
 */
namespace Brask.Simulation;

public sealed class SimAIState_BossSkillsOverdrive : SimAIState_BossSkills
{
    public SimAIState_BossSkillsOverdrive(SimMercAgentRegisters reg, List<SimBossSkillData> records)
        : base(reg, records) => Name = "BOSSOVER";

    public override bool CanExecute(SimMercAgentRegisters reg) => base.CanExecute(reg) && reg.OverdriveController.IsOverdriven();
}
