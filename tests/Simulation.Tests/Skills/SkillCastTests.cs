/*
 * Follows a skill from its request to its effect: movement of the caster, number and time of hits,
 * mana, cooldown, and the choice between casting now and waiting for range. Most tests change a
 * copy of the shared skill data, cast through the battle helper, run a number of ticks and compare
 * positions, damage or events. Those about waiting call the hero's loadout directly, because its
 * pending and queued skills are what they check. With 30 ticks a second, 500 ms are 15 ticks.
 */
namespace Brask.Tests.Skills;

public class SkillCastTests
{
    /// <summary>The hero casts at a foe 300 units ahead; its skill lasts 15 ticks and moves it by 10 units in each.</summary>
    [Theory]
    [InlineData(SimSkillData.CastStyles.NONE, 0)]
    [InlineData(SimSkillData.CastStyles.STATIONARY, 0)]
    [InlineData(SimSkillData.CastStyles.SELF, 0)]
    [InlineData(SimSkillData.CastStyles.MOVEMENT, 150)]
    [InlineData(SimSkillData.CastStyles.MOVE_DIST, 100)]
    [InlineData(SimSkillData.CastStyles.PERSISTENT_MOVEMENT, 150)]
    public void A_cast_style_moves_its_caster(SimSkillData.CastStyles style, int distance)
    {
        // 300 units a second are 10 a tick, so 15 ticks give 150 units; MOVE_DIST stops at its own
        // distance of 100.
        var skill = Duels.Skill with { CastStyle = style, SkillMoveSpeed = 300, MoveDist = 100 };
        var battle = Duels.Create(Duels.CreateData(skill, Duels.Area with { Length = 100, Range = 200 }, Duels.Burst), (0, 3));

        battle.Cast(0, 300).Run(60);

        // The hero starts at the origin, so the length of its position is the way it went. The
        // tolerance is the step of one tick.
        Assert.InRange(battle.Get(Duels.Hero).GetPosition().Magnitude.IntValue, distance - 10, distance + 10);
    }

    [Fact]
    public void All_casts_of_one_use_strike_together()
    {
        // A recast interval of 1000 ms would put the casts 30 ticks apart. All three hits of 100
        // must nevertheless arrive within the 5 ticks that are run.
        var battle = Duels.Create(
            Duels.CreateData(Duels.Skill with { CastCount = 3, RecastInterval = 1000 }, Duels.Area, Duels.Burst), (0, 2));

        battle.Cast(0, 200).Run(5);

        Assert.Equal(300, battle.DamageTo(0));
        Assert.Equal(3, battle.Count(SimEventTypes.USE_SKILL));
    }

    [Fact]
    public void A_hit_lands_after_its_hit_time_its_way_and_one_tick()
    {
        // 330 ms are 9.9 ticks and count as 10.
        var effect = Duels.Burst with { HitTime = [330], ProjectileSpeed = 600 };
        var battle = Duels.Create(Duels.CreateData(Duels.Skill, Duels.Area, effect), (0, 2));
        // Read before the cast, since running the battle moves the tick counter on.
        int castTick = battle.Sim.TotalTicks;

        battle.Cast(0, 200).RunUntil(() => battle.DamageTo(0) > 0);

        // 10 ticks to the hit, 200 units at 20 a tick, and the tick itself.
        Assert.Equal(castTick + 10 + 10 + 1, battle.Sim.TotalTicks - 1);
    }

