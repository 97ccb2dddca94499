namespace Brask.Tests.Dungeon;

public class SimDungeonTests
{
    [Theory]
    [InlineData("10,20,x,40", new[] { 10, 20, 30, 40 })]
    [InlineData(null, new int[0])]
    public void Levels_are_capped_by_evolution(string? constant, int[] levels)
    {
        var sample = SampleBattles.Smallest();
        sample.GameData.Constant("chr_max_level", constant!);
        sample.Input.Config.StatMods = ["gate:hp:200", "atk:50", "def:x", "a:b:c:1"];

        var dungeon = sample.Start().Dungeon;

        Assert.Equal(levels, dungeon.maxLevels);
        Assert.Equal(["mod: gate / hp / 200", "mod:  / atk / 50"], dungeon.statMods.Select(mod => mod.ToString()));
    }

    [Fact]
    public void Events_of_one_tick_run_newest_first()
    {
        var battle = new TestBattle(SampleBattles.Smallest()).Run(5);
        List<object?> ran = [];
        foreach (string name in (string[])["old", "new"])
            battle.Sim.Dungeon.AddDelayedEvents(new(7, ran.Add, name));
        battle.Run(1);
        Assert.Empty(ran);
        battle.Run(1);
        Assert.Equal(["new", "old"], ran);
    }

    [Fact]
    public void The_party_can_only_retreat_between_rooms()
    {
        var battle = new TestBattle(SampleBattles.Siege()).Run(10);
        Retreat();
        Assert.False(battle.Sim.MatchOver);

        battle.RunUntil(() => battle.Sim.Dungeon.InTransition);
        Retreat();
        Assert.Equal(SimSystem.ResultTypes.RETREAT, battle.Sim.MatchResult);

        void Retreat()
        {
            battle.Sim.AddUserCommands([new SimCommand_Retreat(battle.Sim.TotalTicks)]);
            battle.Run(1);
        }
    }

    [Fact]
    public void Without_an_exit_the_party_arrives_at_the_entrance_and_is_ready()
    {
        var sample = SampleBattles.InHall(
            """[{"l":"hall","k":[{"s":11,"c":3,"e":-1}]},{"l":"yard","di":[{"s":13,"p":"entered"},{"s":5,"p":"ready"}]}]""");
        sample.GameData.Playfield("yard", """{"s":{"sx":300,"sy":400}}""");
        var battle = new TestBattle(sample).Run(10);
        battle.Room.UpdateSchedule(SimDungeon.SCHEDULE_CUSTOM, 0);

        battle.RunUntil(() => battle.Room.RoomIndex == 1 && !battle.Sim.Dungeon.InTransition);

        Assert.Equal(new FIntVector2(300, 400), battle.Get(1000).GetPosition());
        Assert.Equal(["entered", "ready"], battle.ArgumentsOf(SimEventTypes.START_DIALOGUE));
    }

    [Theory]
    [InlineData("[]", "The dungeon 'd1' has no rooms that can be read")]
    [InlineData("no json", "The dungeon 'd1' has no rooms that can be read")]
    public void An_unreadable_dungeon_is_named(string json, string message)
    {
        var sample = SampleBattles.Smallest();
        sample.GameData.Dungeon("d1", json);
        Assert.Equal(message, Assert.Throws<InvalidDataException>(sample.Start).Message);
    }
}
