/*
 * Follows buffs from their registration to the agents that carry them: by condition, team, AI type
 * and affinity, through the battle input, and through modifiers with JSON criteria. The tests
 * share the shield effect and vary it by record copies. CreateData puts the variant into the game
 * data under its ID, the name by which RegisterBuff, the input and the modifiers refer to it. Run
 * and Do then move the battle on between a cause and its check.
 */
namespace Brask.Tests.Buffs;

public class BuffManagerTests
{
    /// <summary>
    /// Lasts 500 ms, which SimSystem counts as 15 ticks; several tick numbers in the tests below
    /// depend on this.
    /// </summary>
    private static readonly SimPropertyEffectData shield = new()
    {
        ID = "shield",
        EffectType = SimPropertyEffectData.EffectTypes.BUFF,
        TargetStatType = "DEFENSE",
        LifespanType = SimPropertyEffectData.Lifespan.DURATION,
        Duration = [500],
        Power = [10],
        ProcChance = [100],
    };

    private static SampleGameData CreateData(SimPropertyEffectData effect) =>
        Duels.CreateData(Duels.Skill, Duels.Area, Duels.Burst).Add(effect.ID, effect);

    [Fact]
    public void A_conditional_buff_returns_with_the_next_change_of_health()
    {
        var battle = Duels.Create(CreateData(shield with { Conditions = ["HEALTH_PERCENT<50"] }), (0, 2));
        battle.Sim.BuffManager.RegisterBuff("shield", 1, 0);
        var hero = battle.Get(Duels.Hero);

        // Of 1000 health the first hit leaves 510 (51 %) and the second 490 (49 %), which meets
        // the condition. The third finds the shield in place and adds no second one.
        Assert.False(Hurt(490));
        Assert.True(Hurt(20));
        Assert.True(Hurt(1));
        Assert.Single(hero.PropEffects.PropertyEffectBuffs);
        // 20 ticks outlast the shield's 15. Health is still below 50 %, yet the shield stays away
        // until the next hit has the condition checked again.
        battle.Run(20);
        Assert.Empty(hero.PropEffects.PropertyEffectBuffs);
        Assert.True(Hurt(1));

        bool Hurt(int amount)
        {
            // Turns the burst effect into a damage hit of the given power; Do lets it land before
            // the shield is looked up.
            var hit = Duels.Burst with { EffectType = SimPropertyEffectData.EffectTypes.DAMAGE_ATK, Power = [amount] };
            battle.Do(() => hero.PropEffects.AddPropertyEffect(hit, 1, battle.Get(Duels.Foe), null));
            return hero.PropEffects.HasBuffInstance("shield");
        }
    }

    [Theory]
    [InlineData(1, AITypes.ENEMY, SimMercenaryData.AffinityTypes.ALL, true)]
    [InlineData(1, AITypes.NONE, SimMercenaryData.AffinityTypes.NEUTRAL, true)]
    [InlineData(0, AITypes.NONE, SimMercenaryData.AffinityTypes.ALL, false)]
    [InlineData(1, AITypes.BOSS, SimMercenaryData.AffinityTypes.ALL, false)]
    [InlineData(1, AITypes.NONE, SimMercenaryData.AffinityTypes.FIRE, false)]
    public void A_buff_reaches_those_it_is_for(int team, AITypes aiType, SimMercenaryData.AffinityTypes affinity, bool reaches)
    {
        var battle = Duels.Start(CreateData(shield));
        battle.Run(10);
        // Agent 2000 is a neutral ENEMY of team 1. NONE and ALL leave their filter open, while a
        // value that differs from the foe's keeps the shield away.
        battle.Sim.BuffManager.RegisterBuff("shield", 1, team, aiType, affinity);

        // 25 ticks are more than the shield lasts, so one handed out right at registration would
        // be gone by now; the foe has to receive it later.
        battle.Run(25);

        Assert.Equal(reaches, battle.Get(2000).PropEffects.HasBuffInstance("shield"));
    }

