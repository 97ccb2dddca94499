namespace Brask.Simulation;

public sealed partial class SimSkillController
{
    public void ToggleBasicAttack(bool toggle) => throw new NotImplementedException();

    public void LoopBasicAttack() => throw new NotImplementedException();

    public void BasicAttackLooped() => throw new NotImplementedException();

    public bool HasPendingBasicAttack() => throw new NotImplementedException();

    public bool HasPendingBasicAttackLoop() => throw new NotImplementedException();

    public void OnBossSkillUsed(SimBossSkillData bossSkillData) => throw new NotImplementedException();

    public bool HasBossSkillCooldown() => throw new NotImplementedException();
}
