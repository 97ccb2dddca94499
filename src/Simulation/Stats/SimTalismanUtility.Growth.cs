/*
 * Computes what one talisman gives, as pairs of effect id and value. Primary stats start from base
 * values raised by evolution and then grow by the talisman's level; secondary stats grow by their
 * own level alone. Both go through CalculateGrowth, and the other part of the class sums the pairs
 * over a hero's talismans.
 */
namespace Brask.Simulation;

// The stats of one talisman at its level and evolution.
public static partial class SimTalismanUtility
{
    public const string GrowthTypeMult = "mult";
    public const string GrowthTypeAdd = "add";

    public readonly record struct TalismanPropertyEffectValue(string ProperyEffectName, int Value);

    /// <summary>
    /// Each primary stat gets the sum of all grown base values, so stats differ only through their
    /// "growth_" constants. A missing talisman or data row gives an empty list.
    /// </summary>
    public static List<TalismanPropertyEffectValue> GetPrimaryStatsEffects(ISimGameDataProvider provider, SimTalismanModel? talisman)
    {
        var effects = new List<TalismanPropertyEffectValue>();
        if (talisman is null || provider.GetTalismanData(talisman.Gid) is not { } data)
            return effects;
        // Checked up front, since the loop below indexes all three lists with the same i.
        if (data.GrowthTypes.Count < data.BaseValues.Count || data.GrowthValues.Count < data.BaseValues.Count)
            throw new InvalidDataException($"Talisman '{data.Id}' doesn't say how all its base values grow");
        foreach (string id in data.PrimaryStats)
        {
            int value = 0;
            for (int i = 0; i < data.BaseValues.Count; i++)
            {
                int baseValue = GetBaseValue(provider, "growth_" + id, talisman.Evo, data.BaseValues[i]);
                value += CalculateGrowth(baseValue, data.GrowthTypes[i], data.GrowthValues[i], talisman.Level);
            }
            effects.Add(new(id, value));
        }
        return effects;
    }

    public static List<TalismanPropertyEffectValue> GetSecondaryStatsEffects(ISimGameDataProvider provider, SimTalismanModel? talisman)
    {
        var effects = new List<TalismanPropertyEffectValue>();
        foreach (var stat in talisman?.SecondaryStats ?? [])
        {
            // A stat id without a data row is left out without an error.
            if (provider.GetTalismanSecondaryData(stat.StatId) is { } data)
                effects.Add(new(data.Id, CalculateGrowth(data.StatBase, data.GrowthType, data.StatGrowth, stat.Level)));
        }
        return effects;
    }

    /// <summary>All bonuses of the talisman's set, for display.</summary>
    public static List<TalismanPropertyEffectValue> GetSetStatsEffects(ISimGameDataProvider provider, SimTalismanModel? talisman)
    {
        if (talisman is null || provider.GetTalismanData(talisman.Gid) is not { } data
            || provider.GetTalismanSetData(data.SetId) is not { } set)
        {
            return [];
        }
        return set.Bonuses.ConvertAll(bonus => new TalismanPropertyEffectValue(bonus.Key, bonus.Value));
    }

    /// <summary>
    /// Evolutions 0 and 1 add nothing. With a constant of 20, a base of 100 at evolution 3 becomes
    /// 100 + 20 * 2 = 140.
    /// </summary>
    public static int GetBaseValue(ISimGameDataProvider provider, string key, int evo, int baseValue) =>
        evo < 2 ? baseValue : baseValue + provider.GetNumericalConstant(key) * (evo - 1);

    /// <summary>
    /// For base 200, growth 5 and level 10, "mult" gives 200 * 5 * 10 / 100 = 100, without the base
    /// itself, and "add" gives 200 + 5 * 10 = 250. The division comes last, so only the final
    /// result is truncated.
    /// </summary>
    public static int CalculateGrowth(int baseValue, string type, int growth, int level) => type switch
    {
        GrowthTypeMult => baseValue * growth * level / 100,
        GrowthTypeAdd => baseValue + growth * level,
        _ => throw new InvalidDataException($"Uknown GrowthType! Type={type}"),
    };
}
