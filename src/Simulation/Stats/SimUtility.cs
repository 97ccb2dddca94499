/*
 * Finds the growth row for a stat and rarity and computes the grown value from level, evolution,
 * awakening and perfection. The overload taking a rarity only builds the row id and passes on to
 * the one that calculates.
 */
using System.Globalization;

namespace Brask.Simulation;

/// <summary>Growth of a hero's health, attack and defence.</summary>
public static class SimUtility
{
    /// <summary>
    /// Growth factors are thousandths, so 1000 stands for the whole based value.
    /// </summary>
    public const int PERCENT = 1000;
    public const string GROWTH = "nat_{0}_{1}";

    public enum StatType
    {
        HP = 0,
        ATK = 1,
        DEF = 2,
        MIGHT = 3,
        MANA = 4,
    }

    /// <summary>
    /// MIGHT and MANA both fall through to "mt".
    /// </summary>
    public static string GetSuffix(StatType type) => type switch
    {
        StatType.HP => "hp",
        StatType.ATK => "atk",
        StatType.DEF => "def",
        _ => "mt",
    };

    /// <summary>
    /// Rarity 3 with HP gives "nat_3_hp".
    /// </summary>
    public static string GetStatGrowthDataID(int rarity, StatType type) =>
        string.Format(CultureInfo.InvariantCulture, GROWTH, rarity, GetSuffix(type));

    /// <summary>
    /// Rarities below 1 use the rows of rarity 1.
    /// </summary>
    public static int GrowStat(
        ISimGameDataProvider provider, StatType type, int initial, int rarity, int level, int evolution, int awakening, int perfect,
        int baseIndex) =>
        GrowStat(provider, GetStatGrowthDataID(Math.Max(rarity, 1), type), initial, level, evolution, awakening, perfect, baseIndex);

    /// <summary>Without a growth row the stat stays as it is.</summary>
    public static int GrowStat(
        ISimGameDataProvider provider, string growthId, int initial, int level, int evolution, int awakening, int perfect, int baseIndex)
    {
        if (provider.GetStatGrowthData(growthId) is not { } growth)
            return initial;
        long based = (long)initial + growth.GetBaseValue(baseIndex);
        // Evolution counts from 1 and the lists from 0; evolution 0 is clamped to the first entry
        // as well.
        long perLevel = growth.GetLevelGrowth(evolution - 1);
        // The perfect growth replaces the normal one and isn't added to it.
        int ofEvolution = perfect > 0 ? growth.GetPerfectEvoGrowth(evolution - 1) : growth.GetEvoGrowth(evolution - 1);
        int ofAwakening = awakening >= 1 ? growth.GetAwakeningGrowth(evolution - 1) : 0;

        // The stats of big bosses leave 32 bits on the way.
        long grown = based * (perLevel * (level - 1) + ofEvolution + ofAwakening) / PERCENT;
        // With based 1000, 50 per level, level 11 and 200 for evolution, grown is 1000 * (500 +
        // 200) / 1000 = 700, and 1700 with the base included.
        if (growth.IncludeBase)
            grown += based;
        // Clamping keeps a value beyond 32 bits at the limit instead of letting the cast wrap it
        // round.
        return (int)Math.Clamp(grown, int.MinValue, int.MaxValue);
    }
}
