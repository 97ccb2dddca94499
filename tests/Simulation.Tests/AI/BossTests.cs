/*
 * Runs a scripted boss beside a sturdy hero and checks which skills it uses, when, and where they
 * strike. CreateBattle turns the scripts into game data, starts the fight and lets 60 ticks pass;
 * the tests then advance until an event count is reached and compare the recorded event arguments.
 * InterruptAnnouncement stuns the boss between a skill's announcement and its strike.
 */
namespace Brask.Tests.AI;

public class BossTests
{
    private const int Boss = 2000;

    /// <summary>
    /// Both times are 330 ms, or 10 ticks, so every use is preceded by an announcement that can be
    /// interrupted.
    /// </summary>
    private static readonly SimSkillData slam = Duels.Skill with { ID = "slam", TelegraphWaitTime = 330, TelegraphIndicatorTime = 330 };

    /// <summary>Strikes three random places.</summary>
    private static readonly SimSkillData rain = slam with
    {
        CastType = SimSkillData.CastTypes.PERSIST,
        CastStyle = SimSkillData.CastStyles.RANDOM,
        CastCount = 3,
        RecastInterval = 1000,
    };

    /// <summary>
    /// Each line is a command and its argument, such as "skill:slam" or "wait:300"; the recharge
    /// time is in milliseconds.
    /// </summary>
    private static SimBossSkillData CreateScript(string id, int rechargeMs, params string[] lines) =>
        new() { Id = id, RechargeTime = rechargeMs, Data = [.. lines] };

    private static List<string> GetUses(TestBattle battle) =>
        [.. battle.ArgumentsOf(SimEventTypes.USE_SKILL).Select(use => ((SimEvent.SkillInfo)use!).skillID!)];

    /// <summary>A boss next to a hero who doesn't fight back.</summary>
    private static TestBattle CreateBattle(params SimBossSkillData[] scripts) => CreateBattle(slam, scripts);

    /// <summary>
    /// The parameter hides the static field of the same name, and "roar" is copied from it. A test
    /// that passes another skill therefore changes both.
    /// </summary>
    private static TestBattle CreateBattle(SimSkillData slam, params SimBossSkillData[] scripts)
    {
        var data = Duels.CreateData(Duels.Skill, Duels.Area, Duels.Burst).Add("slam", slam).Add("roar", slam with { ID = "roar" })
            .BossSkills("boss", SimJson.Write(scripts));
        // The large health values keep both fighters standing while the scripts repeat.
        data.Mercenary("boss", Duels.CreateFighter(100_000, 10) with { SkillIDs = ["slam", "roar"] })
            .Mercenary("hero", Duels.CreateFighter(1_000_000, 10))
            .Dungeon("d1", """[{"p":"room","l":"p1","v":[{"id":0,"e":[{"id":"boss","x":0,"y":1,"e":2}]}]}]""");
        return Duels.Start(data).Run(60);
    }

    [Fact]
    public void Scripts_take_turns_and_basic_attacks_fill_the_pauses()
    {
        var battle = CreateBattle(
            CreateScript("a", 3000, "skill:slam", "wait:300", "skill:roar"), CreateScript("b", 1000, "Skill:slam", "skill:roar"));

        battle.RunUntil(() => battle.Count(SimEventTypes.USE_SKILL) == 5);

        // Script "a" gives slam and roar, "b" gives only roar, then "a" comes round again. The
        // line "Skill:slam" with its capital S thus adds no use.
        Assert.Equal(["slam", "roar", "roar", "slam", "roar"], GetUses(battle));
        Assert.True(battle.Count(SimEventTypes.ATTACK) > 2);
    }

    private static void InterruptAnnouncement(TestBattle battle)
    {
        var boss = battle.Get(Boss);
        battle.RunUntil(() => boss.TelegraphingSpecialSkill);
        // The stun goes straight into the boss's effect list and lasts 500 ms, longer than the 330
        // ms until the strike.
        battle.Do(() => boss.PropEffects.PropertyEffectBuffs.Add(new(
            battle.Sim, 0, Duels.Burst with
            {
                EffectType = SimPropertyEffectData.EffectTypes.DEBUFF,
                TargetStatType = "STUN",
                LifespanType = SimPropertyEffectData.Lifespan.DURATION,
                Duration = [500],
            }, 1, 0, 0, 0)));
    }

