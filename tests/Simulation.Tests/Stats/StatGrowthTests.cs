/*
 * Checks how a hero's stats come about: growth from a data row, creation from JSON text, and the
 * hash that stands for a hero's state in battle. Growth values are thousandths of the base value.
 */
namespace Brask.Tests.Stats;

public class StatGrowthTests
{
    /// <summary>
    /// For a base of 100 the first evolution gives 100 and 5 for each level after the first, the
    /// second 200 and 6.
    /// </summary>
    private static readonly SimStatGrowthData growth = new() { Id = "nat_1_hp", Level = [50, 60], Evo = [1000, 2000], Awakening = [100], PerfectEvo = [3000] };

    /// <summary>
    /// Level 10 has nine steps: 100 + 9 * 5 = 145, and 200 + 9 * 6 = 254 for evolution 2.
    /// Evolutions 9 and 0 fall back to the last and first entry. Awakening adds 10; perfect
    /// evolution replaces the 100 by 300.
    /// </summary>
    [Theory]
    [InlineData(10, 1, 0, 0, 145)]
    [InlineData(10, 2, 0, 0, 254)]
    [InlineData(10, 9, 0, 0, 254)]
    [InlineData(10, 0, 0, 0, 145)]
    [InlineData(10, 1, 1, 0, 155)]
    [InlineData(10, 1, 0, 1, 345)]
    public void A_stat_grows_with_level_evolution_and_awakening(int level, int evolution, int awakening, int perfect, int expected)
    {
        var data = new SampleGameData().Add("nat_1_hp", growth);

        Assert.Equal(expected, SimUtility.GrowStat(data, SimUtility.StatType.HP, 100, 0, level, evolution, awakening, perfect, 0));
    }

    [Fact]
    public void A_row_may_add_the_base_once_more_and_big_bosses_dont_overflow()
    {
        var data = new SampleGameData().Add("nat_1_hp", growth with { IncludeBase = true });

        Assert.Equal(245, SimUtility.GrowStat(data, "nat_1_hp", 100, 10, 1, 0, 0, 0));
        // 100,000,000 * 1000 doesn't fit in an int, so the product needs a wider type although the
        // result fits.
        Assert.Equal(245_000_000, SimUtility.GrowStat(data, "nat_1_hp", 100_000_000, 10, 1, 0, 0, 0));
        // Without a row for the stat, the base comes back unchanged.
        Assert.Equal(100, SimUtility.GrowStat(data, "nat_1_atk", 100, 10, 1, 0, 0, 0));
    }

    [Fact]
    public void Stats_created_from_the_same_text_are_independent()
    {
        var data = new SampleGameData();
        const string text = """{"id":"knight","hp":100,"atk":7,"max_mana":[40,50]}""";

        var first = Create()!;
        // Changes one result, so that a later one sharing its object would show 99 in place of 7.
        first.Attack = 99;

        Assert.Equal((100, 7, 50), (Create()!.Health, Create()!.Attack, Create()!.ManaMax[1]));
        // Text that can't be parsed gives null, not an exception.
        Assert.Null(MercenaryStatsData.CreateMercenaryStatsData(data, "broken", "{", 1, 1, 1, 0, 0));

        MercenaryStatsData? Create() => MercenaryStatsData.CreateMercenaryStatsData(data, "knight", text, 1, 5, 2, 0, 0);
    }

    [Fact]
    public void A_heros_hash_follows_all_that_counts_in_battle()
    {
        long hash = CreateHero().GetSimHash();

        // The owner's ID, the mods and an empty talisman entry make no difference to the hash.
        Assert.Equal(hash, CreateHero(hero => (hero.ID, hero.Mods, hero.EquippedTalismans) = ("yours", [new("hp", 5)], ["ring"])).GetSimHash());
        Assert.NotEqual(hash, CreateHero(hero => hero.Level = 5).GetSimHash());
        Assert.NotEqual(hash, CreateHero(hero => hero.WeaponEnchantment = null).GetSimHash());

        // Builds a new object on each call, so equal hashes can only come from equal content.
        static SimMercenaryModle CreateHero(Action<SimMercenaryModle>? change = null)
        {
            var hero = new SimMercenaryModle
            {
                ID = "mine",
                GID = "knight",
                Level = 4,
                EvoId = "evo_1",
                Skills = [new() { Id = "hit", Level = 2 }],
                EquippedTalismans = ["", "ring"],
                WeaponEnchantment = new() { Id = "flame", Quality = 2 },
            };
            change?.Invoke(hero);
            return hero;
        }
    }
}
