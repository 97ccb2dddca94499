namespace Brask.Tests.Dungeon;

public class WaypointTests
{
    private const string Line = """{"id":0,"c":[1]},{"id":1,"y":10,"c":[0,2]},{"id":2,"y":20,"c":[1,3,99]},{"id":3,"y":30,"c":[2]},{"id":4,"y":90,"c":[4]}""";

    [Theory]
    [InlineData(0, 3, 1)]
    [InlineData(0, 1, 1)]
    [InlineData(3, 0, 2)]
    [InlineData(2, 2, -1)]
    [InlineData(0, 4, -1)]
    [InlineData(-1, 3, -1)]
    public void The_next_waypoint_lies_on_the_way_to_the_goal(int start, int goal, int next) =>
        Assert.Equal(next, CreateRoom($$"""{"way":[{{Line}}]}""").GetNextWaypointIndexTowardsTarget(start, goal));

    [Theory]
    [InlineData("""{"way":[{"id":0},{"id":1,"y":10}]}""", 1)]
    [InlineData("""{"way":[{"id":0},{"id":1,"y":10,"t":3}]}""", 0)]
    [InlineData("""{"way":[{"id":0},{"id":1,"y":10},{"id":2,"y":20}],"v":[{"s":9,"e":[{"id":"foe","y":11,"e":2}]}]}""", 1)]
    [InlineData("""{"way":[{"id":0,"t":2},{"id":1,"y":10}]}""", -1)]
    public void A_leader_without_a_goal_gets_one(string room, int destination) => Assert.Equal(
        destination,
        CreateRoom(room).Waypoints.FindIndex(waypoint => waypoint.Type == SimDungeon.WaypointTypes.Leader_AutoDest));

    private static SimDungeonRoom CreateRoom(string room) => SampleBattles.InHall($"[{room}]").Start().Dungeon.DungeonRooms[0];
}
