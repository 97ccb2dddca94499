/*
 * Works out figures for the hero screens through two static helpers that don't call each other.
 * One sums the effects of the talismans into a fresh stats object; the other turns chosen stats
 * into named entries. Neither changes the stats passed in, and the talisman sums hold only the
 * additions, so totals need the base added.
 */
using static Brask.Simulation.SimPropertyEffectData;

namespace Brask.Simulation;

// What the hero screens show.
public sealed partial class MercenaryStatsData
{
    /// <summary>Only what the talismans add. In battle the same effects are granted as buffs instead.</summary>
    public static MercenaryStatsData CreateFromSimTalismanMercData(
        ISimGameDataProvider provider, MercenaryStatsData baseData, List<SimTalismanModel> talismans)
    {
        var extra = new MercenaryStatsData();
        foreach (var effect in SimTalismanUtility.GetTalismanEffects(provider, talismans))
        {
            // The level is fixed at 1 here, and the switch adds the result either as a percentage
            // of the base or as plain points. An effect on a stat without a case adds nothing.
            int power = GetStatAtLevel(effect.Power, 1);
            switch (effect.TargetStatType)
            {
                case STAT_TYPES_ATTACK:
                    // The percentage is taken from baseData and not from the running sum, so the
                    // order of effects doesn't matter: two effects of 10 on a base attack of 200
                    // add 20 each, 40 in all.
                    extra.Attack += SimMath.IntPercent(baseData.Attack, power);
                    break;
                case STAT_TYPES_ATTACK_FLAT:
                    extra.Attack += power;
                    break;
                case STAT_TYPES_HEALTH_PERCENT:
                    extra.Health += SimMath.IntPercent(baseData.Health, power);
                    break;
                case STAT_TYPES_HEALTH:
                    extra.Health += power;
                    break;
                case STAT_TYPES_DEFENSE:
                    extra.Defense += SimMath.IntPercent(baseData.Defense, power);
                    break;
                case STAT_TYPES_DEFENSE_FLAT:
                    extra.Defense += power;
                    break;
                case STAT_TYPES_CRIT_CHANCE or STAT_TYPES_CRIT_CHANCE_PERCENT:
                    extra.CritChance += power;
                    break;
                case STAT_TYPES_CRIT_BONUS or STAT_TYPES_CRIT_BONUS_PERCENT:
                    extra.CritBonus += power;
                    break;
                case STAT_TYPES_RESIST:
                    extra.Resist += power;
                    break;
                case STAT_TYPES_MAX_MANA:
                    extra.ManaInitial += power;
                    break;
                case STAT_TYPES_PROC_CHANCE:
                    extra.Luck += power;
                    break;
            }
        }
        return extra;
    }

    /// <summary>
    /// Entries follow the order of types, a repeated type gives a repeated entry, and a type
    /// without a case below is left out, so the result can be shorter than types.
    /// </summary>
    public static List<StatConfig> CreateMercenaryFilteredStatObjects(MercenaryStatsData data, List<SimUtility.StatType> types)
    {
        var stats = new List<StatConfig>();
        foreach (var type in types)
        {
            switch (type)
            {
                case SimUtility.StatType.HP:
                    stats.Add(new(type, "Health", data.Health));
                    break;
                case SimUtility.StatType.ATK:
                    stats.Add(new(type, "Attack", data.Attack));
                    break;
                case SimUtility.StatType.DEF:
                    stats.Add(new(type, "Defense", data.Defense));
                    break;
                case SimUtility.StatType.MANA:
                    // Evolution counts from 1 but the list from 0, so evolution 3 asks for index
                    // 2. Stats whose Evolution was never set ask for -1.
                    stats.Add(new(type, "Mana", SimStatGrowthData.GetValue(data.ManaMax, data.Evolution - 1)));
                    break;
            }
        }
        return stats;
    }
}
