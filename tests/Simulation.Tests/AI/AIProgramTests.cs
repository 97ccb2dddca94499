/*
 * Checks how an AI program picks among its states and runs their commands, one tick at a time. The
 * nested command writes "name+" when it begins, "name" when it executes and "name-" when it
 * finishes, all into one shared log. Tick runs the program once and returns what that single tick
 * wrote, so each assertion reads as a trace.
 */
namespace Brask.Tests.AI;

public class AIProgramTests
{
    private readonly List<string> log = [];
    private readonly SimMercAgentRegisters reg = Duels.Create((0, 2)).Get(Duels.Hero);

    private sealed class LoggedCommand(List<string> log, string name, int ticks) : SimAICommand
    {
        /// <summary>
        /// Set only when the command begins, so a run cut short leaves nothing behind for the next
        /// one.
        /// </summary>
        private int left;

        /// <summary>
        /// A length of zero makes the command refuse to start, which is how a test gets a skipped
        /// command.
        /// </summary>
        public override bool CanExecute(SimMercAgentRegisters reg) => ticks > 0;

        public override bool IsComplete(SimMercAgentRegisters reg) => left < 1;

        public override void BeginExecution(SimMercAgentRegisters reg)
        {
            left = ticks;
            log.Add($"{name}+");
        }

        public override void Execute(SimMercAgentRegisters reg)
        {
            left--;
            log.Add(name);
        }

        public override void FinishExecution(SimMercAgentRegisters reg) => log.Add($"{name}-");
    }

    private sealed class SwitchedState : SimAIState
    {
        public bool Wanted { get; set; }

        public override bool CanExecute(SimMercAgentRegisters reg) => Wanted;

        /// <summary>
        /// The state never ends by itself, so only a higher state can displace it.
        /// </summary>
        public override bool IsComplete(SimMercAgentRegisters reg) => false;
    }

    private SwitchedState AddState(SimAIProgram program, params (string Name, int Ticks)[] commands)
    {
        var state = new SwitchedState();
        foreach (var (name, ticks) in commands)
            state.AddCommand(new LoggedCommand(log, name, ticks));
        program.AddState(state);
        return state;
    }

    private string Tick(SimAIProgram program)
    {
        // Without this the result would still hold the entries of earlier ticks.
        log.Clear();
        program.Execute(reg);
        return string.Join(" ", log);
    }

    [Fact]
    public void A_state_runs_its_commands_in_order_and_starts_over()
    {
        var program = new SimAIProgram();
        AddState(program, ("a", 2), ("skipped", 0), ("b", 1)).Wanted = true;

        Assert.Equal("a+ a", Tick(program));
        Assert.Equal("a", Tick(program));
        // After two executions "a" has none left; its end, the jump over "skipped" and the first
        // execution of "b" share one tick.
        Assert.Equal("a- b+ b", Tick(program));
        Assert.Equal("b- a+ a", Tick(program));
    }

    [Fact]
    public void Only_a_higher_state_interrupts_and_then_both_act()
    {
        var program = new SimAIProgram();
        var high = AddState(program, ("high", 9));
        var middle = AddState(program, ("middle", 9));
        var low = AddState(program, ("low", 9));
        middle.Wanted = true;
        Tick(program);

        low.Wanted = true;
        Assert.Equal("middle", Tick(program));
        high.Wanted = true;
        // The interrupted command still executes once before it is finished, and the higher one
        // begins in the same tick. Rank follows the order in which the states were added.
        Assert.Equal("middle middle- high+ high", Tick(program));
        middle.Wanted = high.Wanted = false;
        // Wanted matters only for entering a state, so "high" goes on after its wish is gone.
        Assert.Equal("high", Tick(program));
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(1, 1)]
    [InlineData(3, 3)]
    public void Waiting_lasts_at_least_a_tick(int ticks, int expected)
    {
        var program = new SimAIProgram();
        var state = new SwitchedState { Wanted = true };
        state.AddCommand(new SimAICommand_WaitInTicks(ticks));
        state.AddCommand(new LoggedCommand(log, "next", 1));
        program.AddState(state);

        int waited = 0;
        while (Tick(program) == "")
        {
            waited++;
            // Tick runs only the program, so the simulation's clock has to be moved by hand.
            reg.Sim.UpdateTick();
        }

        Assert.Equal(expected, waited);
    }
}