    [Fact]
    public void An_interrupted_script_counts_as_used()
    {
        var battle = CreateBattle(CreateScript("a", 1000, "skill:slam"), CreateScript("b", 1000, "skill:roar"));

        InterruptAnnouncement(battle);
        battle.RunUntil(() => battle.Count(SimEventTypes.USE_SKILL) == 1);

        Assert.Equal(["roar"], GetUses(battle));
        // The roar has just been used and is not finished yet, hence the one. The interrupted slam
        // adds to neither count.
        Assert.Equal(battle.Count(SimEventTypes.USE_SKILL), battle.Count(SimEventTypes.FINISH_SKILL) + 1);
    }

    [Fact]
    public void An_overdriven_boss_follows_its_overdrive_scripts()
    {
        var battle = CreateBattle(
            CreateScript("a", 500, "skill:slam"),
            CreateScript("b", 500, "skill:roar") with { BossSkillType = SimBossSkillData.BossSkillTypes.OVERDRIVE });
        battle.RunUntil(() => battle.Count(SimEventTypes.USE_SKILL) == 2);

        battle.Do(() => battle.Get(Boss).OverdriveController.StartOverdrive());
        battle.RunUntil(() => battle.Count(SimEventTypes.USE_SKILL) == 4);
        battle.RunUntil(() => !battle.Get(Boss).OverdriveController.IsOverdriven());
        // The two uses from before the overdrive are taken off, leaving those made during it.
        int overdriveUses = GetUses(battle).Count - 2;
        // Waits for two uses after the overdrive. With three overdrive uses the total is seven:
        // indexes 2 to 4 must be roar, index 5 is left unchecked and index 6 must be slam.
        battle.RunUntil(() => battle.Count(SimEventTypes.USE_SKILL) == overdriveUses + 4);

        var uses = GetUses(battle);
        Assert.Equal("slam", uses[1]);
        Assert.All(uses.Skip(2).Take(overdriveUses), use => Assert.Equal("roar", use));
        Assert.Equal("slam", uses[^1]);
    }

    [Fact]
    public void An_announced_skill_strikes_after_its_wait()
    {
        var battle = CreateBattle(CreateScript("a", 2000, "skill:slam"));
        battle.RunUntil(() => battle.Count(SimEventTypes.TELEGRAPH_SKILL) == 1);
        int announcedTick = battle.Sim.TotalTicks;

        battle.RunUntil(() => battle.Count(SimEventTypes.USE_SKILL) == 1);

        // The wait of 330 ms is 10 ticks, and the tick of the announcement counts as the first, so
        // 9 more pass before the strike.
        Assert.Equal(10 - 1, battle.Sim.TotalTicks - announcedTick);
    }

    [Fact]
    public void An_interrupted_announcement_leaves_no_places_for_the_next_one()
    {
        var battle = CreateBattle(rain, CreateScript("a", 3000, "skill:slam"));

        InterruptAnnouncement(battle);
        battle.RunUntil(() => battle.Count(SimEventTypes.USE_SKILL) == 3);

        // The first three announcements belong to the interrupted cast. Places left over from it
        // would shift the strikes against the remaining announcements.
        var announced = battle.ArgumentsOf(SimEventTypes.TELEGRAPH_SKILL).Cast<SimEvent.SkillTelegraphInfo>().Skip(3);
        var used = battle.ArgumentsOf(SimEventTypes.USE_SKILL).Cast<SimEvent.SkillInfo>();
        Assert.Equal(announced.Select(info => info.position), used.Select(info => info.targetPos));
    }

    [Fact]
    public void Each_cast_of_a_lasting_skill_is_announced_until_it_strikes()
    {
        var battle = CreateBattle(rain, CreateScript("a", 2000, "skill:slam"));

        battle.RunUntil(() => battle.Count(SimEventTypes.USE_SKILL) == 3);

        var announced = battle.ArgumentsOf(SimEventTypes.TELEGRAPH_SKILL).Cast<SimEvent.SkillTelegraphInfo>().ToList();
        var used = battle.ArgumentsOf(SimEventTypes.USE_SKILL).Cast<SimEvent.SkillInfo>();
        // Each cast is announced for the 330 ms wait plus its share of the 1000 ms recast
        // interval: 330, 330 + 1000 and 330 + 2000.
        Assert.Equal([330, 1330, 2330], announced.Select(info => info.maxTimeMs));
        Assert.Equal(announced.Select(info => info.position), used.Select(info => info.targetPos));
    }
}
