/*
 * Runs small duels with one altered skill and reads from the foes' lost health when the skill
 * worked and on whom. CreateData joins a skill, an area and an effect; the pairs passed to Create
 * place the foes. DamageTo counts foes from 0, matching the agent ids from Duels.Foe upwards.
 * Depending on the test, a skill starts by being passive, by its condition, by automatic control
 * or by a direct call.
 */
namespace Brask.Tests.Skills;

public class AgentSkillTests
{
    [Fact]
    public void A_passive_reaches_each_agent_once()
    {
        // The with expression copies the shared skill, so other tests keep the unchanged one.
        var passive = Duels.Skill with { ID = "skill", Activation = SimSkillData.ActivationTypes.PASSIVE, CastStyle = SimSkillData.CastStyles.SELF };
        var battle = Duels.Create(Duels.CreateData(passive, Duels.Area, Duels.Burst), (0, 2), (0, 6));
        Assert.Equal((100, 0), (battle.DamageTo(0), battle.DamageTo(1)));

        // The first foe leaves the area and returns, while the second enters for the first time.
        // Two ticks pass in between so that the absence can take effect; the first foe must still
        // stay at 100.
        battle.Get(Duels.Foe).SetPosition(new(0, 900));
        battle.Run(2);
        battle.Get(Duels.Foe).SetPosition(new(0, 200));
        battle.Get(Duels.Foe + 1).SetPosition(new(0, 200));
        battle.Run(2);

        Assert.Equal((100, 100), (battle.DamageTo(0), battle.DamageTo(1)));
    }

    [Fact]
    public void What_a_passive_does_to_its_owner_reaches_nobody_else()
    {
        var passive = Duels.Skill with { Activation = SimSkillData.ActivationTypes.PASSIVE, CastStyle = SimSkillData.CastStyles.SELF };
        // The effect's target type decides who is hit: the hero itself drops from 1000 to 900
        // although a foe stands in the area.
        var battle = Duels.Create(Duels.CreateData(passive, Duels.Area, Duels.Burst with { TargetType = SimPropertyEffectData.TargetTypes.SELF }), (0, 2));

        Assert.Equal((900, 0), (battle.Get(Duels.Hero).Health, battle.DamageTo(0)));
    }

    [Fact]
    public void A_conditional_skill_fires_once_when_its_condition_holds()
    {
        var conditional = Duels.Skill with { Activation = SimSkillData.ActivationTypes.CONDITIONAL, Conditions = ["HEALTH_PERCENT<50"] };
        var battle = Duels.Create(Duels.CreateData(conditional, Duels.Area, Duels.Burst), (0, 2));
        Assert.Equal(0, battle.DamageTo(0));

        // 499 of 1000 is just below half. The 30 ticks leave time for a second cast, which would
        // show as 200.
        battle.Get(Duels.Hero).Health = 499;
        battle.Run(30);

        Assert.Equal(100, battle.DamageTo(0));
    }

    [Fact]
    public void An_agent_uses_a_skill_when_its_logic_allows()
    {
        // The condition needs a foe below 50% health. Both start unhurt, so 300 ticks pass without
        // a cast, until one foe drops to a quarter.
        var data = Duels.CreateData(Duels.Skill with { SkillLogic = "finish" }, Duels.Area, Duels.Burst)
            .Add("finish", new SimSkillLogicData { ID = "finish", UseParam = "min_enemy_hp<50 & enemy_hp_low" });
        var battle = Duels.Create(data, (0, 2), (0, 3));
        battle.Sim.SetAutoControl(1, 0, 1);
        battle.Run(300);
        Assert.Equal(0, battle.Count(SimEventTypes.USE_SKILL));

        battle.Get(Duels.Foe + 1).Health = Duels.FoeHealth / 4;
        battle.RunUntil(() => battle.Count(SimEventTypes.USE_SKILL) > 0);

        // The weakened foe is the farther one, so the target comes from the logic and not from
        // distance.
        Assert.Equal(Duels.Foe + 1, battle.Get(Duels.Hero).SkillLoadout.GetSkillData(0)!.EvaluateTarget());
    }

    /// <summary>
    /// AutoSkill is 0 in both rows, so the difference comes from AutoAllySkill alone: 1 leaves the
    /// skill unused and 2 lets it be cast.
    /// </summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void Allies_use_their_only_skill_while_the_player_casts_himself_but_not_in_older_replays(int autoAllySkill, bool isUsed)
    {
        var sample = SampleBattles.Crowd();
        (sample.Input.Config.AutoSkill, sample.Input.Config.AutoAllySkill) = (0, autoAllySkill);
        var battle = new TestBattle(sample).Run(300);
        Assert.Equal(isUsed, battle.Count(SimEventTypes.USE_SKILL) > 0);
    }

    [Fact]
    public void A_skill_whose_conditions_cant_be_read_stays_unused()
    {
        // The bracket is never closed. Such a text must neither throw nor count as fulfilled;
        // automatic control is on, so the logic is what holds the skill back.
        var data = Duels.CreateData(Duels.Skill with { SkillLogic = "broken" }, Duels.Area, Duels.Burst)
            .Add("broken", new SimSkillLogicData { ID = "broken", UseParam = "self_hp<50&(target" });
        var battle = Duels.Create(data, (0, 2));
        battle.Sim.SetAutoControl(1, 0, 1);

        battle.Run(300);

        Assert.Equal(0, battle.Count(SimEventTypes.USE_SKILL));
    }

    /// <summary>
    /// The basic attack does 100, and the enchantment adds the power belonging to its quality: 3
    /// for quality 0 and 7 for quality 2.
    /// </summary>
    [Theory]
    [InlineData(0, 103)]
    [InlineData(2, 107)]
    public void A_weapon_enchantment_follows_a_basic_attack_that_landed_and_is_as_strong_as_its_quality(int quality, int damage)
    {
        // The enchantment finds its effect through Type, which must equal the effect's ID,
        // "flame".
        var data = Duels.CreateData(Duels.Skill, Duels.Area, Duels.Burst with { ID = "flame", Power = [3, 5, 7], TargetType = SimPropertyEffectData.TargetTypes.ENEMY })
            .Add("enchant", new SimEnchantmentData { Id = "enchant", Type = "flame", Modifier = [1, 2, 3] });
        var battle = Duels.Create(data, (0, 1));
        var hero = battle.Get(Duels.Hero);
        hero.Enchantment = new() { Id = "enchant", Quality = quality };

        hero.SkillLoadout.UseSkill(hero.SkillLoadout.GetAttackSkillConfig(battle.Get(Duels.Foe)));
        // The enchantment comes after the blow has landed, so one more tick is run before the
        // total is read.
        battle.RunUntil(() => battle.DamageTo(0) > 0).Run(1);

        Assert.Equal(damage, battle.DamageTo(0));
    }
}
