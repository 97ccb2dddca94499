/*
 * Runs whole battles to see that a leader left to itself goes for objects and foes without getting
 * stuck. The tests give no orders; they lay out a hall and wait for an event or the end of the
 * match. A leader that stands still fails through the tick limit of RunUntil.
 */
namespace Brask.Tests.Registers;

public class AutomaticLeaderTests
{
    /// <summary>
    /// RADIUS must be replaced by a number before use; as it stands the text is not valid JSON.
    /// </summary>
    private const string HeavyBody = """
        {"aff":"NEUTRAL","bsk":[],"Data":{"hp":500,"def":100,"range":80,"rngTyp":1,"rds":RADIUS,"rot":1,"max_mana":[100],"chr_weight":999,"col":true}}
        """;

    [Fact]
    public void It_leaves_the_way_to_touch_an_object()
    {
        var battle = WithLamps("""{"p":"lamp","x":4,"y":20,"hl":true,"at":true}""");
        battle.RunUntil(() => battle.TicksOf(SimEventTypes.LOOT_OPEN).Count == 1);
    }

    [Fact]
    public void It_does_not_wait_beside_an_object_that_is_used_up()
    {
        var battle = WithLamps("""{"i":1,"p":"lamp","x":4,"y":10,"d":false,"at":true},{"i":2,"p":"lamp","x":-4,"y":10,"d":false,"at":true}""");
        battle.RunUntil(() => battle.TicksOf(SimEventTypes.ATTACK).Count == 2);
        var ticks = battle.TicksOf(SimEventTypes.ATTACK);
        // A leader lingering beside the first lamp would exceed the 100 ticks; the lower bound
        // demands two different ticks.
        Assert.InRange(ticks[1] - ticks[0], 1, 100);
    }

    [Fact]
    public void It_fights_a_big_foe_from_the_edge_of_its_body()
    {
        // The giant's radius of 120 is larger than the hero's range of 80, so its centre stays out
        // of reach and the fight can be won only if the range counts from the body's edge.
        var sample = SampleBattles.InHall("""[{"l":"hall","v":[{"e":[{"id":"giant","y":20}]}]}]""");
        sample.GameData
            .Mercenary("giant", HeavyBody.Replace("RADIUS", "120"))
            .Mercenary("hero", """
                {"aff":"NEUTRAL","bsk":["hit"],"Data":{"hp":1000,"atk":100,"def":100,"range":80,"rngTyp":1,"rds":45,"atkSpdMod":100,
                "movSpd":420,"rot":1,"max_mana":[100],"chr_weight":30,"col":true}}
                """);

        Assert.Equal(SimSystem.ResultTypes.WIN, new TestBattle(sample).RunToTheEnd().Sim.MatchResult);
    }

    private static TestBattle WithLamps(string lamps)
    {
        var sample = SampleBattles.InHall($$"""[{"l":"hall","o":[{}],"j":[{{lamps}}]}]""");
        // The lamp refers to "post" through its mid, so both records are needed.
        sample.GameData
            .Add<SimInteractableData>("lamp", """{"id":"lamp","mid":"post"}""")
            .Mercenary("post", HeavyBody.Replace("RADIUS", "30"));
        return new(sample);
    }
}
