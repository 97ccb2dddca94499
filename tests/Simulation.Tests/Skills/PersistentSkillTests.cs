/*
 * Checks skills of cast type PERSIST, which stay in the battle as agents of their own and strike
 * repeatedly. The tests derive their data from one shared skill record with two intervals of 500
 * ms, start a small duel, cast at a point and run tick by tick. Results are read from the foe's
 * damage, the event count and the skill agent's registers. A tick is a thirtieth of a second, so
 * one interval is 15 ticks, and foes are placed in steps of 100 units.
 */
namespace Brask.Tests.Skills;

public class PersistentSkillTests
{
    private static readonly SimSkillData pulsing = Duels.Skill with
    {
        CastType = SimSkillData.CastTypes.PERSIST,
        Duration = 500,
        Intervals = 2,
    };

    /// <summary>
    /// Two intervals give three pulses, at ticks 0, 15 and 30 after the spawn. Each hit comes 3
    /// ticks plus the tick itself later, at 4, 19 and 34; the end follows at 30 + 15 = 45.
    /// </summary>
    [Fact]
    public void It_pulses_at_its_interval_and_ends_one_interval_after_the_last_pulse()
    {
        var battle = Duels.Create(Duels.CreateData(pulsing, Duels.Area, Duels.Burst), (0, 2));
        int spawnTick = battle.Sim.TotalTicks + 1;
        var hitTicks = new List<int>();

        battle.Cast(0, 200);
        int damage = 0;
        // The limit of 100 ticks lets the test fail on its asserts, not hang, if the completion
        // event never comes.
        while (battle.Count(SimEventTypes.PERSISTENT_COMPLETE) == 0 && battle.Sim.TotalTicks < spawnTick + 100)
        {
            battle.Run(1);
            // The counter already points past the tick just run, hence the - 1.
            if (battle.DamageTo(0) != damage)
                hitTicks.Add(battle.Sim.TotalTicks - 1 - spawnTick);
            damage = battle.DamageTo(0);
        }

        // 100 ms from each pulse to its hit.
        Assert.Equal([4, 19, 34], hitTicks);
        Assert.Equal(spawnTick + 45, battle.Sim.TotalTicks - 1);
    }

    [Theory]
    [InlineData(SimSkillData.CastStyles.STATIONARY, 0)]
    [InlineData(SimSkillData.CastStyles.TRACK_TARGETS, 300)]
    public void It_stays_or_chases_the_nearest_enemy(SimSkillData.CastStyles style, int distance)
    {
        // Twenty intervals last 300 ticks, so the skill still exists after the 120 that are run. A
        // chaser ends at the foe's 500, 300 beyond the aim point.
        var battle = Duels.Create(Duels.CreateData(pulsing with { CastStyle = style, Intervals = 20 }, Duels.Area, Duels.Burst), (0, 5));

        battle.Cast(0, 200).Run(120);

        var skill = battle.Sim.AgentController.Agents.Values.OfType<SimAgentPersistentSkill>().Single();
        Assert.Equal(200 + distance, skill.Registers.GetPosition().Y.IntValue);
    }

    [Fact]
    public void It_walks_its_path()
    {
        // The entry x:1 has no numeric coordinate and mustn't stop the walk. The expected end is
        // the last point as written, without the aim point's 200 added.
        var data = Duels.CreateData(pulsing with { SkillPath = "path", Intervals = 20 }, Duels.Area, Duels.Burst)
            .Add("path", new SimSkillPathData { ID = "path", Speed = 10, JSON = "100:0,x:1,100:300" });
        var battle = Duels.Create(data, (0, 9));

        battle.Cast(0, 200).Run(60);

        var skill = battle.Sim.AgentController.Agents.Values.OfType<SimAgentPersistentSkill>().Single();
        Assert.Equal("100, 300", skill.Registers.GetPosition().ToIntString());
    }

    [Fact]
    public void It_ends_with_its_caster()
    {
        var battle = Duels.Create(Duels.CreateData(pulsing, Duels.Area, Duels.Burst), (0, 2));
        // After 10 ticks the first hit, at 4, is in and the second, at 19, is still to come.
        battle.Cast(0, 200).Run(10);
        int damage = battle.DamageTo(0);

        battle.Do(() => battle.Get(Duels.Hero).ApplyKill(true)).Run(10);
        // The 60 ticks go well past tick 45, so a skill that survived the death or came back with
        // the revival would show up in damage or as a completion.
        battle.Do(() => battle.Get(Duels.Hero).Revive(100)).Run(60);

        Assert.Equal(damage, battle.DamageTo(0));
        Assert.Equal(0, battle.Count(SimEventTypes.PERSISTENT_COMPLETE));
    }

    [Fact]
    public void A_thousand_of_them_dont_use_up_the_other_teams_ids()
    {
        var battle = Duels.Create(Duels.CreateData(pulsing with { CastCount = 1100 }, Duels.Area, Duels.Burst), (0, 2));

        battle.Cast(0, 200).Run(5);

        // 1100 skills and the hero make 1101; the foe's ID lies in the gap that is left out.
        Assert.Equal(1101, battle.Sim.AgentController.Agents.Values.Select(agent => agent.AgentID).Count(id => id is < 2000 or >= 100_000));
        Assert.Equal(1, battle.Get(Duels.Foe).Team);
    }

    [Fact]
    public void A_siege_skill_needs_no_caster()
    {
        var battle = Duels.Create(Duels.CreateData(pulsing, Duels.Area, Duels.Burst with { EffectType = SimPropertyEffectData.EffectTypes.DAMAGE_PERCENT, Power = [10] }), (0, 2));
        battle.Sim.AddSystemCommand(new SimCommand_UseSiegeSkill(battle.Sim.TotalTicks, 0, new(0, 200), 0, "skill", 0));

        battle.Run(60);

        // Each of the three pulses takes a tenth of the full health, 30% in all; tenths of what
        // remains would add up to only 27.1%.
        Assert.Equal(3 * Duels.FoeHealth / 10, battle.DamageTo(0));
    }
}
