namespace Brask.Tests.Dungeon;

public class SimDungeonDataTests
{
    [Theory]
    [InlineData("""{"l":"p1"}""", 1)]
    [InlineData("""[{"l":"p1"},{"l":"p2"}]""", 2)]
    [InlineData("[]", 0)]
    [InlineData("null", 0)]
    [InlineData("[{", 0)]
    public void A_dungeon_is_a_list_of_rooms_or_one_room(string json, int rooms) =>
        Assert.Equal(rooms, SimDungeonData.CreateDungeonDataFromJSON(json).Rooms.Count);

    [Fact]
    public void What_the_text_leaves_out_has_its_usual_value()
    {
        var room = SimDungeonData.CreateDungeonDataFromJSON("""{"v":[{"e":[{"id":"foe"}]}],"o":[{}],"es":[{}]}""").Rooms[0];

        Assert.Equal(SimAgentController.OPPONENT_TEAM, room.Waves[0].Team);
        Assert.Equal(SimDungeon.SCHEDULE_NULL, room.Waves[0].ClearSchedule);
        Assert.Equal(SimDungeon.SCHEDULE_NULL, room.Missions![0].CompleteSchedule);
        Assert.Equal(SimDungeon.SCHEDULE_NULL, room.Escorts[0].ClearSchedule);
        Assert.Equal((1, 1, 1), (room.Waves[0].Enemies[0].Level, room.Waves[0].Enemies[0].Evo, room.Waves[0].Enemies[0].Rarity));
    }

    [Fact]
    public void Lists_given_as_null_are_empty()
    {
        var battle = new TestBattle(SampleBattles.InHall(
            """[{"n":null,"j":null,"es":null,"ws":null,"v":[{"e":null}],"o":[{"o":null}]}]"""));

        battle.Run(40);

        Assert.Equal(1, battle.Count(SimEventTypes.COMPLETE_WAVE));
    }

    [Fact]
    public void A_copy_shares_nothing_with_its_record()
    {
        var room = SimDungeonData.CreateDungeonDataFromJSON("""{"k":[{"x":1}],"v":[{"e":[{"id":"foe"}]}]}""").Rooms[0];
        var copy = room.Clone();
        copy.Teleports[0].PosX = 5;
        copy.Waves[0].Enemies.Clear();

        Assert.Equal(1, room.Teleports[0].PosX);
        Assert.Single(room.Waves[0].Enemies);
    }
}
