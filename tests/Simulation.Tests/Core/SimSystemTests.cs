/*
 * Covers the battle's own clock: when commands run, how a match ends, and how ticks are split up
 * and converted to seconds. TestBattle.Run makes a number of update calls, which are whole ticks
 * unless desiredNumTickPhases spreads a tick over several. Small helpers reach into a tick at
 * different points: Note is a command that writes down when it ran, Reaction answers an event, and
 * CommandingState acts while the agents are updated.
 */
namespace Brask.Tests.Core;

public class SimSystemTests
{
    private readonly TestBattle battle = new(SampleBattles.Smallest());

    private SimSystem Sim => battle.Sim;

    [Fact]
    public void Commands_run_in_their_tick_or_in_the_next_and_never_in_a_past_one()
    {
        battle.Run(10);
        List<string> ran = [];
        // Ten ticks are done, so tick 10 runs next and 9 is already past: this note is dropped.
        Sim.AddSystemCommand(new Note(9, ran, "past"));
        // The follow-up is added while the commands of tick 10 are running and still joins them.
        Sim.AddSystemCommand(new Note(10, ran, "now", () => Sim.AddSystemCommand(new Note(10, ran, "at once"))));
        // Agents and listeners act when the commands of the tick are done.
        Sim.EventReceiver.RegisterForEventType(new Reaction(() => Sim.AddSystemCommand(new Note(10, ran, "too late"))),
            SimEventTypes.TICK);

        battle.Run(1);
        Assert.Equal(["10 now", "10 at once"], ran);
        // The listener's note bears tick 10 but came after that tick's commands; in tick 11 it is
        // past and stays out.
        battle.Run(1);
        Assert.Equal(["10 now", "10 at once"], ran);
    }

    [Fact]
    public void A_command_from_the_agents_pass_runs_in_the_next_tick()
    {
        battle.Run(10);
        List<string> ran = [];
        var hero = (SimAgentMercenary)Sim.GetAgentFromID(1000)!;
        // At the front of the list the state is asked before the hero's other states. Its note
        // carries the tick count seen at that moment.
        hero.AIProgram.States.Insert(0, new CommandingState(() => Sim.AddSystemCommand(new Note(Sim.TotalTicks, ran, "agent"))));

        battle.Run(2);

        // The first of the two ticks began at 10, yet the earliest note ran at 11, because the
        // commands had their turn before the agents.
        Assert.Equal("11 agent", ran[0]);
    }

    [Fact]
    public void Only_the_players_commands_are_accepted_as_such() => Assert.Equal(
        "SimSystemCommand is not a User Command! Command=SimCommand_LoadDungeon",
        Assert.Throws<ArgumentException>(() => Sim.AddUserCommands([new SimCommand_LoadDungeon()])).Message);

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void A_time_limit_of_zero_is_none(int seconds, bool ends)
    {
        var sample = SampleBattles.Smallest();
        // Gives the level a new limit before the battle starts. The 40 ticks below go past one
        // second, which is full after 31 ticks.
        sample.GameData.Add<SimChapterLevelData>("l1", $$"""{"dng":"d1","tl":{{seconds}}}""");
        var timed = new TestBattle(sample).Run(40);

        Assert.Equal((ends, ends), (timed.Sim.MatchOver, timed.Sim.MatchTimedOut));
        // Ending the match by hand neither sets nor clears the time-out flag.
        timed.Sim.EndMatch(SimSystem.ResultTypes.LOSS);
        Assert.Equal(ends, timed.Sim.MatchTimedOut);
    }

    [Fact]
    public void A_decided_battle_does_not_run_out_of_time()
    {
        var sample = SampleBattles.Smallest();
        sample.GameData.Add<SimChapterLevelData>("l1", """{"dng":"d1","tl":1}""");
        var timed = new TestBattle(sample).Run(20);

        // Posted after 20 ticks, before the limit of one second; the 30 further ticks go past the
        // limit without ending the match.
        timed.Do(() => timed.Sim.EventManager.Post(new(null, SimEventTypes.PENDING_MATCH_END, null)));

        Assert.False(timed.Run(30).Sim.MatchOver);
    }

    [Fact]
    public void The_first_result_stands_and_stops_the_battle()
    {
        battle.Run(5).Do(() => Sim.EndMatch(SimSystem.ResultTypes.RETREAT));
        battle.Do(() => Sim.EndMatch(SimSystem.ResultTypes.WIN)).Run(5);

        // Do takes a tick of its own, so the match ends in the sixth. The later WIN is ignored,
        // and the remaining calls no longer advance the count.
        Assert.Equal((SimSystem.ResultTypes.RETREAT, 6), (Sim.MatchResult, Sim.TotalTicks));
        Assert.Equal(1, battle.Count(SimEventTypes.END_MATCH));
    }

    [Fact]
    public void A_tick_can_be_spread_over_several_calls()
    {
        var party = new TestBattle(SampleBattles.WalledRoom()).Run(10);
        party.Log.Clear();
        party.Sim.desiredNumTickPhases = 3;
        party.Run(2);
        // Two of three calls are done: the phase has changed twice, but no tick is finished or
        // counted.
        Assert.Equal((2, 2, 10), (party.Sim.TickPhase, party.Count(SimEventTypes.TICK_NEXT_PHASE), party.Sim.TotalTicks));
        Assert.Equal(0, party.Count(SimEventTypes.TICK));

        party.Run(1);
        Assert.Equal((0, 1, 11), (party.Sim.TickPhase, party.Count(SimEventTypes.TICK), party.Sim.TotalTicks));

        party.Sim.desiredNumTickPhases = 0;
        // Nine calls still make only three ticks, from 11 to 14, so asking for 0 phases leaves the
        // split at three.
        Assert.Equal(14, party.Run(9).Sim.TotalTicks);
    }

    [Fact]
    public void Seconds_are_counted_by_whole_milliseconds_a_tick()
    {
        battle.Run(61);
        Assert.Equal([1, 1, 2], battle.ArgumentsOf(SimEventTypes.ON_TICK_HIT_SECOND));
        // These numbers fit a tick of 33 ms: 500 / 33 gives 15, 1 / 33 gives 0, and 31 ticks are
        // 1023 ms, the first to fill a second.
        Assert.Equal((15, 0, 1), (Sim.MsToTicks(500), Sim.MsToTicks(1), Sim.TicksToSeconds(31)));
    }

    private sealed class Note(int tick, List<string> ran, string text, Action? then = null) : SimSystemCommand(tick)
    {
        public override void Execute(SimSystem sim)
        {
            // Writes down the tick in which the command really ran, not the one it was given for.
            ran.Add($"{sim.TotalTicks} {text}");
            then?.Invoke();
        }
    }

    private sealed class Reaction(Action react) : ISimEventListener
    {
        public void OnSimEvent(SimEvent e) => react();
    }

    private sealed class CommandingState(Action act) : SimAIState
    {
        public override bool CanExecute(SimMercAgentRegisters reg)
        {
            act();
            // By declining, the state leaves the choice to those behind it, so the hero goes on
            // acting.
            return false;
        }
    }
}
