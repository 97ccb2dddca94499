/*
 * Works out how hard an effect from one fighting agent hits another. AdjustPropEffectLevels,
 * called from the base class while it calculates the output, passes the power through a chain:
 * skill power, doubling, attack against defence, range, critical hit and affinity. Throughout, the
 * object itself is the target and the attacker is a parameter, so a plain GetBuff reads the
 * target's buffs. The critical and affinity results are also written into the info for the events.
 */
using static Brask.Simulation.SimPropertyEffectData;

namespace Brask.Simulation;

// How strong an effect is on this agent: attack against defence, critical hits, affinity.
public partial class SimMercAgentRegisters
{
    public override void ApplyPropertyEffectInstance(SimPropertyEffectInstance instance)
    {
        base.ApplyPropertyEffectInstance(instance);
        if (instance.Data.EffectType == EffectTypes.CLEANSE)
            PropEffects.CleansePropertyEffects(instance.Data.ChainPropEffectID);
    }

    public override bool AdjustPropEffectLevels(
        SimAgentRegisters? source, SimPropertyEffectInstance instance, SimEvent.AdjustHealthInfo info)
    {
        // Without a fighting source the base class keeps the power by level.
        if (source is not SimMercAgentRegisters attacker)
            return false;

        var type = instance.Data.EffectType;
        // GetFactor gives a percentage, such as 400 for attack 200 against defence 100; a power of
        // 50 then becomes 200.
        int factor = GetFactor(attacker, instance);
        int power = SimMath.IntPercent(instance.Output, 100 + attacker.GetBuff(STAT_TYPES_SKILL_POWER));
        if (IsDoubled(type))
            power = SimMath.IntPercent(power, 200);
        power = AddRangeBonus(attacker, SimMath.IntPercent(power, factor));
        power = AddCritical(attacker, power, info);
        power = AddAffinity(attacker, type, power, info);
        // Damage by percentage ignores the chain above and takes its share of the target's
        // HealthMax. Healing gets the attacker's heal buff on top.
        instance.Output = type switch
        {
            EffectTypes.DAMAGE_PERCENT => SimMath.IntPercent(HealthMax, factor),
            EffectTypes.HEAL or EffectTypes.HOT => SimMath.IntPercent(power, 100 + attacker.GetBuff(STAT_TYPES_HEAL_BUFF)),
            _ => power,
        };
        return true;
    }

    public int GetAffinityPowerAdjust(int power, SimMercAgentRegisters attacker)
    {
        int defence = GetBuff(STAT_TYPES_AFFINITY_DEFENSE);
        if (IsVulnerableTo(attacker))
        {
            // With an AffinityBonus of 30, a damage buff of 20 and a defence of 10, the power
            // rises to 140 percent. A high defence can cancel the bonus but not turn it into a
            // reduction.
            int bonus = AffinityBonus + attacker.GetBuff(STAT_TYPES_AFFINITY_DAMAGE) - defence;
            return SimMath.IntPercent(power, 100 + Math.Max(0, bonus));
        }

        // The reverse case, in which the target's affinity beats the attacker's: a bonus of 30 and
        // a defence of 10 leave 60 percent. The clamp keeps the result between nothing and the
        // full power.
        return BeatsAffinity(MercData.Affinity, attacker.MercData.Affinity, false)
            ? SimMath.IntPercent(power, 100 - Math.Clamp(AffinityBonus + defence, 0, 100))
            : power;
    }

    /// <summary>The percentage of the power that reaches the target.</summary>
    private int GetFactor(SimMercAgentRegisters attacker, SimPropertyEffectInstance instance)
    {
        var stats = attacker.StatsData;
        switch (instance.Data.EffectType)
        {
            // Only this group adds the enraged leader's buff to the attack.
            case EffectTypes.DAMAGE_ATK or EffectTypes.DAMAGE_PIERCE or EffectTypes.DAMAGE_AFFINITY
                or EffectTypes.DAMAGE_UNDEAD or EffectTypes.DOT:
                return Against(attacker, instance, attacker.GetAttack() + attacker.GetBuff(STAT_TYPES_LEADER_ENRAGED));
            case EffectTypes.DAMAGE_STATUS:
                return Against(attacker, instance, attacker.GetAttack());
            case EffectTypes.DAMAGE_DEF:
                return Against(attacker, instance, stats.Defense + attacker.GetBuff(STAT_TYPES_DEFENSE));
            case EffectTypes.DAMAGE:
                // A fixed strength of 100 makes the factor depend on defence alone: 200 defence
                // gives 10000 / 200 = 50 percent.
                return Against(attacker, instance, 100);
            case EffectTypes.HEAL or EffectTypes.HOT:
                // Healing meets no defence, so the attack is used directly as the percentage.
                return stats.Attack + attacker.GetBuff(STAT_TYPES_ATTACK);
            case EffectTypes.DAMAGE_PERCENT:
                return instance.Power;
            default:
                return 100;
        }
    }

    private int GetAttack() => StatsData.Attack + GetBuff(STAT_TYPES_ATTACK) + GetBuff(STAT_TYPES_ATTACK_FLAT);

    // The square of a strong attack is more than 32 bits hold.
    private int Against(SimMercAgentRegisters attacker, SimPropertyEffectInstance instance, long strength) =>
        (int)Math.Min(int.MaxValue, strength * strength / GetDefence(attacker, instance.Data.EffectType));

