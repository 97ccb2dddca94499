/*
 * Waits by counting down one tick per Execute.
 */
namespace Brask.Simulation;

public sealed class SimAICommand_WaitInSeconds : SimAICommand
{
    private readonly int waitTime;

    /// <summary>The remaining ticks.</summary>
    private int currentTime;

    public SimAICommand_WaitInSeconds(int seconds)
    {
        waitTime = seconds;
        Name = $"WAIT - {seconds}";
    }

    public override bool IsComplete(SimMercAgentRegisters reg) => currentTime < 1;

    public override void BeginExecution(SimMercAgentRegisters reg) => currentTime = reg.Sim.SecondsToTicks(waitTime);

    /// <summary>
    /// Already runs in the tick of BeginExecution: 40 ticks reach 0 in the fortieth Execute, and
    /// the next tick completes the command.
    /// </summary>
    public override void Execute(SimMercAgentRegisters reg) => currentTime--;
}
