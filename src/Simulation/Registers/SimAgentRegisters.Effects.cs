/*
 * Carries out one property effect on the agent that it hits. ApplyPropertyEffectInstance works out
 * the strength in CalculateOutput, lets ApplyEffectType heal, hurt or merely report, and then has
 * ApplyStatType cancel the orders of an agent that can no longer act. The instance's Output and
 * one AdjustHealthInfo are passed along and changed on the way, so the order of the steps matters.
 * Subclasses take part through AdjustPropEffectLevels and the damage hooks.
 */
using static Brask.Simulation.SimPropertyEffectData;

namespace Brask.Simulation;

// Applying an effect: its strength, its result and its events.
public partial class SimAgentRegisters
{
    public virtual void ApplyPropertyEffectInstance(SimPropertyEffectInstance instance)
    {
        // May be null when no agent has this id; the steps below allow for that.
        var source = _sim.GetAgentRegFromID(instance.SourceId);
        var effect = CreatePropertyEffectInfo(instance);
        var info = CreateAdjustHealthInfo(instance);
        CalculateOutput(source, instance, info);
        // Damage is the default, hence the minus sign; the healing cases replace it with a
        // positive amount.
        info.amount = -instance.Output;

        ApplyEffectType(source, instance, effect, info);
        ApplyStatType(instance.Data.TargetStatType);
        _sim.AgentController.SendEventFor(instance.SourceId, SimEventTypes.SOURCE_PROPERTY_EFFECT_APPLY, effect);
        // Comes last, so that the log shows the final amount and health.
        LogEffect(source, instance, info);
    }

    /// <summary>Returns true when it computed the instance's output.</summary>
    public virtual bool AdjustPropEffectLevels(
        SimAgentRegisters? source, SimPropertyEffectInstance instance, SimEvent.AdjustHealthInfo info) => false;

    private SimEvent.PropertyEffectInfo CreatePropertyEffectInfo(SimPropertyEffectInstance instance)
    {
        var data = instance.Data;
        // The event gives the length of the whole effect: a duration of 500 with 4 intervals is
        // sent as 2000. An effect with 0 intervals counts as one.
        var info = _sim.EventPool.GetPropertyInfoArg().Init(
            AgentID, data.ID, data.EffectType, data.TargetStatType, data.StatusEffectDataID,
            instance.CurrentDuration * Math.Max(1, instance.Intervals), instance.StartTick);
        info.position = GetPosition();
        return info;
    }

    /// <summary>
    /// Health is still the value before the effect; DealDamage and AdjustHealth bring newHealth up
    /// to date.
    /// </summary>
    private SimEvent.AdjustHealthInfo CreateAdjustHealthInfo(SimPropertyEffectInstance instance) => new()
    {
        skillID = instance.SkillDataID,
        propEffectID = instance.DataID,
        tick = _sim.TotalTicks,
        newHealth = Health,
        maxHealth = HealthMax,
        sourceAgentID = instance.SourceId,
        targetAgentID = AgentID,
        simHit = instance.Data.UseSimHit,
        comboCount = instance.ComboCount,
        activationType = instance.ActivationType,
        isDraggedSkill = instance.IsDraggedSkill,
    };

    private void CalculateOutput(
        SimAgentRegisters? source, SimPropertyEffectInstance instance, SimEvent.AdjustHealthInfo info)
    {
        // A chained effect brings its finished strength along, so level, attack and critical hits
        // are not applied to it.
        if (instance.ChainedPower > 0)
        {
            instance.Output = instance.ChainedPower;
            return;
        }

        // Must be set before AdjustPropEffectLevels, which takes Output as its starting power.
        instance.Output = GetStatAtLevel(instance.Data.Power, instance.Level);
        // Only when no override has done the work is the percentage taken here: a Power of 5 on
        // 20000 health gives 1000.
        if (!AdjustPropEffectLevels(source, instance, info) && instance.Data.EffectType == EffectTypes.DAMAGE_PERCENT)
            instance.Output = SimMath.IntPercent(HealthMax, instance.Power);
    }

