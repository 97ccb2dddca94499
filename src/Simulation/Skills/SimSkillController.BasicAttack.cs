namespace Brask.Simulation;

// Requests for basic attacks, and the pause after a boss's scripted skill.
public sealed partial class SimSkillController
{
    private bool pendingBasicAttack;
    private bool loopBasicAttack;

    /// <summary>Ticks until the next scripted skill may start.</summary>
    private int bossSkillCooldown;

    public void ToggleBasicAttack(bool toggle)
    {
        if (pendingBasicAttack == toggle)
            return;
        pendingBasicAttack = toggle;
        if (toggle)
            return;
        loopBasicAttack = false;
        Registers.SendEvent(SimEventTypes.FINISH_BASIC_ATTACK);
    }

    public void LoopBasicAttack() => loopBasicAttack = true;

    public void BasicAttackLooped() => loopBasicAttack = false;

    public bool HasPendingBasicAttack() => pendingBasicAttack;

    public bool HasPendingBasicAttackLoop() => loopBasicAttack;

    public void OnBossSkillUsed(SimBossSkillData bossSkillData) => bossSkillCooldown = Sim.MsToTicks(bossSkillData.RechargeTime);

    public bool HasBossSkillCooldown() => bossSkillCooldown > 0;
}
