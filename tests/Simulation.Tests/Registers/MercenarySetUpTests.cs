/*
 * Each test changes one thing, a modifier, a constant or the support slot, and reads the resulting
 * values from the agent's registers. Modifiers are applied to a finished agent, whereas constants
 * and the support hero must be in place before the battle starts.
 */
namespace Brask.Tests.Registers;

/// <summary>What an agent makes of its data, its role and the battle's modifiers.</summary>
public class MercenarySetUpTests
{
    /// <summary>
    /// Values are percentages of a hero with 1000 health and 100 attack: "hp" scales both health
    /// and maximum, "curhp" the current health alone. An unknown name changes nothing.
    /// </summary>
    [Theory]
    [InlineData("hp", 200, 2000, 2000, 100)]
    [InlineData("curhp", 50, 500, 1000, 100)]
    [InlineData("atk", 150, 1000, 1000, 150)]
    [InlineData("unknown", 5, 1000, 1000, 100)]
    public void Modifiers_change_health_and_attack(string mod, int value, int health, int healthMax, int attack)
    {
        var hero = Duels.Create((0, 2)).Get(Duels.Hero);

        hero.ApplyMods([new(mod, value)]);

        Assert.Equal((health, healthMax, attack), (hero.Health, hero.HealthMax, hero.StatsData.Attack));
    }

    /// <summary>
    /// A range of 600 in the data becomes 550 on the agent. For a ranged foe 80% of that remains,
    /// 440, while a melee foe and the hero keep 550.
    /// </summary>
    [Theory]
    [InlineData(SimMercAgentRegisters.RangeTypes.RANGED, 440)]
    [InlineData(SimMercAgentRegisters.RangeTypes.MELEE, 550)]
    public void Archers_among_the_foes_stand_nearer(SimMercAgentRegisters.RangeTypes type, int range)
    {
        var data = SampleBattles.Smallest().GameData.Constant("enemy_range_percent", "80");
        var archer = Duels.CreateFighter(100, 100);
        (archer.Data.Range, archer.Data.RangeType) = (600, (int)type);

        // Both sides use the same fighter, so any difference in range comes from the side it
        // fights on.
        var battle = Duels.Start(data.Mercenary("foe", archer).Mercenary("hero", archer)).Run(40);

        Assert.Equal((550, range), (battle.Get(Duels.Hero).Range.IntValue, battle.Get(Duels.Foe).Range.IntValue));
    }

    [Fact]
    public void The_support_hero_comes_with_mana_and_leaves_after_its_skill()
    {
        var data = SampleBattles.Smallest().GameData.Constant("support_merc_lifespan", "1000");
        var battle = Duels.Start(data, input =>
            input.PlayerInput.SupportMerc = new() { ID = "s", GID = "hero", EvoId = "evo_1", Rarity = 1, Level = 1 }).Run(10);
        var support = battle.Get(Duels.Hero + 1);
        Assert.Equal(75, support.Mana);

        // Each Do takes a tick of its own, so the support hero is active before its skill is
        // marked as in use. It has to stay through the 60 ticks while the skill lasts and leave
        // once the mark is taken away.
        battle.Do(() => battle.Sim.AgentController.ActivateSupportMerc(0)).Do(() => support.UsingSpecialSkillID = "skill").Run(60);
        Assert.True(support.Active);

        battle.Do(() => support.UsingSpecialSkillID = "").Run(1);
        Assert.False(support.Active);
        Assert.Equal(1, battle.Count(SimEventTypes.ALLY_SUPPORT_EXIT));
    }
}
