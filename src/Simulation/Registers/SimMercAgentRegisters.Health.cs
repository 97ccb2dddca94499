/*
 * Routes damage, healing and mana changes through the agent's property effects, overdrive and mana
 * rewards. ApplyDamage may shrink a deadly hit and then hands it to AdjustHealth, where the base
 * class does its part before the boss, overdrive and reward steps react. ApplyHeal sends mana
 * effects to AdjustMana and the others to the base class, unless healing is prevented.
 */
using static Brask.Simulation.SimPropertyEffectData;

namespace Brask.Simulation;

// Damage and healing as they reach the agent.
public partial class SimMercAgentRegisters
{
    public override void PreDamage(
        int amount, SimAgentRegisters? source, SimSkillData? skillData, SimEvent.AdjustHealthInfo info) =>
        info.endured = PropEffects.HandlePreDamageApplied(amount, info.affinityAdjust, source, skillData);

    public override void PostDamage(
        int amount, SimAgentRegisters? source, SimSkillData? skillData, SimEvent.AdjustHealthInfo info, bool wasJustKilled) =>
        PropEffects.HandleDamageApplied(wasJustKilled, amount, info.affinityAdjust, source, skillData);

    /// <summary>An agent that endures keeps its last point of health.</summary>
    public override bool ApplyDamage(SimAgentRegisters? source, SimSkillData? skillData, SimEvent.AdjustHealthInfo info)
    {
        // The sum is taken as a long so that a huge negative amount can't wrap round to a positive
        // one. With 30 Health and an amount of -50, the amount becomes -29.
        if (PropEffects.HasStatBuff(STAT_TYPES_ENDURE) && (long)Health + info.amount < 1)
        {
            info.amount = 1 - Health;
            info.newHealth = 1;
        }

        return AdjustHealth(info);
    }

    public override bool AdjustHealth(SimEvent.AdjustHealthInfo info)
    {
        // Has to be read ahead of the base call, because the dungeon is told the health from
        // before and after it.
        int before = Health;
        bool killed = base.AdjustHealth(info);
        if (AIType == AITypes.BOSS)
            Sim.Dungeon.OnBossHealthChange(before, Health, HealthMax);
        if (info.amount < 0 && OverdriveController.CanOverdrive())
            OverdriveController.AdjustHealth(info.amount);
        RewardHit(info);
        return killed;
    }

    public override void ApplyHeal(SimPropertyEffectInstance instance, SimEvent.AdjustHealthInfo info)
    {
        if (instance.Data.TargetStatType == STAT_TYPES_MANA)
        {
            info.simHit = true;
            AdjustMana(info.amount);
            SendEvent(SimEventTypes.ADJUST_MANA, info);
            return;
        }

        int prevented = GetBuff(STAT_TYPES_PREVENT_HEAL);
        // At 0 nothing prevents the heal, and at -1 it is dropped entirely.
        if (prevented == 0 || (prevented != -1 && SimMath.IntPercent(info.amount, -prevented) >= 1))
            base.ApplyHeal(instance, info);
    }

    /// <summary>Every hit and heal gives its source mana, by the step of the combo.</summary>
    private void RewardHit(SimEvent.AdjustHealthInfo info)
    {
        if (Sim.AgentController.GetMercAgentRegFromID(info.sourceAgentID) is not { } source || info.propEffectID is null)
            return;
        if (Sim.GameDataProvider.GetPropertyEffectData(info.propEffectID)?.ManaGain is not { Count: > 0 } gains)
            return;
        // A combo count outside the list falls back to the first step: with gains of 5, 3 and 2,
        // count 1 gives 3, while -1 and 7 give 5.
        source.AdjustMana(info.comboCount >= 0 && info.comboCount < gains.Count ? gains[info.comboCount] : gains[0]);
    }
}
