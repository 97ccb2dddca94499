namespace Brask.Tests.Dungeon;

public class ScheduleTests
{
    [Fact]
    public void A_delayed_rule_repeats_its_output()
    {
        var battle = Enter("""{"io":[{"a":11,"b":1,"c":11,"d":2,"e":3,"f":2}],"di":[{"s":11,"v":2,"p":"told"}]}""");
        int start = battle.Sim.TotalTicks;
        battle.Room.UpdateSchedule(SimDungeon.SCHEDULE_CUSTOM, 1);
        battle.Run(20);

        Assert.Equal([start + 3, start + 6, start + 9], battle.TicksOf(SimEventTypes.START_DIALOGUE));
    }

    [Theory]
    [InlineData(SimDungeon.SCHEDULE_DEFAULT, 5, 1, 0)]
    [InlineData(SimDungeon.SCHEDULE_DEFAULT, 0, 1, 1)]
    [InlineData(SimDungeon.SCHEDULE_NULL, 0, 0, 0)]
    public void Missions_take_any_default_but_dialogues_only_their_own(int schedule, int value, int missions, int dialogues)
    {
        var battle = Enter("""{"o":[{"o":[{}]}],"di":[{"p":"told"},{"s":10,"p":"never"}]}""");
        battle.Room.UpdateSchedule(schedule, value);
        battle.DeliverEvents();

        Assert.Equal(missions, battle.TicksOf(SimEventTypes.START_MISSION).Count);
        Assert.Equal(dialogues, battle.TicksOf(SimEventTypes.START_DIALOGUE).Count);
    }

    /// <summary>What a schedule sets off runs at once, before the records that come later.</summary>
    [Fact]
    public void A_schedule_reaches_its_records_in_a_fixed_order()
    {
        var battle = Enter("""
            {"di":[{"s":11,"p":"last"},{"s":11,"v":1,"p":"by rule"},{"s":7,"v":5,"p":"by mission"}],"io":[{"a":11,"c":11,"d":1}],
            "o":[{"i":5,"s":11,"o":[{}]}],"v":[{"id":4,"s":11}],"g":[{"i":1,"s":11,"p":1},{"i":2,"s":11,"p":1}],"rb":[{"s":3,"a":11}]}
            """);
        int before = battle.Log.Count;
        battle.Room.UpdateSchedule(SimDungeon.SCHEDULE_CUSTOM, 0);
        battle.DeliverEvents();

        Assert.Equal(
            ["ON_SHOW_SUPPORT_PORTRAIT", 2, 1, 4, "by mission", battle.Room.Missions[0], "by rule", "last"],
            battle.Log.Skip(before).Select(e => e.Argument));
    }

    [Fact]
    public void The_default_schedule_comes_once_and_moves_nobody()
    {
        var battle = Enter("""{"di":[{"p":"told"}],"k":[{"x":3}],"o":[{"a":0,"o":[{}]}]}""").Run(100);

        // The room's second begins when the heroes are there.
        Assert.Equal(2 + battle.Sim.TicksPerSecond, Assert.Single(battle.TicksOf(SimEventTypes.START_DIALOGUE)));
        Assert.Equal(0, battle.Count(SimEventTypes.AGENT_TELEPORT_ENTER) + battle.Count(SimEventTypes.COMPLETE_MISSION));
    }

    [Fact]
    public void Nothing_is_set_off_while_the_party_changes_rooms()
    {
        var battle = Enter("""{"k":[{"s":11,"c":3}],"di":[{"s":11,"v":1,"p":"never"}]},{}""");
        battle.Room.UpdateSchedule(SimDungeon.SCHEDULE_CUSTOM, 0);
        battle.Room.UpdateSchedule(SimDungeon.SCHEDULE_CUSTOM, 1);

        battle.RunUntil(() => battle.Room.RoomIndex == 1 && !battle.Sim.Dungeon.InTransition);

        Assert.Equal(0, battle.Count(SimEventTypes.START_DIALOGUE));
    }

