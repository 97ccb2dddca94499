/*
 * Idles an active agent while its WaitTimer is above 0, and completes when the timer runs out.
 */
namespace Brask.Simulation;

public sealed class SimAIState_Wait : SimAIState
{
    public SimAIState_Wait()
    {
        Name = "WAIT";
        AddCommand(new SimAICommand_Idle());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) => reg.Active && reg.WaitTimer > 0;

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg);
}