    [Fact]
    public void Buffs_of_the_input_hold_in_every_room()
    {
        var battle = Duels.Start(CreateData(shield), input => input.Buffs = [new() { PropEffectID = ["shield"], Level = 1 }]);

        // No RegisterBuff is called, so the shield can only come from the input; after three ticks
        // it has not yet run out.
        battle.Run(3);

        Assert.True(battle.Get(Duels.Hero).PropEffects.HasBuffInstance("shield"));
    }

    [Fact]
    public void The_support_hero_brings_its_buffs_along()
    {
        var battle = Duels.Start(CreateData(shield with { Duration = [99_000] }), input =>
        {
            input.PlayerInput.SupportMerc = new() { ID = "s", GID = "hero", EvoId = "evo_1", Rarity = 1, Level = 1 };
            input.Buffs = [new() { PropEffectID = ["shield"], Level = 1 }];
        });

        // The support hero joins ten ticks after the start, as agent 1001, and still has to get
        // the buff. With 99 seconds to last, the shield cannot have expired when it is looked up.
        battle.Run(10).Do(() => battle.Sim.AgentController.ActivateSupportMerc(0));

        Assert.True(battle.Get(Duels.Hero + 1).PropEffects.HasBuffInstance("shield"));
    }

    [Fact]
    public void Who_comes_along_from_the_last_room_keeps_its_buffs_as_they_are()
    {
        // Stackable and without end, so that handing the buffs out again would show: the two
        // entries would become four.
        var lasting = shield with { Stackable = true, LifespanType = SimPropertyEffectData.Lifespan.FOREVER };
        var battle = Duels.Start(CreateData(lasting), input => input.Buffs = [new() { PropEffectID = ["shield", "shield"], Level = 1 }]).Run(5);
        var hero = battle.Get(Duels.Hero);

        battle.Do(() => hero.ResumeState(hero.GetPosition(), hero.Facing));

        Assert.Equal(2, hero.PropEffects.PropertyEffectBuffs.Count);
    }

    [Fact]
    public void A_revived_hero_keeps_its_boosts_and_gets_its_buffs_again()
    {
        var battle = Duels.Create(
            CreateData(shield with { TargetStatType = "HEALTH_PERCENT" }).Add("defense", shield with { ID = "defense", Duration = [99_000] }), (0, 2));
        battle.Sim.BuffManager.RegisterBuff("shield", 1, 0);
        battle.Sim.BuffManager.RegisterBuff("defense", 1, 0);
        var hero = battle.Get(Duels.Hero);
        // As HEALTH_PERCENT the power of 10 lifts the maximum from 1000 to 1100. If each revival
        // gave the boost once more, three rounds would push it higher.
        for (int i = 0; i < 3; i++)
        {
            battle.Do(() => hero.ApplyKill(false)).Do(() => hero.Revive(100));
        }

        Assert.Equal(1100, hero.HealthMax);
        Assert.True(hero.PropEffects.HasBuffInstance("defense"));
    }

    /// <summary>
    /// Criteria count only inside a top-level "$and": the bare class test would fit the knight but
    /// reaches nobody, and neither does broken JSON, which must not throw. Case does not matter, as
    /// "fire" matches FIRE.
    /// </summary>
    [Theory]
    [InlineData("""{"$and":[{"class":"knight"},{"affinity":{"$in":["fire","water"]}},{"location":"Campaign"}]}""", true)]
    [InlineData("""{"$and":[{"class":"archer"}]}""", false)]
    [InlineData("""{"class":"knight"}""", false)]
    [InlineData("{", false)]
    public void A_modifier_reaches_the_heroes_that_match_it(string criteria, bool reaches)
    {
        // The effect "missing" has no data and must not keep the shield from being given.
        var data = CreateData(shield)
            .Add("mod", new SimModifierData { Id = "mod", PropertyEffects = [new("shield", 1), new("missing", 1)] })
            .Mercenary("hero", Duels.CreateFighter(100, 100) with
            {
                Class = SimMercenaryData.ClassTypes.KNIGHT,
                Affinity = SimMercenaryData.AffinityTypes.FIRE,
            });

        var battle = Duels.Start(data, input =>
            input.Config.Modifiers = [new() { Id = "mod", Conditions = [new() { Criteria = criteria }] }]).Run(10);

        Assert.Equal(reaches, battle.Get(Duels.Hero).PropEffects.HasBuffInstance("shield"));
    }
}
