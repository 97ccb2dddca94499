/*
 * Checks how talismans turn into property effects and into the extra stats shown for a hero. Each
 * test builds its own game data with one talisman, its set and its stat, then asks for the effects
 * of one or several pieces. Primary and secondary stats that lead to the same effect are summed,
 * and complete groups of a set add a bonus effect. The templates in the game data must stay as
 * they were.
 */
namespace Brask.Tests.Stats;

public class TalismanTests
{
    /// <summary>
    /// "might" is registered twice under one ID, as growth data and as effect data; the two are
    /// told apart by type. Its effect carries a class filter and a flag so that a test can see them
    /// cleared.
    /// </summary>
    private static SampleGameData CreateData() => new SampleGameData()
        .Add("ring", new SimTalismanData
        {
            Id = "ring",
            SetId = "wolf",
            PrimaryStats = ["might"],
            BaseValues = [10, 5],
            GrowthTypes = ["add", "mult"],
            GrowthValues = [2, 100],
        })
        .Add("wolf", new SimTalismanSetData { Id = "wolf", BonusCount = [2], Bonuses = [new("pack", 5)] })
        .Add("might", new SimTalismanSecondaryData { Id = "might", StatBase = 1, GrowthType = "add", StatGrowth = 1 })
        .Add("might", new SimPropertyEffectData
        {
            ID = "might",
            TargetStatType = "ATTACK_FLAT",
            ClassFilter = SimMercenaryData.ClassTypes.KNIGHT,
            Interruptable = true,
        })
        .Add("pack", new SimPropertyEffectData { ID = "pack", TargetStatType = "HEALTH", Power = [1] });

    [Theory]
    [InlineData(1, 0, 31)]
    [InlineData(3, 4, 31 + 8 + 24)]
    public void Primary_stats_grow_with_level_and_evolution(int evolution, int perEvolution, int expected)
    {
        var data = CreateData();
        data.Constant("growth_might", $"{perEvolution}");

        var effect = Assert.Single(SimTalismanUtility.GetTalismanEffects(data, new SimTalismanModel { Gid = "ring", Evo = evolution, Level = 3 }));

        Assert.Equal([expected], effect.Power);
        // The template is for knights and interruptable; an effect made from it for a talisman is
        // neither.
        Assert.Equal((SimMercenaryData.ClassTypes.NONE, false), (effect.ClassFilter, effect.Interruptable));
    }

    /// <summary>
    /// A group has two pieces, each group gives 5, and a leftover piece counts for nothing: 5 / 2 =
    /// 2 groups, so 10.
    /// </summary>
    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 5)]
    [InlineData(5, 10)]
    [InlineData(6, 15)]
    public void Every_completed_group_of_a_set_gives_its_bonus_once(int count, int expected)
    {
        var data = CreateData();
        var talismans = Enumerable.Repeat(new SimTalismanModel { Gid = "ring", Evo = 1 }, count).ToList();

        // The second round would give more if the first had added its bonus to the shared
        // template.
        for (int i = 0; i < 2; i++)
        {
            var effects = SimTalismanUtility.GetTalismanEffects(data, talismans);
            // With one piece there is no bonus effect at all, which counts as 0.
            Assert.Equal(expected, effects.Find(effect => effect.ID == "pack")?.Power[0] ?? 0);
        }
        Assert.Equal([1], data.GetPropertyEffectData("pack")!.Power);
    }

    [Fact]
    public void Stats_of_one_effect_are_summed_and_shown_as_extra_stats()
    {
        var data = CreateData();
        // "gone" has no data and is skipped. The other secondary stat gives 1 + 2 * 1 = 3.
        var talisman = new SimTalismanModel { Gid = "ring", Evo = 1, Level = 3, SecondaryStats = [new() { StatId = "might", Level = 2 }, new() { StatId = "gone" }] };

        Assert.Equal([31 + 3], Assert.Single(SimTalismanUtility.GetTalismanEffects(data, talisman)).Power);
        // Two equal pieces also complete a set, but its bonus goes to health and leaves the attack
        // at 2 * 34.
        Assert.Equal(2 * 34, MercenaryStatsData.CreateFromSimTalismanMercData(data, new(), [talisman, talisman]).Attack);
    }

    [Theory]
    [InlineData("CRIT_CHANCE", 31, 0)]
    [InlineData("CRIT_BONUS", 0, 31)]
    public void Strong_hits_of_a_talisman_are_shown(string stat, int chance, int bonus)
    {
        // Takes the place of the "might" effect that CreateData registered.
        var data = CreateData().Add("might", new SimPropertyEffectData { ID = "might", TargetStatType = stat });

        // The hero's own 5 and 50 must not appear in the result, which holds only what the
        // talismans add.
        var extra = MercenaryStatsData.CreateFromSimTalismanMercData(data, new() { CritChance = 5, CritBonus = 50 }, [new() { Gid = "ring", Evo = 1, Level = 3 }]);

        Assert.Equal((chance, bonus), (extra.CritChance, extra.CritBonus));
    }

    /// <summary>
    /// A stat without data, an unknown growth type, and no growth type for an existing base value.
    /// </summary>
    [Theory]
    [InlineData("gone", "add")]
    [InlineData("dmg", "twice")]
    [InlineData("dmg")]
    public void A_hero_with_unusable_talismans_still_fights(string stat, params string[] growthTypes)
    {
        var data = SampleBattles.Smallest().GameData.Add(
            "ring", new SimTalismanData { Id = "ring", PrimaryStats = [stat], BaseValues = [1], GrowthTypes = [.. growthTypes], GrowthValues = [1] });

        // There is no value to compare: the test passes if the battle reaches its end without an
        // exception.
        Duels.Start(data, input =>
        {
            input.Config.AutoAttack = 1;
            input.PlayerInput.Talismans = [[new() { Gid = "ring" }]];
        }).RunToTheEnd();
    }
}
