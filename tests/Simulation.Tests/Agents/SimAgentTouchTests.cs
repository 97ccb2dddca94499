/*
 * Follows an object that is triggered by touch, from its appearance to its removal, by the ticks
 * of its events. Create places one interactable, given as JSON, in the only room of a small
 * battle. The tests vary that JSON to get objects that break, trigger repeatedly or stay whole.
 */
namespace Brask.Tests.Agents;

/// <summary>A chest that lies at the hero's feet.</summary>
public class SimAgentTouchTests
{
    private const int Chest = 10000;

    [Fact]
    public void A_touched_chest_opens_dies_and_vanishes()
    {
        var battle = Create("""{"i":7,"p":"chest","hl":true}""");
        battle.RunUntil(() => battle.Sim.GetAgentFromID(Chest) is not null);
        // The reference is kept because the simulation no longer returns the agent once it has
        // vanished, while its registers are read at the end.
        var chest = (SimAgentTouch)battle.Sim.GetAgentFromID(Chest)!;
        battle.RunUntil(() => battle.Sim.GetAgentFromID(Chest) is null);

        int death = Assert.Single(battle.TicksOf(SimEventTypes.DEATH));
        Assert.Equal([death + 151], battle.TicksOf(SimEventTypes.DESTROY, Chest));
        Assert.Equal([0], battle.ArgumentsOf(SimEventTypes.LOOT_OPEN));
        Assert.Equal(0, chest.TouchRegisters!.Team);
    }

    [Theory]
    [InlineData("\"z\":-1,\"d\":true", 3)]
    [InlineData("\"z\":2,\"d\":false", 2)]
    public void Triggers_come_every_six_seconds_while_there_are_any(string config, int triggers)
    {
        // Triggers lie about 180 ticks apart, so 470 ticks have room for three but not four. The
        // first case is thus bounded by the length of the run, the second by its "z" of 2.
        var battle = Create($$"""{"i":7,"p":"chest",{{config}}}""").Run(470);
        var ticks = battle.TicksOf(SimEventTypes.ATTACK, Chest);
        Assert.Equal(triggers, ticks.Count);
        Assert.Equal(battle.Sim.MsToTicks(6000) + 1, ticks[1] - ticks[0]);
    }

    [Fact]
    public void A_used_object_that_stays_whole_is_cleared_away_later()
    {
        var battle = Create("""{"i":7,"p":"chest","d":false}""");
        battle.RunUntil(() => battle.Count(SimEventTypes.DESTROY) == 1);
        int trigger = Assert.Single(battle.TicksOf(SimEventTypes.ATTACK, Chest));
        // Without a death the 151 ticks are counted from the only trigger instead.
        Assert.Equal([trigger + 151], battle.TicksOf(SimEventTypes.DESTROY, Chest));
    }

    private static TestBattle Create(string interactable)
    {
        var sample = SampleBattles.Smallest();
        sample.Input.Config.LootCount = 1;
        sample.GameData.Add<SimInteractableData>("chest", """{"id":"chest","mid":"foe"}""")
            .Dungeon("d1", $$"""[{"p":"room","l":"p1","j":[{{interactable}}],"o":[{"s":10}]}]""");
        return new(sample);
    }
}
