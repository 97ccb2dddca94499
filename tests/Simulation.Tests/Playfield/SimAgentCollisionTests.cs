/*
 * Checks where a move ends when walls or a gate are in its way, and what a sight line meets. One
 * hall serves all cases, and xUnit builds a new instance for each, so a gate changed by one case
 * is untouched in the next. The moves are computed directly through the hero's Collision, without
 * running ticks, so positions in the battle do not matter.
 */
namespace Brask.Tests.Playfield;

public class SimAgentCollisionTests
{
    /// <summary>
    /// These flags make a move count as real walking: with NONE the gate is not opened and no
    /// collision is reported.
    /// </summary>
    private const SimCollisionFlags Walk = SimCollisionFlags.MOVEMENT_DEST | SimCollisionFlags.TRIGGER_GATE;

    // The hall reaches from -1000 to 1000 and from -1000 to 5000. The gate lies across it and stops who comes from below.
    private readonly TestBattle battle = new TestBattle(SampleBattles.InHall(
        """[{"l":"hall","g":[{"i":4,"a":10,"b":20,"x":-10,"y":20,"s":4,"v":4,"q":2,"p":1}],"v":[{"s":9,"e":[{"id":"foe"}]}]}]""")).Run(10);

    /// <summary>
    /// The distance of 100 stops the hero near 900 before the wall at 1000, with 898 after
    /// rounding. A slanting move slides on along the wall, as in the third and fourth rows. The
    /// last row starts outside and passes freely.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 500, 500, 500, 500)]
    [InlineData(0, 0, 2000, 0, 898, 0)]
    [InlineData(500, 0, 1500, 1000, 928, 999)]
    [InlineData(500, 4800, 1500, 5800, 899, 4928)]
    [InlineData(1500, 0, 500, 0, 500, 0)]
    public void Walls_stop_or_turn_a_move_that_comes_from_inside(int fromX, int fromY, int toX, int toY, int x, int y)
    {
        var end = Move(battle.Get(1000), new(fromX, fromY), new(toX, toY), Walk);

        Assert.Equal((x, y), (end.X.IntValue, end.Y.IntValue));
    }

    [Fact]
    public void The_party_opens_a_gate_by_running_into_it()
    {
        var gate = battle.Room.Gates[0];
        // Without flags the move gets through to 2500 as well, 2500 - 1000 being 1500, but it
        // leaves the gate in GATE_TRIGGER.
        Assert.Equal(1500, Move(battle.Get(1000), new(0, 1500), new(0, 2500), SimCollisionFlags.NONE).Y.IntValue - 1000);
        Assert.Equal(SimDungeon.GATE_TRIGGER, gate.WorldState.State);

        Assert.Equal(2500, Move(battle.Get(1000), new(0, 1500), new(0, 2500), Walk).Y.IntValue);
        Assert.Equal(SimDungeon.GATE_OPEN, gate.WorldState.State);
    }

    [Theory]
    [InlineData(SimCollisionFlags.NONE, 2500, 1500, false)]
    [InlineData(SimCollisionFlags.FORCE_TWO_WAY_GATE_CHECK, 2500, 1500, true)]
    [InlineData(SimCollisionFlags.NONE, 1500, 2500, true)]
    public void A_closed_gate_hides_what_lies_behind_it(SimCollisionFlags flags, int fromY, int toY, bool hidden)
    {
        // The state is set by hand because a gate that can still be triggered would not stop
        // anyone. Closed, it blocks from below, and from above only with the two-way flag.
        battle.Room.Gates[0].WorldState.State = SimDungeon.GATE_CLOSED;
        var hero = battle.Get(1000);

        Assert.Equal(hidden, hero.Collision.FindCollisionSimple(hero, new(0, fromY), new(0, toY), flags));
    }

    [Fact]
    public void Only_the_leader_reports_what_it_runs_into()
    {
        // Three moves into the same wall: by another hero, by the leader without flags, and by the
        // leader walking. Only the last may post the event.
        Move(battle.Get(1001), new(0, 0), new(2000, 0), Walk);
        Move(battle.Get(1000), new(0, 0), new(2000, 0), SimCollisionFlags.NONE);
        Move(battle.Get(1000), new(0, 0), new(2000, 0), Walk);
        battle.DeliverEvents();

        Assert.Single(battle.TicksOf(SimEventTypes.COLLISION_HIT_BY_LEADER));
    }

    private static FIntVector2 Move(SimMercAgentRegisters hero, FIntVector2 from, FIntVector2 to, SimCollisionFlags flags) =>
        hero.Collision.ClampPositionToCollisionBounds(hero, from, to, (FInt)100, flags);
}
