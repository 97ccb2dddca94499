using Brask.Client.Gamedata;
using Brask.Simulation;

namespace Brask.Client.Model;

// The hero as the battle knows it.
public sealed partial class UserMercenary
{
    /// <summary>Makes the hero ready for a battle's input, and for its hash.</summary>
    public SimMercenaryModle ToModel()
    {
        base.WeaponEnchantment = WeaponEnchantment;
        base.Skills = [.. Skills];
        return this;
    }

    /// <returns>The same stats as in battle; null for an unknown hero.</returns>
    public MercenaryStatsData? CreateStatsData() => GetGameData() is { } hero
        ? MercenaryStatsData.CreateMercenaryStatsData(
            CreateProvider(), hero.ID, hero.StatsJSON, Rarity, Level, GetEvoLevel(), Awakening, IsPerfectEvo ? 1 : 0)
        : null;

    /// <returns>What the talismans add to these stats.</returns>
    public MercenaryStatsData CreateStatsDataFromTalismans(MercenaryStatsData baseStats)
    {
        var talismans = RecordContext.Current.FindTalismans(EquippedTalismans);
        return talismans is { Count: > 0 }
            ? MercenaryStatsData.CreateFromSimTalismanMercData(CreateProvider(), baseStats, [.. talismans])
            : new();
    }

    private static SimSystemClientGameDataProvider CreateProvider() => new(RecordContext.Current.Gamedata);
}
