/*
 * Turns the JSON text of a hero's stats into stats grown to a given rarity, level and evolution.
 * CreateMercenaryStatsData looks the text up in a static pool, parses it if it is new, clones the
 * pooled entry and lets GetGrowStat change the clone. Pooled entries must stay ungrown, or the
 * next hero with the same text would start from grown values.
 */
using System.Collections.Concurrent;
using Brask.Pellam;

namespace Brask.Simulation;

public sealed partial class MercenaryStatsData
{
    // Game data repeats its texts for every hero of a screen. What they hold never changes; callers get clones.
    private static readonly ConcurrentDictionary<string, MercenaryStatsData?> _statsDataPool = new();

    /// <returns>Null for a text that can't be read.</returns>
    public static MercenaryStatsData? CreateMercenaryStatsData(
        ISimGameDataProvider provider, string mercenaryId, string text, int rarity, int level, int evolution, int awakening, int perfect)
    {
        // An unreadable text is pooled as null, so later calls skip the parsing but still log the
        // error and return null.
        if (_statsDataPool.GetOrAdd(text, ParseStatsData) is not { } pooled)
        {
            LogManager.LogError($"The stats of mercenary '{mercenaryId}' can't be read", LogChannel.GAMEPLAY);
            return null;
        }
        return GetGrowStat(provider, Clone(pooled), rarity, level, evolution, awakening, perfect);
    }

    /// <returns>Null when the text was read before.</returns>
    public static MercenaryStatsData? CreateStatsData(string text)
    {
        // Parses before it looks at the pool, so a known text costs a parse too. The object
        // returned is the pooled one itself; clone it before changing it. Null also comes back for
        // an unreadable text.
        var data = ParseStatsData(text);
        return _statsDataPool.TryAdd(text, data) ? data : null;
    }

    private static MercenaryStatsData? ParseStatsData(string text)
    {
        try
        {
            return SimJson.Read<MercenaryStatsData>(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public static MercenaryStatsData Clone(MercenaryStatsData data)
    {
        // The copy is shallow: numbers are separate, but ManaMax is the same list in both objects,
        // so replace that list rather than edit it.
        var clone = (MercenaryStatsData)data.MemberwiseClone();
        clone.Awakening = 0;
        clone.ManualMoveSpeed = 0;
        return clone;
    }

    /// <summary>
    /// Changes data in place and returns the same object. A second call would take the grown
    /// health, attack and defense as initial values and grow them again.
    /// </summary>
    public static MercenaryStatsData? GetGrowStat(
        ISimGameDataProvider provider, MercenaryStatsData? data, int rarity, int level, int evolution, int awakening, int perfect)
    {
        if (data is null)
            return null;
        data.Level = level;
        data.Evolution = evolution;
        data.Awakening = awakening;
        data.Health = Grow(SimUtility.StatType.HP, data.Health);
        data.Attack = Grow(SimUtility.StatType.ATK, data.Attack);
        data.Defense = Grow(SimUtility.StatType.DEF, data.Defense);
        return data;

        int Grow(SimUtility.StatType type, int initial) =>
            SimUtility.GrowStat(provider, type, initial, rarity, level, evolution, awakening, perfect, 0);
    }
}
