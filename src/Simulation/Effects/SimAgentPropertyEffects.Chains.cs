/*
 * Lets buffs answer damage with a further effect, whose power is a share of the damage or health
 * involved. HandlePreDamageApplied adds damage up against the owner's delta buffs and tells
 * whether the owner endures; HandleDamageApplied consults the buffs of both attacker and owner.
 * Both paths end in SendChained, which changes no effect list itself but issues a command for the
 * current tick. The running sums sit in HealthDelta and AffinityDmgDelta, keyed by DataID.
 */
using static Brask.Simulation.SimPropertyEffectData;

namespace Brask.Simulation;

// Buffs that react to damage, kills and lasting effects with a further effect.
public sealed partial class SimAgentPropertyEffects
{
    /// <returns>Whether the owner endures the damage that triggered the reaction.</returns>
    public bool HandlePreDamageApplied(int amount, int affinityAdjust, SimAgentRegisters? attacker, SimSkillData? skill)
    {
        string reaction = CheckForChainedFromDelta(registers, registers, amount, STAT_TYPES_HEALTH_PERCENT_DELTA, HealthDelta);
        // The result is dropped: an affinity reaction sends its effect but can't make the owner
        // endure.
        if (affinityAdjust >= 1)
            CheckForChainedFromDelta(registers, registers, amount, STAT_TYPES_AFFINITY_DMG_DELTA, AffinityDmgDelta);
        return reaction == STAT_TYPES_ENDURE;
    }

    public void HandleDamageApplied(bool wasJustKilled, int amount, int affinityAdjust, SimAgentRegisters? attacker, SimSkillData? skill)
    {
        if (attacker is not SimMercAgentRegisters source || registers.AgentType != AgentTypes.MERCENARY)
            return;
        // Leech buffs belong to the attacker and pay the attacker. A kill is measured by the
        // victim's maximum health, not by the hit.
        CheckForChainedPropEffectFromBuff(STAT_TYPES_LEECH_ON_DAMAGE, source, source, amount);
        if (wasJustKilled)
            CheckForChainedPropEffectFromBuff(STAT_TYPES_LEECH_ON_KILL, source, source, registers.HealthMax);
        if (skill is { Activation: SimSkillData.ActivationTypes.ATTACK })
            CheckForChainedPropEffectFromBuff(STAT_TYPES_CHAIN_TO_TARGET_ON_BASIC_ATTACK_DMG, source, registers, amount);
        // The roles turn round here: the owner's buff strikes back at the attacker.
        CheckForChainedPropEffectFromBuff(STAT_TYPES_DMG_REVENGE, registers, source, amount);
    }

    public void CheckForChainedPropEffectFromBuff(
        string statType, SimMercAgentRegisters source, SimMercAgentRegisters target, int amount)
    {
        // The net power has to be positive, so a buff cancelled out by debuffs doesn't react. The
        // amount loses its sign, so negative and positive amounts react alike.
        if (source.PropEffects.GetStatBuffPowerAdjust(statType) > 0)
            CreateChainedPropEffectFromBuff(statType, source, target, Math.Abs(amount));
    }

    public void CreateChainedPropEffectFromBuff(
        string statType, SimMercAgentRegisters source, SimMercAgentRegisters target, int amount)
    {
        foreach (var instance in source.PropEffects.GetStatBuffInstances(statType))
        {
            if (FindChained(instance.Data) is { } chained)
                CreateChainedPropEffect(chained, instance.DataID, instance.Level, source, target, amount);
        }
    }

    /// <summary>Reaches the given target alone.</summary>
    public SimPropertyEffectData? CreateChainedPropEffectFromBuff(
        SimPropertyEffectInstance instance, SimMercAgentRegisters source, SimMercAgentRegisters target, int amount)
    {
        var chained = FindChained(instance.Data);
        if (chained is not null)
            SendChained(chained, instance.DataID, instance.Level, source, target, amount);
        return chained;
    }

    /// <summary>Reaches whom the chained effect aims at, and the given target in any case.</summary>
    public void CreateChainedPropEffect(
        SimPropertyEffectData chained, string carriedId, int level, SimMercAgentRegisters source, SimMercAgentRegisters? target, int amount)
    {
        var targets = SimMercAgentRegisters.GetTargets(Sim, source, chained.TargetType);
        // Keeps a target that GetTargets already found from being hit twice.
        if (target is not null && !targets.Contains(target))
            targets.Add(target);
        foreach (var reached in targets)
            SendChained(chained, carriedId, level, source, reached, amount);
    }

    private void SendChained(
        SimPropertyEffectData chained, string carriedId, int level, SimMercAgentRegisters source, SimMercAgentRegisters target, int amount)
    {
        // The chained power is a percentage, read at the level of the carrying buff: 25 on an
        // amount of 200 gives 50.
        int power = SimMath.IntPercent(amount, GetStatAtLevel(chained.Power, level));
        var config = new SimConfig_PropertyEffect(
            Sim, Sim.TotalTicks, chained.ID, carriedId, level, SimConfig_PropertyEffect.PATTERN_SINGLE, chained.GetFirstHitTime(), 0,
            new(source), new(target), power);
        Sim.AddSystemCommand(new SimCommand_PropertyEffect(config, Sim));
    }

    /// <summary>Adds the damage up and reacts once it reaches a buff's share of the owner's health.</summary>
    /// <returns>The stat key of the last reaction; empty when there was none.</returns>
    public string CheckForChainedFromDelta(
        SimMercAgentRegisters source, SimMercAgentRegisters target, int amount, string statType, Dictionary<string, int> deltas)
    {
        string result = "";
        foreach (var instance in PropertyEffectBuffs)
        {
            if (instance.Data.TargetStatType != statType || instance.Finished())
                continue;
            // Damage below the threshold stays in the sum, so small hits add up until one of them
            // triggers the buff.
            int taken = deltas.GetValueOrDefault(instance.DataID) + Math.Abs(amount);
            deltas[instance.DataID] = taken;
            if (SimMath.IntDivide(taken, registers.HealthMax) < instance.Power)
                continue;
            // The reaction is scaled by the latest hit alone, not by the sum that reached the
            // threshold.
            if (CreateChainedPropEffectFromBuff(instance, source, target, Math.Abs(amount)) is { } chained)
                result = chained.TargetStatType;
            // Clears the sum for a later buff with the same id. The spent buff is finished, not
            // removed, since a removal would break the foreach.
            deltas[instance.DataID] = 0;
            instance.Finish();
        }
        return result;
    }
}
