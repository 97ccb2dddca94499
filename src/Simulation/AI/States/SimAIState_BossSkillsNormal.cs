namespace Brask.Simulation;

/// <summary>The scripts of a boss that isn't overdriven, or of one without scripts for that.</summary>
public sealed class SimAIState_BossSkillsNormal : SimAIState_BossSkills
{
    private readonly bool _hasOverdriveSkills;

    public SimAIState_BossSkillsNormal(SimMercAgentRegisters reg, List<SimBossSkillData> records, bool hasOverdriveSkills)
        : base(reg, records)
    {
        Name = "BOSSNORM";
        _hasOverdriveSkills = hasOverdriveSkills;
    }

    public override bool CanExecute(SimMercAgentRegisters reg) =>
        base.CanExecute(reg) && !(_hasOverdriveSkills && reg.OverdriveController.IsOverdriven());
}
