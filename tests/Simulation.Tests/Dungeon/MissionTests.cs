namespace Brask.Tests.Dungeon;

public class MissionTests
{
    [Fact]
    public void Surviving_long_enough_completes_a_mission_once()
    {
        var battle = Enter("""{"o":[{"i":2,"s":11,"o":[{"i":1,"o":4,"t":-1,"v":990}]}],"di":[{"s":14,"v":201,"p":"survived"}]}""");
        battle.Room.UpdateSchedule(SimDungeon.SCHEDULE_CUSTOM, 0);
        Assert.Equal("0:00", battle.Room.Missions[0].Objectives[0].ObjectiveCountString);
        battle.Run(60);

        Assert.Equal(30, battle.TicksOf(SimEventTypes.MISSION_OBJECTIVE_UPDATE).Count);
        Assert.Equal("survived", Assert.Single(battle.ArgumentsOf(SimEventTypes.START_DIALOGUE)));
        Assert.Single(battle.TicksOf(SimEventTypes.COMPLETE_MISSION));
    }

    [Fact]
    public void A_mission_that_takes_too_long_loses_the_battle()
    {
        var battle = Enter("""{"o":[{"s":11,"m":990,"o":[{"o":1,"v":1}]}]}""");
        int start = battle.Sim.TotalTicks;
        battle.Room.UpdateSchedule(SimDungeon.SCHEDULE_CUSTOM, 0);
        battle.RunToTheEnd();

        Assert.Equal((SimSystem.ResultTypes.LOSS, start + 30), (battle.Sim.MatchResult, battle.Sim.TotalTicks));
    }

    [Fact]
    public void A_defeat_names_its_mission()
    {
        var battle = Enter("""{"o":[{"i":3,"s":11,"d":true,"o":[{"o":2,"t":7,"v":1}]}]}""");
        battle.Room.UpdateSchedule(SimDungeon.SCHEDULE_CUSTOM, 0);
        battle.Room.TriggerInteractable(7);

        Assert.Equal(SimSystem.ResultTypes.LOSS, battle.Sim.MatchResult);
        Assert.Same(battle.Room.Missions[0], battle.Sim.Dungeon.DefeatMission);
    }

    [Theory]
    [InlineData(800, 450, "75 50 45")]
    [InlineData(450, 400, "40")]
    [InlineData(450, 500, "")]
    public void A_blow_to_the_boss_may_pass_several_thresholds(int before, int after, string reached)
    {
        var battle = Enter("""{"o":[{"s":11,"o":[{"o":10,"t":80,"v":1},{"o":10,"t":75,"v":1},{"o":10,"t":50,"v":1},{"o":10,"t":45,"v":1},{"o":10,"t":40,"v":1}]}]}""");
        battle.Room.UpdateSchedule(SimDungeon.SCHEDULE_CUSTOM, 0);
        battle.Room.OnBossHealthChange(before, after, 1000);

        var objectives = battle.Room.Missions[0].Objectives;
        Assert.Equal(reached, string.Join(' ', objectives.Where(o => o.IsComplete()).Select(o => o.Config.Target)));
    }

    private static TestBattle Enter(string room) => new TestBattle(SampleBattles.InHall($"[{room}]")).Run(5);
}
