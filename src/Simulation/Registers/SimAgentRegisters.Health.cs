/*
 * Changes an agent's health and takes it out of the battle. Heals and damage both end in
 * AdjustHealth, which notices the step from living to dead and calls ApplyKill. ApplyKill only
 * deactivates the agent, while ApplyDestroy removes it from the AI world.
 */
namespace Brask.Simulation;

// Losing and gaining health, and death. Fighting agents refine every step.
public partial class SimAgentRegisters
{
    /// <summary>Returns true when this change killed the agent.</summary>
    public virtual bool AdjustHealth(SimEvent.AdjustHealthInfo info)
    {
        int before = Health;
        // An endured hit leaves exactly 1 health: from 40 the amount becomes -39.
        if (info.endured)
            info.amount = 1 - before;
        // Added in 64 bits so that huge amounts cannot wrap round. Healing stops at HealthMax: 90
        // of 100 plus 30 gives 100.
        Health = (int)Math.Clamp((long)before + info.amount, int.MinValue, HealthMax);
        info.newHealth = Health;

        // Only the step from 1 or more to 0 or less counts, so a dead agent is not killed twice.
        bool killed = before >= 1 && Health <= 0;
        if (killed)
            ApplyKill(info.sourceAgentID == AgentID, info);
        if (info.amount < 0)
            SendEvent(SimEventTypes.HIT);
        return killed;
    }

    public virtual void ApplyHeal(SimPropertyEffectInstance instance, SimEvent.AdjustHealthInfo info)
    {
        if (this is SimAgentTouchRegisters)
            info.simHit = true;
        AdjustHealth(info);
        SendEvent(SimEventTypes.ADJUST_HEALTH, info);
    }

    public virtual void PreDamage(
        int amount, SimAgentRegisters? source, SimSkillData? skillData, SimEvent.AdjustHealthInfo info)
    {
    }

    public virtual void PostDamage(
        int amount, SimAgentRegisters? source, SimSkillData? skillData, SimEvent.AdjustHealthInfo info, bool wasJustKilled)
    {
    }

    /// <summary>Returns true when the damage killed the agent.</summary>
    public virtual bool ApplyDamage(SimAgentRegisters? source, SimSkillData? skillData, SimEvent.AdjustHealthInfo info) =>
        AdjustHealth(info);

    public virtual bool CanDamage() => true;

    public virtual bool CanBeKnockedBack() => false;

    public virtual void ApplyKill(bool forced, SimEvent.AdjustHealthInfo? info = null)
    {
        if (!Active)
            return;
        // PendingActive goes too, or the next step would make the agent active again.
        Active = PendingActive = false;
        Health = 0;
        _sim.AgentController.RemoveAllPropertyEffectOrdersBySourceID(AgentID);
    }

    public virtual void ApplyDestroy(bool force)
    {
        var controller = _sim.AgentController;
        // Gives up the solo that this agent holds, so that it does not outlast the agent.
        if (controller.WorldState.Solo == AgentID)
            controller.SetSolo(0, 0);
        Destroy = true;
        SendEvent(SimEventTypes.DESTROY, force);
        _sim.AIWorld.UnregisterAgent(AgentID);
        controller.RemoveAllPropertyEffectOrdersBySourceID(AgentID);
    }

    public void AdjustHealthDebug(int amount)
    {
    }
}