    [Fact]
    public void A_cinematic_that_waits_is_not_started_again()
    {
        var battle = Enter("""{"n":[{"t":"storm","s":11,"l":500}]}""");
        battle.Room.UpdateSchedule(SimDungeon.SCHEDULE_CUSTOM, 0);
        battle.Run(5).Room.UpdateSchedule(SimDungeon.SCHEDULE_CUSTOM, 0);

        battle.Run(40);

        Assert.Equal(1, battle.Count(SimEventTypes.TRIGGER_NIS));
    }

    [Fact]
    public void A_room_event_ends_after_its_duration_however_short_it_is()
    {
        var battle = Enter("""{"rb":[{"i":4,"s":3,"e":4,"a":11,"d":10}],"di":[{"s":16,"v":4,"p":"over"}]}""");
        battle.Room.UpdateSchedule(SimDungeon.SCHEDULE_CUSTOM, 0);
        battle.DeliverEvents();
        battle.Run(2);

        Assert.Equal(["ON_SHOW_SUPPORT_PORTRAIT", "ON_HIDE_SUPPORT_PORTRAIT"], battle.ArgumentsOf(SimEventTypes.ROOM_EVENT));
        Assert.Single(battle.TicksOf(SimEventTypes.START_DIALOGUE));
    }

    /// <summary>Each mission starts itself and the other one again and again.</summary>
    [Fact]
    public void Records_that_set_each_other_off_for_ever_do_not_stop_the_battle()
    {
        var battle = Enter("""{"o":[{"i":1,"s":7,"v":1,"o":[{}]},{"i":1,"s":7,"v":1,"o":[{}]}]}""");
        battle.Room.UpdateSchedule(SimDungeon.SCHEDULE_MISSION_START, 1);

        battle.Run(5);
    }

    [Fact]
    public void A_teleport_takes_the_party_out_of_sight_and_back()
    {
        var battle = Enter("""{"k":[{"s":11,"x":3,"y":10,"b":1}]}""");
        int start = battle.Sim.TotalTicks;
        battle.Room.UpdateSchedule(SimDungeon.SCHEDULE_CUSTOM, 0);
        battle.Run(3);
        Assert.InRange(battle.Get(1000).GetPosition().X.IntValue, 99_000, 100_000);

        battle.RunUntil(() => battle.TicksOf(SimEventTypes.AGENT_TELEPORT_EXIT).Count == 3);
        Assert.Equal(start + battle.Sim.MsToTicks(2000), battle.Sim.TotalTicks);
        Assert.Equal((300, 1000), (battle.Get(1000).GetPosition().X.IntValue, battle.Get(1000).GetPosition().Y.IntValue));
    }

    [Theory]
    [InlineData("""{"io":[{"a":11,"b":1,"c":11,"d":1}]}""", "(11, 1)")]
    [InlineData("""{"io":[{"a":11,"b":1,"c":11,"d":2},{"a":11,"b":2,"c":11,"d":1}]}""", "(11, 2)")]
    [InlineData("""{"ws":[{"id":3,"c":[0,9]}]}""", "wave 9")]
    [InlineData("""{"es":[{"i":2,"id":"friend"}]}""", "'friend'")]
    [InlineData("""{"v":[{"id":5,"e":[{"id":"nobody"}]}]}""", "'nobody'")]
    [InlineData("""{"v":[{"id":5,"e":[{"id":"foe","v":7}]}]}""", "'evo_7'")]
    [InlineData("""{"j":[{"p":"chest"}]}""", "'chest'")]
    [InlineData("""{"g":null}""", "gates")]
    public void A_room_that_cannot_be_played_is_reported_at_the_start(string room, string fault)
    {
        var error = Assert.Throws<ArgumentException>(() => Enter(room));
        Assert.Contains("'d1', room 0", error.Message);
        Assert.Contains(fault, error.Message);
    }

    /// <summary>Three heroes in a room without enemies, before its first schedule.</summary>
    private static TestBattle Enter(string room) => new TestBattle(SampleBattles.InHall($"[{room}]")).Run(5);
}
