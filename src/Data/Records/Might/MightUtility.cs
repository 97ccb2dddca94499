/*
 * Adds up might from curves in the game data, each found by a text id. A hero's total is its own
 * part plus weapon, skills and talismans, and a party is the sum of its heroes. The own part
 * scales the hero's base by a curve chosen by rarity, perfect evolution, awakening and evolution
 * level. Castle ratings and recommended might for levels build on these overloads. Missing records
 * or curves count as 0, so a rating can be too low without any error.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;

namespace Brask.Sarvik;

/// <summary>Rates how strong heroes, parties, castles and levels are. What the game data doesn't rate adds nothing.</summary>
public static partial class MightUtility
{
    private const int DEFAULT_BASE_MIGHT = 250;

    /// <returns>The hero's might with its weapon, skills and talismans.</returns>
    /// <param name="talismans">Without them, those that the hero wears.</param>
    public static int GetMight(UserMercenary? hero, List<Talisman>? talismans)
    {
        if (hero == null)
            return 0;
        // Null means look them up, whereas an empty list means none and is kept.
        talismans ??= RecordContext.Current.FindTalismans(hero.EquippedTalismans);
        return GetMight(hero) + GetMight(hero.WeaponEnchantment) + GetMight(hero.Skills) + GetMight(talismans);
    }

    public static int GetMight(List<UserMercenary> party) => party.Sum(hero => GetMight(hero, null));

    /// <returns>The hero's own part of its might.</returns>
    public static int GetMight(UserMercenary? hero) => hero == null
        ? 0
        : GetMight(hero.GetGameData(), hero.Level, FindCurve(hero.Rarity, hero.IsPerfectEvo, hero.Awakening == 1, hero.GetEvoLevel()));

    /// <summary>For enemies and previews. Their evolution goes no further than a hero's can.</summary>
    public static int GetMight(MercenaryData? mercData, int level, int rarity, bool perfectEvo, bool awakening, int evoLevel)
    {
        // Without the constant the limit is 0, so every higher evolution is rated as 0. With a
        // limit of 6, evolution 8 uses the curve for 6.
        int highest = RecordContext.Current.Gamedata?.Constants.GetIntConstant("chr_max_evo", 0) ?? 0;
        return GetMight(mercData, level, FindCurve(rarity, perfectEvo, awakening, Math.Min(evoLevel, highest)));
    }

    /// <summary>
    /// Quality is passed as it is, while levels elsewhere are lowered by one first.
    /// </summary>
    public static int GetMight(MercenaryWeaponEnchantment? enchantment) =>
        enchantment == null ? 0 : FindCurve("weapon")?.GetValue(enchantment.Quality) ?? 0;

    public static int GetMight(List<MercenarySkill>? skills)
    {
        int might = 0;
        if (FindCurve("skill") is { } curve)
        {
            // Levels start at 1 and curve positions at 0, hence the subtraction. Null entries add
            // nothing.
            foreach (var skill in skills ?? [])
                might += skill == null ? 0 : curve.GetValue(skill.Level - 1);
        }
        return might;
    }

    public static int GetMight(List<Talisman>? talismans)
    {
        int might = 0;
        if (talismans is not { Count: > 0 })
            return might;
        // Fetched once for the whole list. Each may be missing on its own, and then just its share
        // is left out.
        var (levels, stats, evolutions) = (FindCurve("talisman"), FindCurve("substat"), FindCurve("talismanevo"));
        foreach (var talisman in talismans)
        {
            if (talisman == null)
                continue;
            might += (levels?.GetValue(talisman.Level - 1) ?? 0) + (evolutions?.GetValue(talisman.Evo - 1) ?? 0);
            foreach (var stat in talisman.SecondaryStats)
                might += stats?.GetValue(stat.Level - 1) ?? 0;
        }
        return might;
    }

    private static int GetMight(MercenaryData? hero, int level, MightData? curve)
    {
        if (hero == null || curve == null)
            return 0;
        // A base of 0 means unrated and is replaced by the default.
        int basis = hero.BaseMight != 0 ? hero.BaseMight : DEFAULT_BASE_MIGHT;
        // The curve holds percentages. Multiplying first keeps precision in integers: base 250 at
        // 145 percent gives 36250 / 100 = 362.
        return basis * curve.GetValue(level - 1) / 100;
    }

    /// <summary>
    /// Builds ids such as "nat5pa_3" for rarity 5, perfect, awakened, evolution 3. The order of the
    /// letters must match the game data's keys.
    /// </summary>
    private static MightData? FindCurve(int rarity, bool perfectEvo, bool awakening, int evoLevel) =>
        FindCurve($"nat{rarity}{(perfectEvo ? "p" : "")}{(awakening ? "a" : "")}_{evoLevel}");

    private static MightData? FindCurve(string id) => RecordContext.Current.Gamedata?.Might.FindByPK(id);
}
