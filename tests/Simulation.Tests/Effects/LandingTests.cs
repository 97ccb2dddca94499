namespace Brask.Tests.Effects;

public class LandingTests
{
    private static readonly SimPropertyEffectData buff = new()
    {
        ID = "buff",
        EffectType = SimPropertyEffectData.EffectTypes.BUFF,
        LifespanType = SimPropertyEffectData.Lifespan.FOREVER,
        ProcChance = [100],
        Stackable = true,
    };

    private static readonly SimPropertyEffectData slow = buff with
    {
        ID = "slow",
        EffectType = SimPropertyEffectData.EffectTypes.DEBUFF,
        TargetType = SimPropertyEffectData.TargetTypes.ENEMY,
        TargetStatType = "SLOW",
    };

    /// <summary>The foe carries a buff or debuff before the hero's effect reaches it.</summary>
    [Theory]
    [InlineData("EVADE", 100, "burst", SimEventTypes.EVADE_SKILL)]
    [InlineData("RESIST", 100, "slow", SimEventTypes.RESIST_PROC)]
    [InlineData("RESIST", 100, "burst", null)]
    [InlineData("EVADE", 100, "slow", null)]
    public void Some_buffs_keep_effects_from_landing(string key, int power, string effectId, SimEventTypes? miss)
    {
        var battle = Duels.Create((0, 2));
        var foe = battle.Get(Duels.Foe);
        foe.PropEffects.AddPropertyEffect(buff with { TargetStatType = key, Power = [power] }, 1, foe, null);

        bool landed = false;
        battle.Do(() => landed = foe.PropEffects.AddPropertyEffect(
            effectId == "slow" ? slow : Duels.Burst, 1, battle.Get(Duels.Hero), null));

        Assert.Equal(miss is null, landed);
        if (miss is { } type)
            Assert.Equal(1, battle.Count(type));
    }

    [Fact]
    public void Resistance_lowers_the_chance_in_the_agents_own_cycle()
    {
        var battle = Duels.Create((0, 2));
        var foe = battle.Get(Duels.Foe);
        foe.StatsData.Resist = 30;

        int landed = Enumerable.Range(0, 100).Count(_ => foe.PropEffects.AddPropertyEffect(slow, 1, battle.Get(Duels.Hero), null));

        Assert.Equal(70, landed);
    }

    [Fact]
    public void A_hit_on_a_dodging_hero_is_announced_and_lands()
    {
        var battle = Duels.Create((0, 2));
        var hero = battle.Get(Duels.Hero);
        hero.DodgeController.DodgeMove();

        battle.Do(() => Assert.True(hero.PropEffects.AddPropertyEffect(Duels.Burst, 1, battle.Get(Duels.Foe), null)));

        Assert.Equal((1, 900), (battle.Count(SimEventTypes.DODGED_ATTACK), hero.Health));
    }

    [Theory]
    [InlineData(SimPropertyEffectData.EffectTypes.DOT, 700)]
    [InlineData(SimPropertyEffectData.EffectTypes.HOT, 1300)]
    public void A_repeated_effect_acts_at_once_and_after_each_period(SimPropertyEffectData.EffectTypes type, int health)
    {
        var battle = Duels.Create((0, 2));
        var hero = battle.Get(Duels.Hero);
        (hero.Health, hero.HealthMax) = (1000, 2000);
        var poison = Duels.Burst with
        {
            EffectType = type,
            LifespanType = SimPropertyEffectData.Lifespan.REPEAT,
            Duration = [330],
            Intervals = [3],
        };

        battle.Do(() => hero.PropEffects.AddPropertyEffect(poison, 1, battle.Get(Duels.Foe), null)).Run(60);

        Assert.Equal(health, hero.Health);
    }

    [Fact]
    public void Cleansing_ends_debuffs_and_leaves_buffs()
    {
        var battle = Duels.Create((0, 2));
        var hero = battle.Get(Duels.Hero);
        hero.PropEffects.AddPropertyEffect(buff with { TargetStatType = "ATTACK" }, 1, hero, null);
        hero.PropEffects.AddPropertyEffect(slow, 1, hero, null);

        battle.Do(() => hero.PropEffects.AddPropertyEffect(
            Duels.Burst with { EffectType = SimPropertyEffectData.EffectTypes.CLEANSE }, 1, hero, null));

        Assert.Equal((true, false), (hero.PropEffects.HasStatBuff("ATTACK"), hero.PropEffects.HasStatBuff("SLOW")));
    }

