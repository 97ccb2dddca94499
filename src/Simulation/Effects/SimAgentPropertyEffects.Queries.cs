/*
 * Answers questions about the owner by walking PropertyEffectBuffs, and changes nothing.
 * GetStatBuffPowerAdjust nets the powers for one stat, debuffs against buffs; the other queries
 * find, count or test instances. Stun, silence and similar states are read from live instances on
 * each call, so a state ends as soon as its last instance is finished. Where a single match is
 * reported, it is the first in the list.
 */
using static Brask.Simulation.SimPropertyEffectData;

namespace Brask.Simulation;

// What the effects on the owner add up to. Finished instances still count, unless only live ones are asked for.
public sealed partial class SimAgentPropertyEffects
{
    /// <summary>Percentages of attack and defence compound in the order in which the effects were added.</summary>
    /// <param name="source">Leaves out effects that are meant for another class than this agent's.</param>
    public int GetStatBuffPowerAdjust(string statType, SimMercAgentRegisters? source = null)
    {
        int sum = 0;
        // 200 attack with two buffs of 10 gives 20 and then 22, a tenth of 220, so 42 in all. It
        // stays null until the first such percentage, when the base stat is read.
        int? runningBase = null;
        foreach (var instance in PropertyEffectBuffs)
        {
            var data = instance.Data;
            if (data.TargetStatType != statType || (source is not null && !CountsFor(data, source)))
                continue;
            // Kinds other than buff and debuff add nothing, whatever their power.
            int sign = data.EffectType switch
            {
                EffectTypes.BUFF => 1,
                EffectTypes.DEBUFF => -1,
                _ => 0,
            };
            // A positive chained power was already worked out from damage or a stat, so it is
            // added as it is and leaves the running base alone.
            int value = instance.ChainedPower;
            if (value <= 0)
            {
                switch (statType)
                {
                    case STAT_TYPES_ATTACK:
                    case STAT_TYPES_DEFENSE:
                        runningBase ??= statType == STAT_TYPES_ATTACK ? registers.StatsData.Attack : registers.StatsData.Defense;
                        value = SimMath.IntPercent(runningBase.Value, instance.Power);
                        runningBase += sign * value;
                        break;
                    case STAT_TYPES_ATTACK_MELEE:
                    case STAT_TYPES_ATTACK_RANGED:
                        // A power of 50 counts as 150 here, while a stat without effects still
                        // returns 0, so callers get the 100 as part of the result.
                        value = instance.Power + 100;
                        break;
                    default:
                        value = instance.Power;
                        break;
                }
            }
            sum += sign * value;
        }
        return sum;
    }

    /// <summary>
    /// An effect without a class filter counts for every class.
    /// </summary>
    private static bool CountsFor(SimPropertyEffectData data, SimMercAgentRegisters source) =>
        data.ClassFilter == SimMercenaryData.ClassTypes.NONE || data.ClassFilter == source.MercData.Class;

    /// <summary>
    /// FindAll builds a new list, so effects added or removed while a caller walks the result don't
    /// disturb the walk.
    /// </summary>
    public List<SimPropertyEffectInstance> GetStatBuffInstances(string statType) =>
        PropertyEffectBuffs.FindAll(instance => instance.Data.TargetStatType == statType);

    /// <summary>
    /// The match may already be finished; HasStatBuff is the one to ask whether such an effect
    /// still acts.
    /// </summary>
    public SimPropertyEffectInstance? GetStatBuffInstance(string statType)
    {
        foreach (var instance in PropertyEffectBuffs)
        {
            if (instance.Data.TargetStatType == statType)
                return instance;
        }
        return null;
    }

    /// <summary>Only live effects.</summary>
    public bool HasStatBuff(string statType)
    {
        foreach (var instance in PropertyEffectBuffs)
        {
            if (instance.Data.TargetStatType == statType && !instance.Finished())
                return true;
        }
        return false;
    }

    public bool CheckForSingleTargetStatType(string statType) => HasStatBuff(statType);

    /// <summary>Only live effects.</summary>
    public bool HasEffectType(EffectTypes type) => GetEffectTypeCount(type) > 0;

    /// <summary>Only live effects.</summary>
    public int GetEffectTypeCount(EffectTypes type)
    {
        int count = 0;
        foreach (var instance in PropertyEffectBuffs)
        {
            if (instance.Data.EffectType == type && !instance.Finished())
                count++;
        }
        return count;
    }

    /// <summary>
    /// Unlike GetEffectTypeCount, this counts finished instances for as long as they stay in the
    /// list.
    /// </summary>
    public int GetStatBuffCount(EffectTypes type)
    {
        int count = 0;
        foreach (var instance in PropertyEffectBuffs)
        {
            if (instance.Data.EffectType == type)
                count++;
        }
        return count;
    }

    /// <summary>Only live effects.</summary>
    public bool HasBuffInstance(string id)
    {
        foreach (var instance in PropertyEffectBuffs)
        {
            if (instance.DataID == id && !instance.Finished())
                return true;
        }
        return false;
    }

    public bool IsStunned() => HasStatBuff(STAT_TYPES_STUN);

    public bool IsHitStunned() => HasStatBuff(STAT_TYPES_HIT_STUN);

    public bool IsKnockedDown() => HasStatBuff(STAT_TYPES_KNOCKDOWN);

    public bool IsSilenced() => HasStatBuff(STAT_TYPES_SILENCE);

    public bool CannotCast() => CannotCast(out _);

    /// <param name="statType">What keeps the owner from casting; empty when nothing does.</param>
    public bool CannotCast(out string statType)
    {
        foreach (var instance in PropertyEffectBuffs)
        {
            // Assigned before the test so that a match returns its own key. A miss leaves the last
            // instance's key behind, hence the reset after the loop.
            statType = instance.Data.TargetStatType;
            if (!instance.Finished() && (Incapacitates(statType) || statType == STAT_TYPES_SILENCE))
                return true;
        }
        statType = "";
        return false;
    }

    public bool IsIncapacitated() => IsIncapacitated(out _);

    /// <param name="statType">What keeps the owner from acting; empty when nothing does.</param>
    public bool IsIncapacitated(out string statType)
    {
        foreach (var instance in PropertyEffectBuffs)
        {
            statType = instance.Data.TargetStatType;
            if (!instance.Finished() && Incapacitates(statType))
                return true;
        }
        statType = "";
        return false;
    }

    /// <summary>
    /// Silence isn't among them: it stops casting but not acting, so CannotCast tests for it
    /// separately.
    /// </summary>
    private static bool Incapacitates(string statType) =>
        statType is STAT_TYPES_STUN or STAT_TYPES_PETRIFY or STAT_TYPES_FREEZE or STAT_TYPES_KNOCKDOWN;

    /// <summary>
    /// Narrower than Incapacitates: a stunned or knocked down owner can still animate.
    /// </summary>
    public bool CannotAnimate() => HasStatBuff(STAT_TYPES_PETRIFY) || HasStatBuff(STAT_TYPES_FREEZE);

    /// <summary>A lure works at any distance.</summary>
    public bool CheckForLureBuff() => GetStatBuffPowerAdjust(STAT_TYPES_LURE) != 0;
}
