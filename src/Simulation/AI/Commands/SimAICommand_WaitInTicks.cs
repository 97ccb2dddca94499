/*
 * Waits by comparing the simulation's tick count with the one noted at the start.
 */
namespace Brask.Simulation;

/// <summary>Lasts at least one tick.</summary>
public sealed class SimAICommand_WaitInTicks : SimAICommand
{
    private readonly int waitTicks;
    private int startTick;

    public SimAICommand_WaitInTicks(int ticks)
    {
        waitTicks = ticks;
        Name = $"WAITTICK - {ticks}";
    }

    /// <summary>
    /// Begun at tick 100 with a wait of 5, it completes at tick 105.
    /// </summary>
    public override bool IsComplete(SimMercAgentRegisters reg) => reg.Sim.TotalTicks >= startTick + waitTicks;

    public override void BeginExecution(SimMercAgentRegisters reg) => startTick = reg.Sim.TotalTicks;
}
