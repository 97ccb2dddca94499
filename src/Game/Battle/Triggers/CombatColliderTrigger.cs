/*
 * Turns physics contacts and leader changes into calls of the object's ITriggerable. The contacts
 * keep collidingAgents up to date, and OnSimEvent reads that set on a PROMOTE_LEADER event to tell
 * whether the lead has crossed the border of the volume. Both routes end in Activate. The
 * triggerable can ask BuildRuleParams for the values that its rules test, and calls
 * OnTriggerSuccess back, which may switch the component off.
 */
using Brask.Pellam.RuleTrees;
using Brask.Pellam.TriggerSystem;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat.TriggerSystem;

/// <summary>
/// Fires the <see cref="ITriggerable"/> on its object when a party hero enters or leaves the trigger volume. A change of
/// leader counts as the leader entering or leaving.
/// </summary>
public sealed class CombatColliderTrigger : SimEventListenerComponent, ITriggerEnter, ITriggerExit, ITriggerRuleParamValuesProvider
{
    public bool triggerOnlyOnEnter;
    public bool ignoreTriggerWhenDisabled;
    public bool disableOnSuccessfulTrigger;
    public bool disableOnSuccessfulLeaveTrigger;

    private readonly HashSet<SimAgent> collidingAgents = [];
    private ITriggerable? triggerable;

    public bool IsEnabled => IsActive || !ignoreTriggerWhenDisabled;

    protected override SimEventTypes EventType => SimEventTypes.PROMOTE_LEADER;

    public void OnTriggerEnter(Collider other)
    {
        if (!IsEnabled || GetAgent(other) is not { } agent)
            return;
        collidingAgents.Add(agent);
        Activate(isEnter: true, agent);
    }

    public void OnTriggerExit(Collider other)
    {
        if (!IsEnabled || GetAgent(other) is not { } agent)
            return;
        collidingAgents.Remove(agent);
        Activate(isEnter: false, agent);
    }

    public override void OnSimEvent(SimEvent e)
    {
        if (!IsEnabled || e is not { Agent: { } leader, Arg: SimAgent previous })
            return;
        // Both lookups come before the removal below, or an inactive leader who stood inside would
        // count as outside and no leave would fire. With the old leader inside and the new one
        // outside, the old one leaves; with both inside or both outside, nothing fires.
        bool isInside = collidingAgents.Contains(leader), wasInside = collidingAgents.Contains(previous);
        if (!previous.Registers.Active)
            collidingAgents.Remove(previous);
        if (isInside != wasInside)
            Activate(isInside, isInside ? leader : previous);
    }

    public RuleParamValues BuildRuleParams(TriggerParams triggerParams)
    {
        var values = new RuleParamValues();
        // Without an actor that has MercReg the set stays empty, so Status is missing along with
        // AIType.
        if (triggerParams is CombatTriggerParams { actor.MercReg: { } hero })
        {
            values.AddValueInt(CombatTriggerRuleParams.AIType, (int)hero.AIType);
            values.AddValueInt(CombatTriggerRuleParams.Status, (int)triggerParams.status);
        }
        return values;
    }

    /// <summary>Switches the trigger off for the rest of the battle.</summary>
    public void Disable()
    {
        // Clearing Enabled alone isn't enough: while ignoreTriggerWhenDisabled is false, IsEnabled
        // stays true and contacts still count.
        Get<Collider>()?.Enabled = false;
        (Enabled, ignoreTriggerWhenDisabled) = (false, true);
    }

    protected override void OnCreate()
    {
        triggerable = Get<ITriggerable>();
        triggerable?.OnTriggerSuccess += OnTriggerSuccess;
    }

    protected override void OnDestroy()
    {
        // The base call takes this listener off the event bridge.
        base.OnDestroy();
        triggerable?.OnTriggerSuccess -= OnTriggerSuccess;
    }

    private static CombatTriggerParams BuildParams(SimAgent agent, bool isEnter)
    {
        var actor = CombatActorManager.Instance?.GetActorByAgentID(agent.AgentID);
        return new() { actor = actor, target = actor?.Object, status = isEnter ? TriggerParams.Status.Enter : TriggerParams.Status.Leave };
    }

    private void Activate(bool isEnter, SimAgent agent)
    {
        if (isEnter || !triggerOnlyOnEnter)
            triggerable?.Trigger(BuildParams(agent, isEnter));
    }

    private void OnTriggerSuccess(TriggerParams triggerParams)
    {
        if (disableOnSuccessfulTrigger || (disableOnSuccessfulLeaveTrigger && triggerParams.status == TriggerParams.Status.Leave))
            Disable();
    }
}
