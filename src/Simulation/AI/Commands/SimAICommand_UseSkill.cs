/*
 * Gives skill commands their common tick and finish. Execute lets a derived command update itself
 * and hold the skill, then runs movement and the timer; the command is complete once the timer is
 * down and UsingAttackSkill is clear. Derived commands start a skill with SetupSkillTimer and
 * ExecuteSkill, and override the protected hooks for what differs.
 */
namespace Brask.Simulation;

/// <summary>Plays a skill out. Its timers count hundredths of a tick, so that a faster agent is done sooner.</summary>
public abstract partial class SimAICommand_UseSkill : SimAICommand
{
    protected int skillTimer;
    protected SimSkillController.SkillConfig? currentSkillConfig;

    protected SimAICommand_UseSkill() => Name = "SKL";

    public string SkillName { get; protected init; } = "NOOP";

    public override bool IsComplete(SimMercAgentRegisters reg) => skillTimer < 1 && !reg.UsingAttackSkill;

    public override void Execute(SimMercAgentRegisters reg)
    {
        UpdateExecute(reg);
        if (SkillPaused(reg))
            return;
        UpdateMovement(reg);
        UpdateSkillTimer(reg);
    }

    public override void FinishExecution(SimMercAgentRegisters reg)
    {
        SendFinishSkill(reg);
        ExecutionFinished(reg);
    }

    protected virtual void UpdateExecute(SimMercAgentRegisters reg)
    {
    }

    /// <summary>
    /// True holds back movement and the timer for this tick, but not UpdateExecute, which has
    /// already run.
    /// </summary>
    protected virtual bool SkillPaused(SimMercAgentRegisters reg) => false;

    protected virtual void ExecutionFinished(SimMercAgentRegisters reg) => reg.UsingAttackSkill = false;

    protected virtual void UpdateSkillTimer(SimMercAgentRegisters reg)
    {
        skillTimer -= reg.ProgramSpeedController.ProgramSpeed;
        if (skillTimer >= 1 || !reg.UsingAttackSkill)
            return;
        reg.UsingAttackSkill = false;
        SendFinishSkill(reg);
    }

    protected void ExecuteSkill(SimMercAgentRegisters reg, SimSkillController.SkillConfig config)
    {
        reg.DesiredSpeed = 0;
        currentSkillConfig = config;
        if (reg.SkillLoadout.GetSkillDataInstance(config.SkillID) is not { } skill)
        {
            // A skill that the loadout lacks ends here without a cooldown; the caller's statements
            // after ExecuteSkill still run.
            FinishExecution(reg);
            return;
        }
        skill.SetCooldown(reg);
        if (config is { IsUserTriggered: true, CastImmediate: true })
            reg.SkillLoadout.AdjustSkillConfigPos(config);
    }

    protected void SetupSkillTimer(SimMercAgentRegisters reg, string skillId) =>
        skillTimer = ToTimer(reg, reg.SkillLoadout.GetSkillDataInstance(skillId)?.GetDuration() ?? 0);

    /// <summary>
    /// At 50 ms a tick, 500 ms become 1000: 10 ticks at speed 100, 8 at speed 125. The division
    /// rounds down, and a tick length of 0 gives 0.
    /// </summary>
    protected static int ToTimer(SimMercAgentRegisters reg, int ms) => reg.Sim.MsPerTick == 0 ? 0 : ms * 100 / reg.Sim.MsPerTick;

    private void SendFinishSkill(SimMercAgentRegisters reg)
    {
        if (currentSkillConfig is not { SkillID.Length: > 0 } config)
            return;
        reg.SendEvent(
            SimEventTypes.FINISH_SKILL, new SimEvent.SkillInfo(reg.SkillLoadout.GetUseSkillIndex(config.SkillID), config, 0, 0));
    }
}