    [Fact]
    public void A_basic_attack_misses_who_has_left_its_range()
    {
        var battle = Duels.Create((0, 9));
        var attack = battle.Sim.GameDataProvider.GetSkillData("hit");

        Assert.False(battle.Get(Duels.Foe).PropEffects.AddPropertyEffect(Duels.Burst, 1, battle.Get(Duels.Hero), attack));
        Assert.True(battle.Get(Duels.Foe).PropEffects.AddPropertyEffect(Duels.Burst, 1, battle.Get(Duels.Hero), Duels.Skill));
    }

    [Fact]
    public void Immediate_boosts_raise_health_and_leave_nothing_behind()
    {
        var battle = Duels.Create((0, 2));
        var hero = battle.Get(Duels.Hero);

        Assert.False(hero.PropEffects.AddPropertyEffect(buff with { TargetStatType = "HEALTH_PERCENT", Power = [10] }, 1, null, null));

        Assert.Equal((1100, 1100), (hero.Health, hero.HealthMax));
        Assert.Empty(hero.PropEffects.PropertyEffectBuffs);
    }

    [Fact]
    public void Percentages_of_attack_compound_and_debuffs_take_away()
    {
        var effects = Duels.Create((0, 2)).Get(Duels.Hero).PropEffects;
        var attack = buff with { TargetStatType = "ATTACK", Power = [10] };
        var archers = attack with { ClassFilter = SimMercenaryData.ClassTypes.ARCHER };

        effects.AddPropertyEffect(attack, 1, null, null);
        effects.AddPropertyEffect(attack, 1, null, null);
        Assert.Equal(10 + 11, effects.GetStatBuffPowerAdjust("ATTACK"));

        effects.AddPropertyEffect(attack with { EffectType = SimPropertyEffectData.EffectTypes.DEBUFF }, 1, null, null);
        Assert.Equal(10 + 11 - 12, effects.GetStatBuffPowerAdjust("ATTACK"));

        // It counts until the next tick takes it off the list.
        effects.PropertyEffectBuffs[0].Finish();
        effects.AddPropertyEffect(archers, 1, null, null);
        Assert.Equal(9, effects.GetStatBuffPowerAdjust("ATTACK", Duels.Create((0, 2)).Get(Duels.Hero)));
    }

    [Fact]
    public void An_effect_that_doesnt_stack_replaces_the_previous_one()
    {
        var battle = Duels.Create((0, 2));
        var effects = battle.Get(Duels.Hero).PropEffects;
        var weak = buff with { TargetStatType = "ATTACK", Power = [10], Stackable = false };

        battle.Do(() =>
        {
            effects.AddPropertyEffect(weak, 1, null, null);
            effects.AddPropertyEffect(weak with { EffectType = SimPropertyEffectData.EffectTypes.DEBUFF }, 1, null, null);
            effects.AddPropertyEffect(weak with { Power = [30] }, 1, null, null);
        });

        Assert.Equal([10, 30], effects.PropertyEffectBuffs.Select(instance => instance.Power));
        Assert.Equal(1, battle.Count(SimEventTypes.PROPERTY_EFFECT_EXPIRE));
    }

    [Fact]
    public void Splash_reaches_nearby_allies_and_runs_out_for_each_of_them()
    {
        var battle = Duels.Create((0, 2), (0, 4), (1, 3), (0, 9));
        var splash = slow with { Splash = [200], LifespanType = SimPropertyEffectData.Lifespan.DURATION, Duration = [990] };

        battle.Get(Duels.Foe).PropEffects.AddPropertyEffect(splash, 1, battle.Get(Duels.Hero), null);

        Assert.Equal([false, true, true, false], Slowed(battle));
        battle.Run(29);
        Assert.Equal([false, true, true, false], Slowed(battle));
        battle.Run(1);
        Assert.Equal([false, false, false, false], Slowed(battle));

        static IEnumerable<bool> Slowed(TestBattle battle) =>
            Enumerable.Range(0, 4).Select(foe => battle.Get(Duels.Foe + foe).PropEffects.HasStatBuff("SLOW"));
    }

