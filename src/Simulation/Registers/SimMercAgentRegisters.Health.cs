namespace Brask.Simulation;

// Damage and healing as they reach the agent.
public partial class SimMercAgentRegisters
{
    public override void PreDamage(
        int amount, SimAgentRegisters? source, SimSkillData? skillData, SimEvent.AdjustHealthInfo info)
        => throw new NotImplementedException();

    public override void PostDamage(
        int amount, SimAgentRegisters? source, SimSkillData? skillData, SimEvent.AdjustHealthInfo info, bool wasJustKilled)
        => throw new NotImplementedException();

    public override bool ApplyDamage(SimAgentRegisters? source, SimSkillData? skillData, SimEvent.AdjustHealthInfo info)
        => throw new NotImplementedException();

    public override bool AdjustHealth(SimEvent.AdjustHealthInfo info) => throw new NotImplementedException();

    public override void ApplyHeal(SimPropertyEffectInstance instance, SimEvent.AdjustHealthInfo info)
        => throw new NotImplementedException();
}
