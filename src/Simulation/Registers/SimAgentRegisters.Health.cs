namespace Brask.Simulation;

// What effects do to the agent. Fighting agents refine every step.
public partial class SimAgentRegisters
{
    /// <summary>Returns true when this change killed the agent.</summary>
    public virtual bool AdjustHealth(SimEvent.AdjustHealthInfo info) => throw new NotImplementedException();

    public virtual void ApplyPropertyEffectInstance(SimPropertyEffectInstance instance) => throw new NotImplementedException();

    /// <summary>Returns true when it computed the instance's output.</summary>
    public virtual bool AdjustPropEffectLevels(
        SimAgentRegisters? source, SimPropertyEffectInstance instance, SimEvent.AdjustHealthInfo info) => false;

    public virtual void ApplyHeal(SimPropertyEffectInstance instance, SimEvent.AdjustHealthInfo info)
        => throw new NotImplementedException();

    public virtual void PreDamage(
        int amount, SimAgentRegisters? source, SimSkillData? skillData, SimEvent.AdjustHealthInfo info)
    {
    }

    public virtual void PostDamage(
        int amount, SimAgentRegisters? source, SimSkillData? skillData, SimEvent.AdjustHealthInfo info, bool wasJustKilled)
    {
    }

    /// <summary>Returns true when the damage killed the agent.</summary>
    public virtual bool ApplyDamage(SimAgentRegisters? source, SimSkillData? skillData, SimEvent.AdjustHealthInfo info)
        => throw new NotImplementedException();

    public virtual bool CanDamage() => true;

    public virtual bool CanBeKnockedBack() => false;

    public virtual void ApplyKill(bool forced, SimEvent.AdjustHealthInfo? info = null) => throw new NotImplementedException();

    public virtual void ApplyDestroy(bool force) => throw new NotImplementedException();

    public void AdjustHealthDebug(int amount)
    {
    }
}