    private void ApplyEffectType(
        SimAgentRegisters? source,
        SimPropertyEffectInstance instance,
        SimEvent.PropertyEffectInfo effect,
        SimEvent.AdjustHealthInfo info)
    {
        switch (instance.Data.EffectType)
        {
            case EffectTypes.HEAL or EffectTypes.LEECH:
                // Output is a percentage until here: 15 on a HealthMax of 20000 becomes 3000
                // health.
                if (instance.Data.TargetStatType == STAT_TYPES_HEALTH_PERCENT)
                    instance.Output = SimMath.IntPercent(HealthMax, instance.Output);
                info.amount = instance.Output;
                ApplyHeal(instance, info);
                break;
            case EffectTypes.HOT:
                info.amount = instance.Output;
                ApplyHeal(instance, info);
                // A repeating effect is announced on its first application only, while its health
                // events go out each time.
                if (instance.Initial)
                    SendEvent(SimEventTypes.PROPERTY_EFFECT, effect);
                break;
            case EffectTypes.DOT:
                DealDamage(source, instance, info);
                // Sent after the damage, so that the event carries the new health and whether the
                // agent died.
                SendEvent(SimEventTypes.ADJUST_HEALTH_OVER_TIME, info);
                if (instance.Initial)
                    SendEvent(SimEventTypes.PROPERTY_EFFECT, effect);
                break;
            // No health changes in this case; the event is what tells others of the effect.
            case EffectTypes.BUFF or EffectTypes.DEBUFF or EffectTypes.CLEANSE:
                SendEvent(SimEventTypes.PROPERTY_EFFECT, effect);
                break;
            case EffectTypes.SUMMON:
                break;
            // Takes the remaining damage types as well as HIDDEN, which hurts without an event.
            // The event belongs to the source, so damage without a known source sends none.
            default:
                DealDamage(source, instance, info);
                info.simHit |= this is SimAgentTouchRegisters || source is SimAgentTouchRegisters;
                if (instance.Data.EffectType != EffectTypes.HIDDEN)
                    source?.SendEvent(SimEventTypes.ADJUST_HEALTH, info);
                break;
        }
    }

    private void DealDamage(SimAgentRegisters? source, SimPropertyEffectInstance instance, SimEvent.AdjustHealthInfo info)
    {
        // Kept apart from info.amount, which PreDamage can change; both hooks thus receive the
        // full amount as it was before.
        int amount = -instance.Output;
        PreDamage(amount, source, instance.SkillData, info);
        bool killed = ApplyDamage(source, instance.SkillData, info);

        // A reaction to damage must not set off further reactions.
        if (instance.ChainedPower == 0)
            PostDamage(amount, source, instance.SkillData, info, killed);
        // Read again because a kill sets Health to 0 after AdjustHealth may have noted a negative
        // value.
        info.newHealth = Health;
        info.causedDeath = killed;
    }

    /// <summary>
    /// Goes by the stat alone, whatever the effect type. It runs after the damage, so the health
    /// test for a knockdown sees the result of the hit.
    /// </summary>
    private void ApplyStatType(string statType)
    {
        var controller = _sim.AgentController;
        switch (statType)
        {
            case STAT_TYPES_FREEZE or STAT_TYPES_PETRIFY or STAT_TYPES_STUN:
                controller.RemoveAllPropertyEffectOrdersBySourceID(AgentID);
                break;
            // Silence stops skill orders only; the other states stop all orders that come from
            // this agent.
            case STAT_TYPES_SILENCE:
                controller.RemoveSkillPropertyEffectOrdersBySourceID(AgentID);
                break;
            case STAT_TYPES_KNOCKDOWN:
                if (Health >= 1)
                    SendEvent(SimEventTypes.KNOCKDOWN_START);
                controller.RemoveAllPropertyEffectOrdersBySourceID(AgentID);
                break;
        }
    }

    private void LogEffect(SimAgentRegisters? source, SimPropertyEffectInstance instance, SimEvent.AdjustHealthInfo info)
    {
        if (!_sim.LogController.IsEnabled)
            return;

        var message = _sim.LogController.BeginMessage().Append("APPLIED PROPEFFECTINST FROM ");
        if (source != null)
            source.LogInfoToStringBuilder(message);
        else
            message.Append(' ').Append(instance.SourceId).Append(' ');
        message.Append(" TO ");
        LogInfoToStringBuilder(message);
        _sim.LogController.LogMessage(message.Append(' ').Append(info));
    }
}