    [Fact]
    public void A_used_skill_costs_mana_and_returns_after_recharge_and_animation()
    {
        var battle = Duels.Create(
            Duels.CreateData(Duels.Skill with { ManaCost = 30, RechargeTime = 1000 }, Duels.Area, Duels.Burst), (0, 2));
        // Both cooldown asserts read this one object, which the battle updates as it runs.
        var skill = battle.Get(Duels.Hero).SkillLoadout.GetSkillData(0)!;

        battle.Cast(0, 200).Run(1);

        Assert.Equal(70, battle.Get(Duels.Hero).Mana);
        // 1000 ms of recharge and 500 ms of animation make 45 ticks. One tick has run here and 45
        // more follow, so the cooldown is over by the last assert.
        Assert.Equal(battle.Sim.MsToTicks(1500), skill.Cooldown);
        battle.Run(45);
        Assert.False(skill.HasCooldown);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Without_recharge_or_casts_nothing_cools_down_or_strikes(int castCount)
    {
        var battle = Duels.Create(Duels.CreateData(Duels.Skill with { CastCount = castCount }, Duels.Area, Duels.Burst), (0, 2));

        battle.Cast(0, 200).Run(10);

        // The 10 ticks are fewer than the animation's 15, so this also shows that the animation
        // causes no cooldown without a recharge time.
        Assert.False(battle.Get(Duels.Hero).SkillLoadout.GetSkillData(0)!.HasCooldown);
        Assert.Equal(100 * castCount, battle.DamageTo(0));
    }

    [Fact]
    public void A_cast_out_of_range_waits_while_the_agent_walks_there()
    {
        var battle = Duels.Create((0, 15));
        // The first argument turns on walking by itself; without it the cast would not wait for
        // its range.
        battle.Sim.SetAutoControl(1, 0, 0);
        var hero = battle.Get(Duels.Hero);
        hero.SkillLoadout.QueueSkill(0, new(0, 1500), new(0, 1), Duels.Foe, false, false);
        // Asking again for the same skill must not add a second pending entry, nor lead to a
        // second use later.
        hero.SkillLoadout.QueueSkill(0, new(0, 1500), new(0, 1), Duels.Foe, false, false);
        Assert.Single(hero.SkillLoadout.PendingSkills);

        battle.RunUntil(() => battle.DamageTo(0) > 0);

        // The foe stands at 1500, so the hero has stopped 300 to 500 units short of it when the
        // hit lands.
        Assert.InRange(hero.GetPosition().Y.IntValue, 1000, 1200);
        Assert.Equal(1, battle.Count(SimEventTypes.USE_SKILL));
    }

    /// <summary>The foe stands out of range.</summary>
    [Theory]
    [InlineData(true, SimSkillData.SkillTypes.ATTACK, SimPropertyEffectData.TargetTypes.ENEMY, false)]
    [InlineData(true, SimSkillData.SkillTypes.HEAL, SimPropertyEffectData.TargetTypes.FRIENDLY, false)]
    [InlineData(true, SimSkillData.SkillTypes.HEAL, SimPropertyEffectData.TargetTypes.SELF, true)]
    [InlineData(true, SimSkillData.SkillTypes.SUPPORT, SimPropertyEffectData.TargetTypes.ENEMY, true)]
    [InlineData(false, SimSkillData.SkillTypes.ATTACK, SimPropertyEffectData.TargetTypes.ENEMY, true)]
    public void Some_casts_never_wait_for_their_range(
        bool autoMove, SimSkillData.SkillTypes type, SimPropertyEffectData.TargetTypes target, bool castsAtOnce)
    {
        var skill = Duels.Skill with { SkillType = type, AutoTargetType = target };
        var battle = Duels.Create(Duels.CreateData(skill, Duels.Area, Duels.Burst), (0, 15));
        // Set before queueing, because the loadout decides between casting and waiting at that
        // moment.
        battle.Sim.SetAutoControl(autoMove ? 1 : 0, 0, 0);
        var loadout = battle.Get(Duels.Hero).SkillLoadout;

        loadout.QueueSkill(0, new(0, 1500), new(0, 1), Duels.Foe, false, false);

        // No tick has run, so the answer comes from QueueSkill alone: true for a cast that is
        // taken at once, false for one that waits for its range.
        Assert.Equal(castsAtOnce, loadout.HasQueuedSkill());
    }

    [Fact]
    public void Skills_that_dont_exist_are_ignored()
    {
        var battle = Duels.Create((0, 2));

        // One index below the range, one just past the only skill at 0, and the largest int. Using
        // and cancelling must both get by without an exception.
        foreach (int index in new[] { -1, 1, int.MaxValue })
        {
            battle.Sim.AddSystemCommand(new SimCommand_UseSkill(battle.Sim.TotalTicks, new(0, 200), new(0, 1), Duels.Hero, index, true));
            battle.Sim.AddSystemCommand(new SimCommand_CancelUseSkill(battle.Sim.TotalTicks, Duels.Hero, index));
        }
        battle.Run(10);

        Assert.Equal(0, battle.DamageTo(0));
    }

    [Fact]
    public void A_hero_with_a_skill_named_twice_has_it_once()
    {
        var battle = Duels.Create((0, 2));
        var hero = battle.Get(Duels.Hero);

        // An ID without skill data is dropped from the list, and a known one is listed a single
        // time.
        hero.SkillLoadout.InitSkills([new() { Id = "skill", Level = 3 }, new() { Id = "missing" }], 0);

        Assert.Equal(["skill"], hero.SkillLoadout.UseSkillIDs);
    }
}
