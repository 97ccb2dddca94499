/*
 * Sums the values of talismans by effect id and turns each sum into one property effect. For a
 * whole hero, the stats of each talisman are added first while the members of each set are
 * counted; the set bonuses then go into the same sums. CreateEffects finally looks up every id and
 * fails on an unknown one. The overload for a single talisman skips the sets.
 */
namespace Brask.Simulation;

/// <summary>Turns talismans into property effects with their powers.</summary>
public static partial class SimTalismanUtility
{
    /// <summary>All effects of a hero's talismans and of the sets they complete, one for each id.</summary>
    public static List<SimPropertyEffectData> GetTalismanEffects(ISimGameDataProvider provider, List<SimTalismanModel> talismans)
    {
        // Ordered dictionaries keep the order of first appearance, so equal input lists the
        // effects in equal order.
        var powers = new OrderedDictionary<string, int>();
        var setCounts = new OrderedDictionary<string, int>();
        foreach (var talisman in talismans)
        {
            if (talisman is null)
                continue;
            AddPowers(provider, talisman, powers);
            // Every talisman counts towards its set, even a second one with the same Gid; one
            // without a data row counts for none.
            if (provider.GetTalismanData(talisman.Gid) is { } data)
                Add(setCounts, data.SetId, 1);
        }
        // Has to follow the loop, because a bonus depends on the final count.
        foreach (var (setId, count) in setCounts)
            AddSetBonus(provider, setId, count, powers);
        return CreateEffects(provider, powers);
    }

    public static List<SimPropertyEffectData> GetTalismanEffects(ISimGameDataProvider provider, SimTalismanModel talisman)
    {
        var powers = new OrderedDictionary<string, int>();
        AddPowers(provider, talisman, powers);
        return CreateEffects(provider, powers);
    }

    private static void AddPowers(ISimGameDataProvider provider, SimTalismanModel talisman, OrderedDictionary<string, int> powers)
    {
        foreach (var (id, value) in GetPrimaryStatsEffects(provider, talisman))
            Add(powers, id, value);
        foreach (var (id, value) in GetSecondaryStatsEffects(provider, talisman))
            Add(powers, id, value);
    }

    // Every completed group of the set gives the first bonus once.
    private static void AddSetBonus(ISimGameDataProvider provider, string setId, int count, OrderedDictionary<string, int> powers)
    {
        // The pattern rejects an empty count list and a first count of 0, which would divide by
        // zero. With 2 needed, 5 talismans make 5 / 2 = 2 groups, so a bonus of 10 adds 20.
        if (provider.GetTalismanSetData(setId) is not { BonusCount: [not 0 and var needed, ..] } set || count / needed == 0)
            return;
        if (set.Bonuses.Count != set.BonusCount.Count)
        {
            throw new InvalidDataException(
                $"TalismanSetData error! Bonuses cound does not match BonusCount. TalismanSet id={set.Id}");
        }
        var bonus = set.Bonuses[0];
        // Checked here so that the error points to the set data, before CreateEffects would fail
        // on the same id.
        if (provider.GetPropertyEffectData(bonus.Key) is null)
            throw new InvalidDataException($"TalismanSetData error! ProperyEffect not found for talisman={bonus.Key}");
        Add(powers, bonus.Key, bonus.Value * (count / needed));
    }

    /// <summary>
    /// An id not seen yet starts at 0 and takes its place at the end.
    /// </summary>
    private static void Add(OrderedDictionary<string, int> sums, string id, int value) => sums[id] = sums.GetValueOrDefault(id) + value;

    private static List<SimPropertyEffectData> CreateEffects(ISimGameDataProvider provider, OrderedDictionary<string, int> powers)
    {
        var effects = new List<SimPropertyEffectData>(powers.Count);
        foreach (var (id, power) in powers)
        {
            var data = provider.GetPropertyEffectData(id)
                ?? throw new InvalidDataException($"ProperyEffect not found for talisman={id}");
            // The copy made by "with" leaves the provider's record unchanged; the summed power
            // replaces whatever powers that record lists.
            effects.Add(data with { Power = [power], ClassFilter = SimMercenaryData.ClassTypes.NONE, Interruptable = false });
        }
        return effects;
    }
}
