/*
 * Times the sorting of 500 heroes by each option, on a small game whose tables hold the one hero
 * and the one evolution used here. The heroes share their hero id, level, rarity and evolution;
 * their first skill and their talismans have random levels. The public methods differ only in the
 * option they hand to Sort.
 */
using Brask.Client.Model;
using Brask.Tests;

namespace Brask.Benchmarks;

using Options = UserMercenarySort.SortOptions;

/// <summary>500 heroes that are equal but for their might: the longest way to decide.</summary>
public static class HeroBenchmark
{
    [Measure]
    public static string Sort_by_stars() => Sort(Options.STAR_RATING);

    [Measure]
    public static string Sort_by_level() => Sort(Options.LEVEL);

    [Measure]
    public static string Sort_by_affinity() => Sort(Options.AFFINITY);

    [Measure]
    public static string Sort_by_rarity() => Sort(Options.RARITY);

    [Measure]
    public static string Sort_by_age() => Sort(Options.RECENT);

    [Measure]
    public static string Sort_by_name() => Sort(Options.NAME);

    private static string Sort(Options option)
    {
        using var game = new PlayedGame(
            """
            {
                "mercenaries": {"pk": "id", "items": [{"id": "knight", "locname": "ID_KNIGHT"}]},
                "evolution": {"pk": "evo_id", "items": [{"evo_id": "evo_3", "level": 3}]},
                "might": {"pk": "id", "items": [{"id": "nat3_3", "v": [100]}, {"id": "weapon", "v": [10]}, {"id": "skill", "v": [10, 20, 30]},
                    {"id": "talisman", "v": [10, 20, 30, 40, 50]}, {"id": "substat", "v": [1, 2, 3]}, {"id": "talismanevo", "v": [5, 10]}]}
            }
            """);
        // The fixed seed gives each option the same heroes, so their times can be compared.
        var random = new Random(7);
        // The list is made once, because CreateHero also adds talismans to the game, and a second
        // pass would add the same ids again.
        var heroes = Enumerable.Range(0, 500).Select(i => CreateHero(game, random, i)).ToList();
        // Sorting works in place, so each step needs a fresh copy in the unsorted order. The time
        // of copying is included.
        return Benchmark.Steps(200, () => new List<UserMercenary>(heroes).Sort(
            UserMercenarySort.SortWithOption<UserMercenary>(option, UserMercenarySort.SortOrder.ASCENDING)));
    }

    private static UserMercenary CreateHero(PlayedGame game, Random random, int number)
    {
        // The hero's number keeps the ids apart: slot 3 of hero 12 is 12_3. With 8 each, the game
        // holds 4,000 talismans.
        var talismans = Enumerable.Range(0, 8).Select(slot => $"{number}_{slot}").ToList();
        // The upper bound is exclusive, so levels go from 1 to 5, as many as the talisman row has
        // values. The skill's go from 1 to 3 likewise.
        foreach (string id in talismans)
            game.Talismans.Add(id, new() { Id = id, Level = random.Next(1, 6), SecondaryStats = [new() { Level = 1 }, new() { Level = 2 }] });
        return new()
        {
            ID = $"{number}",
            GID = "knight",
            Level = 10,
            Rarity = 3,
            EvoId = "evo_3",
            Skills = [new() { Level = random.Next(1, 4) }, new() { Level = 1 }, new() { Level = 1 }],
            WeaponEnchantment = new() { Quality = 1 },
            EquippedTalismans = talismans,
        };
    }
}