    /// <summary>At least 1: even an agent without any defence left takes damage.</summary>
    private int GetDefence(SimMercAgentRegisters attacker, EffectTypes type)
    {
        int percentBuff = PropEffects.GetStatBuffPowerAdjust(STAT_TYPES_DEFENSE, attacker);
        int flatBuff = PropEffects.GetStatBuffPowerAdjust(STAT_TYPES_DEFENSE_FLAT, attacker);
        // Piercing skips the buffs only when one of them helps the target. With defence 100 and a
        // buff of 30 it meets 100 instead of 130; with a buff of -30 alone it still profits from
        // the 70.
        bool pierced = type == EffectTypes.DAMAGE_PIERCE && (percentBuff > 0 || flatBuff > 0);
        return Math.Max(1, pierced
            ? StatsData.Defense
            : StatsData.Defense + percentBuff + flatBuff + GetBuff(STAT_TYPES_LEADER_REINFORCEMENTS));
    }

    private bool IsDoubled(EffectTypes type) => type switch
    {
        EffectTypes.DAMAGE_UNDEAD => MercData.Race == SimMercenaryData.RACE_UNDEAD,
        EffectTypes.DAMAGE_STATUS => PropEffects.HasEffectType(EffectTypes.DEBUFF),
        _ => false,
    };

    private static int AddRangeBonus(SimMercAgentRegisters attacker, int power)
    {
        // The buff is the whole percentage, not an addition to 100: 150 turns a power of 200 into
        // 300. At 0 or less it changes nothing, and when both buffs are set they multiply.
        int melee = attacker.GetBuff(STAT_TYPES_ATTACK_MELEE);
        if (melee > 0)
            power = SimMath.IntPercent(power, melee);
        int ranged = attacker.GetBuff(STAT_TYPES_ATTACK_RANGED);
        return ranged > 0 ? SimMath.IntPercent(power, ranged) : power;
    }

    private int AddCritical(SimMercAgentRegisters attacker, int power, SimEvent.AdjustHealthInfo info)
    {
        info.critical = false;
        int chance = attacker.GetRaisedStat(
            attacker.StatsData.CritChance, STAT_TYPES_CRIT_CHANCE, STAT_TYPES_CRIT_CHANCE_PERCENT);
        if (!GetChance(chance))
            return power;

        int bonus = attacker.GetRaisedStat(
            attacker.StatsData.CritBonus, STAT_TYPES_CRIT_BONUS, STAT_TYPES_CRIT_BONUS_PERCENT);
        // A bonus of 50 makes 150 percent of the power.
        power = SimMath.IntPercent(power, 100 + bonus);
        // A hit without any power is not reported as critical.
        info.critical = power > 0;
        return power;
    }

    /// <summary>
    /// Adds the flat buff before the percentage: 20 + 5 raised by 40 percent gives 35. A negative
    /// percentage counts as 0.
    /// </summary>
    private int GetRaisedStat(int stat, string buff, string percentBuff)
    {
        stat += GetBuff(buff);
        return SimMath.IntPercent(stat, 100 + Math.Max(0, GetBuff(percentBuff)));
    }

    private int AddAffinity(SimMercAgentRegisters attacker, EffectTypes type, int power, SimEvent.AdjustHealthInfo info)
    {
        info.affinityType = SimMercenaryData.AffinityTypes.NEUTRAL;
        info.affinityAdjust = 0;
        // Effects within a team, such as heals, stay neutral.
        if (attacker.Team == Team)
            return power;

        int adjusted = GetAffinityPowerAdjust(power, attacker);
        info.affinityAdjust = adjusted - power;
        // A weakened hit keeps the type NEUTRAL, but affinityAdjust shows the loss as a negative
        // number.
        if (adjusted <= power)
            return adjusted;

        info.affinityType = attacker.MercData.Affinity;
        // The extra half comes after affinityAdjust is noted: a power of 100 adjusted to 130
        // reports 30 and returns 195.
        return type == EffectTypes.DAMAGE_AFFINITY ? SimMath.IntPercent(adjusted, 150) : adjusted;
    }

    /// <summary>
    /// The sign of the buff tells whom it concerns: below 0 it makes its bearer vulnerable, above 0
    /// it makes the targets of its bearer vulnerable. Either one holds whatever the affinities are.
    /// </summary>
    private bool IsVulnerableTo(SimMercAgentRegisters attacker) =>
        GetBuff(STAT_TYPES_AFFINITY_VULNERABLE) < 0
        || attacker.GetBuff(STAT_TYPES_AFFINITY_VULNERABLE) > 0
        || BeatsAffinity(attacker.MercData.Affinity, MercData.Affinity, true);

    /// <summary>Fire beats wind, wind water and water fire. Holy and evil beat each other, and only when they attack.</summary>
    private static bool BeatsAffinity(
        SimMercenaryData.AffinityTypes affinity, SimMercenaryData.AffinityTypes other, bool attacks) => affinity switch
        {
            SimMercenaryData.AffinityTypes.FIRE => other == SimMercenaryData.AffinityTypes.WIND,
            SimMercenaryData.AffinityTypes.WATER => other == SimMercenaryData.AffinityTypes.FIRE,
            SimMercenaryData.AffinityTypes.WIND => other == SimMercenaryData.AffinityTypes.WATER,
            SimMercenaryData.AffinityTypes.HOLY => attacks && other == SimMercenaryData.AffinityTypes.EVIL,
            SimMercenaryData.AffinityTypes.EVIL => attacks && other == SimMercenaryData.AffinityTypes.HOLY,
            _ => false,
        };
}
