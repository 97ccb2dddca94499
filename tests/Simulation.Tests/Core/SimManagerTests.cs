/*
 * Covers the manager that stands between the player and the battle: AddLocalCommand takes commands
 * in, and Tick passes them on and advances the battle together with its comparison copies. Most
 * tests read the battle's recording to see which commands were accepted, in which order and for
 * which tick. xUnit creates the class anew for each test, so each starts with a fresh battle;
 * tests that need other options build their own manager.
 */
namespace Brask.Tests.Core;

public class SimManagerTests
{
    private readonly SimSystem sim = SampleBattles.Smallest().Start();
    private readonly SimManager manager;

    public SimManagerTests() => manager = new(sim, new());

    /// <summary>
    /// Cuts off the eleven characters of "SimCommand_", which leaves names such as "Log".
    /// </summary>
    private IEnumerable<string> Recorded => sim.GetSerializedCommands().Select(command => command.GetType().Name[11..]);

    [Fact]
    public void The_latest_move_of_a_tick_takes_the_place_of_the_first()
    {
        manager.AddLocalCommand(Move(1));
        manager.AddLocalCommand(new SimCommand_Log(0, "between"));
        manager.AddLocalCommand(Move(2));
        manager.Tick();

        // The second move takes the slot of the first, so it stands before the log although it was
        // given later. The indexes follow this order: 2 for the move, 3 for the log.
        Assert.Equal(["PlayerMove", "Log"], Recorded);
        Assert.Equal(2, ((SimCommand_PlayerMove)sim.GetSerializedCommands()[0]).Speed);
        Assert.Equal([2, 3], sim.GetSerializedCommands().Select(command => command.Index));
    }

    [Fact]
    public void A_command_given_within_a_tick_waits_for_the_next()
    {
        var party = SampleBattles.WalledRoom().Start();
        var partyManager = new SimManager(party, new());
        while (party.TotalTicks < 5)
            partyManager.Tick();
        // From here a tick takes three calls, so the single call below leaves tick 5 half done.
        party.desiredNumTickPhases = 3;
        partyManager.Tick();
        Assert.True(party.TickInProgress());

        var move = Move(1);
        // Tick 5 has already begun, so a move stamped with 5 is too late for it and ends up
        // recorded for tick 6.
        move.Tick = party.TotalTicks;
        partyManager.AddLocalCommand(move);

        while (party.TotalTicks < 7)
            partyManager.Tick();
        Assert.Equal(6, Assert.Single(party.GetSerializedCommands()).Tick);
    }

    [Fact]
    public void During_playback_the_player_can_only_give_up()
    {
        sim.SetupReplay(100, null, null);
        // The dodge is dropped while a replay runs; giving up still goes through and counts as a
        // loss.
        manager.AddLocalCommand(new SimCommand_UseDodge(0, 1000));
        manager.AddLocalCommand(new SimCommand_ForfeitMatch(0));
        manager.Tick();

        Assert.Equal(["ForfeitMatch"], Recorded);
        Assert.Equal(SimSystem.ResultTypes.LOSS, sim.MatchResult);
    }

    [Fact]
    public void A_pause_is_recorded_once()
    {
        manager.SetPause(true);
        manager.SetPause(true);
        // While paused, the manager accepts the call but the battle stays at tick 0.
        manager.Tick();
        Assert.Equal(0, sim.TotalTicks);

        manager.SetPause(false);
        manager.Tick();
        // Of the three SetPause calls only the first leaves a log; repeating the pause or ending
        // it adds none.
        Assert.Equal("Pausing Sim", Assert.IsType<SimCommand_Log>(Assert.Single(sim.GetSerializedCommands())).Message);
    }

    [Fact]
    public void A_failing_battle_ends_the_comparison_and_is_not_hidden()
    {
        int turnedOff = 0;
        var checkedManager = new SimManager(SampleBattles.Smallest().Start(),
            new() { DesyncSystemCount = 1, OnDesyncCheckTurnedOff = () => turnedOff++ });
        // The second round shows that the exception still gets out once the comparison is off,
        // while the callback is not called again.
        for (int i = 0; i < 2; i++)
        {
            checkedManager.AddLocalCommand(new FailingCommand { Tick = checkedManager.GetLocalTickCount() });
            Assert.Throws<InvalidOperationException>(checkedManager.Tick);
        }
        Assert.Equal(1, turnedOff);
    }

    /// <summary>
    /// A record names the class to create, so a name outside the commands has to be refused instead
    /// of being built.
    /// </summary>
    [Fact]
    public void A_record_can_create_nothing_but_commands() => Assert.Throws<Newtonsoft.Json.JsonSerializationException>(() =>
        SimJson.Read<SimSystemCommand>("""{"type_name":"Brask.Simulation.SimSystem"}"""));

    /// <summary>
    /// When one text is the beginning of the other, the index is the length of the shorter one; -1
    /// means that they are equal.
    /// </summary>
    [Theory]
    [InlineData("abc", "abd", 2)]
    [InlineData("ab", "abc", 2)]
    [InlineData("ab", "ab", -1)]
    public void The_first_difference_of_two_texts_is_found(string a, string b, int index) => Assert.Equal(index, SimDesyncController.FindDifferIndex(a, b));

    /// <summary>
    /// The speed is the mark by which the tests tell two moves apart.
    /// </summary>
    private static SimCommand_PlayerMove Move(int speed) => new(0, 0, default, new(0, 1), speed);

    [Fact]
    public void Commands_that_name_nothing_are_ignored()
    {
        var battle = new TestBattle(SampleBattles.Smallest()).Run(5);
        // Five ticks are done, so tick 5 runs next and both commands are due, not late.
        battle.Sim.AddUserCommands([new SimCommand_ReviveAllies(5, "none"), new SimCommand_RequestNisMove(5, null, 0)]);
        Assert.Empty(battle.RunToTheEnd().Sim.RevivedPotions);
    }

    /// <summary>
    /// Counts as a player's command, so it can go through AddLocalCommand like a real one and throw
    /// from within the manager's Tick.
    /// </summary>
    private sealed class FailingCommand() : SimSystemCommand(0)
    {
        public override bool IsUserCommand => true;

        public override void Execute(SimSystem sim) => throw new InvalidOperationException();
    }
}