    [Fact]
    public void A_dead_agent_takes_neither_splash_nor_pending_effects()
    {
        var battle = Duels.Create((0, 2), (0, 3));
        var hero = battle.Get(Duels.Hero);
        var (target, body) = (battle.Get(Duels.Foe), battle.Get(Duels.Foe + 1));
        var heal = Duels.Burst with { EffectType = SimPropertyEffectData.EffectTypes.HEAL, Splash = [200] };
        body.PropEffects.AddPropertyEffect(Duels.Burst, 1, hero, null, delay: 10);
        body.ApplyKill(false);

        target.PropEffects.AddPropertyEffect(heal, 1, hero, null);
        body.PropEffects.AddPropertyEffect(buff with { TargetStatType = "HEALTH", Power = [50] }, 1, null, null);
        Assert.Equal((0, Duels.FoeHealth + 50), (body.Health, body.HealthMax));

        battle.Run(20);
        body.Revive(100);
        battle.Run(1);
        Assert.Equal(body.HealthMax, body.Health);
    }

    /// <summary>Whoever iterates over the waiting effects relies on .NET's dictionary giving the place that was freed last.</summary>
    [Fact]
    public void Waiting_effects_resolve_in_the_order_of_their_places()
    {
        var battle = Duels.Create((0, 2));
        var effects = battle.Get(Duels.Foe).PropEffects;
        Add("a", 1);
        Add("b", 2);
        Add("c", 9);
        battle.Run(3);
        Add("d", 6);
        Add("e", 6);
        Add("f", 6);

        battle.Run(7);

        Assert.Equal(["a", "b", "e", "d", "c", "f"], effects.PropertyEffectBuffs.Select(instance => instance.DataID));

        void Add(string id, int delay) => effects.AddPropertyEffect(slow with { ID = id }, 1, battle.Get(Duels.Hero), null, delay: delay);
    }

    [Theory]
    [InlineData("STUN", true, true)]
    [InlineData("KNOCKDOWN", true, true)]
    [InlineData("SILENCE", true, false)]
    [InlineData("SLOW", false, false)]
    public void Crowd_control_stops_casts_and_acts(string key, bool cannotCast, bool isIncapacitated)
    {
        var effects = Duels.Create((0, 2)).Get(Duels.Hero).PropEffects;
        effects.PropertyEffectBuffs.Add(new(effects.Sim, 0, slow with { TargetStatType = key }, 1, 0, 0, 0));

        Assert.Equal((cannotCast, cannotCast ? key : ""), (effects.CannotCast(out string statType), statType));
        Assert.Equal(isIncapacitated, effects.IsIncapacitated());
    }

    [Theory]
    [InlineData(400, 0, 400)]
    [InlineData(400, 400, 0)]
    [InlineData(-100, 20, -80)]
    [InlineData(-900, 0, -200)]
    public void Weight_reduces_knockback(int force, int weight, int distance)
    {
        var battle = Duels.Create(Duels.CreateData(
            Duels.Skill with { CastStyle = SimSkillData.CastStyles.SELF },
            Duels.Area with { Pattern = SimSkillPatternData.PatternTypes.LINEAR }, Duels.Burst with { HitForce = force }), (0, 2));
        battle.Get(Duels.Foe).StatsData.Weight = weight;

        battle.Cast(0, 200).RunUntil(() => battle.DamageTo(0) > 0);

        Assert.Equal(200 + distance, battle.Get(Duels.Foe).GetPosition().Y.IntValue);
    }

    [Fact]
    public void A_mad_agents_basic_attack_turns_on_itself()
    {
        var battle = Duels.Create((0, 1));
        var hero = battle.Get(Duels.Hero);
        hero.PropEffects.PropertyEffectBuffs.Add(new(battle.Sim, 0, slow with { TargetStatType = "MADNESS", Power = [30] }, 1, 0, 0, 0));

        hero.SkillLoadout.UseSkill(hero.SkillLoadout.GetAttackSkillConfig(battle.Get(Duels.Foe)));
        battle.Run(5);

        Assert.Equal((900, 0), (hero.Health, battle.DamageTo(0)));
    }
}
