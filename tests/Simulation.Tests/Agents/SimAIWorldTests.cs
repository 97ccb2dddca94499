/*
 * Checks the grid on which agents reserve their places: converting between positions, nodes and
 * indexes, refusing occupied places, and searching for free ones around a target. The battle
 * supplies a hero and two foes whose registers are adjusted by hand before the world is asked.
 */
namespace Brask.Tests.Agents;

public class SimAIWorldTests
{
    private readonly TestBattle battle = Duels.Create((0, 5), (3, 5));

    private SimAIWorld World => battle.Sim.AIWorld;

    /// <summary>
    /// A node spans 100,000 raw units and the halfway point goes up: 49,999 stays at 0 and 50,000
    /// is already 1. Below zero, -100 already belongs to node -1.
    /// </summary>
    [Theory]
    [InlineData(49_999, 0)]
    [InlineData(50_000, 1)]
    [InlineData(150_000, 2)]
    [InlineData(-100, -1)]
    public void Positions_belong_to_the_nearest_node(long raw, int node) =>
        Assert.Equal(new IntVector2(node, node), SimAIWorld.WorldPosToGridNode(new(FInt.Create(raw), FInt.Create(raw))));

    [Fact]
    public void Node_positions_survive_the_conversion_to_an_index()
    {
        // One coordinate is negative, so the index has to keep the sign as well as the size.
        var node = new IntVector2(-100, 42);
        Assert.Equal(node, SimAIWorld.IndexToNodePos(SimAIWorld.NodePosToIndex(node.X, node.Y)));
    }

    [Fact]
    public void An_occupied_place_is_refused_and_a_free_one_is_found_beside_it()
    {
        var first = battle.Get(2000);
        var second = battle.Get(2001);
        second.Dest = first.Dest;
        World.AssignAgentToGrid((SimAgentMercenary)battle.Sim.GetAgentFromID(2000)!);

        // Zero is the answer for a refused place; the success further down is any other value.
        Assert.Equal(0, World.AssignAgentToGrid((SimAgentMercenary)battle.Sim.GetAgentFromID(2001)!));
        Assert.True(World.OccupiedWorldPos(first.Dest, second));
        var free = World.SearchForUnoccupiedWorldPos(second, first.Dest);
        Assert.False(World.OccupiedWorldPos(free, second));

        // One more unit of grid weight is enough to win the place from the agent that holds it.
        second.GridWeight = first.GridWeight + 1;
        Assert.NotEqual(0, World.AssignAgentToGrid((SimAgentMercenary)battle.Sim.GetAgentFromID(2001)!));
    }

    [Fact]
    public void Places_around_a_target_lie_in_range_near_far_and_beside()
    {
        var hero = battle.Get(Duels.Hero);
        var foe = battle.Get(Duels.Foe);
        hero.RangeThreshold = (FInt)400;
        var near = World.SearchForUnoccupiedAtRangeSimple(hero, foe, 300);
        var far = World.SearchForUnoccupiedAtRangeFarthest(hero, foe, 300);
        var side = World.SearchForUnoccupiedAtRangeSide(hero, foe, 300);

        FInt[] distances = [Distance(near), Distance(side), Distance(far)];
        Assert.Equal(distances.Order(), distances);
        // The comparison with the sorted list would also accept equal distances; this demands
        // three places that really differ.
        Assert.True(distances[0] < distances[1] && distances[1] < distances[2]);

        FInt Distance(FIntVector2 place) => FIntVector2.Distance(hero.GetPosition(), place);
    }
}
