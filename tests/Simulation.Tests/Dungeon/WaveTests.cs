namespace Brask.Tests.Dungeon;

public class WaveTests
{
    [Fact]
    public void A_wave_waits_spawns_repeats_its_signal_and_waits_again()
    {
        var battle = Enter("""
            {"v":[{"id":2,"s":11,"ws":330,"we":660,"rt":330,"e":[{"id":"foe","y":20},{"id":"foe","y":20,"t":1}]}],
            "di":[{"s":3,"v":2,"p":"spawned"},{"s":6,"v":2,"p":"again"},{"s":1,"v":2,"p":"cleared"}]}
            """);
        int start = battle.Sim.TotalTicks;
        battle.Room.UpdateSchedule(SimDungeon.SCHEDULE_CUSTOM, 0);
        battle.Run(60);

        // The start wait counts from the wave's first tick on.
        var told = battle.Log.Where(e => e.Type == SimEventTypes.START_DIALOGUE).Select(e => (e.Tick - start, e.Argument)).ToList();
        Assert.Equal([(11, "spawned"), (21, "again"), (31, "again")], told.Take(3));
        Assert.Equal(2, battle.Sim.AgentController.GetAllRegistersByTeam(1).Count);

        int killed = battle.Sim.TotalTicks;
        battle.Sim.AgentController.KillAllAgentsInWave(2);
        battle.DeliverEvents();
        battle.RunUntil(() => battle.ArgumentsOf(SimEventTypes.START_DIALOGUE).Contains("cleared"));
        Assert.Equal(killed + 21, battle.Sim.TotalTicks);
    }

    [Fact]
    public void A_wave_may_start_again_once_it_is_cleared_if_it_is_unlimited()
    {
        var battle = Enter("""{"v":[{"id":0,"s":11,"un":true,"e":[{"id":"foe","y":20}]},{"id":1,"s":11,"e":[{"id":"foe","y":20}]}],"o":[{}]}""");
        for (int i = 0; i < 3; i++)
        {
            battle.Room.UpdateSchedule(SimDungeon.SCHEDULE_CUSTOM, 0);
            battle.Run(5);
            battle.Sim.AgentController.KillAllAgentsInTeam(1);
            battle.DeliverEvents();
            battle.Run(5);
        }

        Assert.Equal(4, battle.TicksOf(SimEventTypes.DEATH).Count);
        Assert.Equal([0, 0, 0, 1], battle.ArgumentsOf(SimEventTypes.COMPLETE_WAVE).Order());
    }

    [Fact]
    public void A_sequence_starts_its_waves_in_turn_until_one_ends_it()
    {
        var battle = Enter("""
            {"v":[{"id":0,"s":10,"un":true,"e":[{"id":"foe","y":20}]},{"id":1,"s":10,"un":true,"e":[{"id":"foe","y":20}]}],
            "ws":[{"c":[0,0,1],"s":11,"a":1,"b":1}],"o":[{}]}
            """);
        battle.Room.UpdateSchedule(SimDungeon.SCHEDULE_CUSTOM, 0);
        for (int i = 0; i < 4; i++)
        {
            battle.Run(8);
            battle.Sim.AgentController.KillAllAgentsInTeam(1);
            battle.DeliverEvents();
        }

        Assert.Equal([0, 0, 1], battle.ArgumentsOf(SimEventTypes.COMPLETE_WAVE));
        Assert.Equal(3, battle.TicksOf(SimEventTypes.DEATH).Count);
    }

    [Fact]
    public void A_sequence_clears_a_wave_with_an_empty_defender_slot()
    {
        var battle = Enter("""
            {"v":[{"id":0,"s":10,"e":[{"id":"foe","y":20},{"id":"nobody","y":20,"e":4}]}],"ws":[{"c":[0],"s":11,"a":1}],"o":[{}]}
            """);
        battle.Room.UpdateSchedule(SimDungeon.SCHEDULE_CUSTOM, 0);
        battle.Run(8);
        battle.Sim.AgentController.KillAllAgentsInTeam(1);
        battle.DeliverEvents();
        battle.Run(8);

        Assert.Equal([0], battle.ArgumentsOf(SimEventTypes.COMPLETE_WAVE));
    }

    [Fact]
    public void Level_modifiers_do_not_pile_up_when_an_enemy_comes_again()
    {
        var sample = SampleBattles.InHall("""[{"l":"hall","v":[{"s":11,"un":true,"e":[{"id":"foe","y":20}]}],"o":[{}]}]""");
        sample.Input.Config.StatMods = ["hp:200", "boss:hp:10"];
        var battle = new TestBattle(sample).Run(5);
        for (int i = 0; i < 3; i++)
        {
            battle.Room.UpdateSchedule(SimDungeon.SCHEDULE_CUSTOM, 0);
            battle.Run(5);
            Assert.Equal(500, battle.Get(2000 + i).HealthMax);
            battle.Sim.AgentController.KillAllAgentsInTeam(1);
            battle.DeliverEvents();
            battle.Run(5);
        }
    }

    [Theory]
    [InlineData("imp_fire", 2, "imp_water")]
    [InlineData("fire_imp_holy", 5, "fire_imp_evil")]
    public void Enemies_take_another_affinity_by_name(string id, int affinity, string changed) =>
        Assert.Equal(changed, SimDungeonRoom.ReplaceAffinityWithNew(id, affinity));

    private static TestBattle Enter(string room) => new TestBattle(SampleBattles.InHall($"[{room}]")).Run(5);
}
