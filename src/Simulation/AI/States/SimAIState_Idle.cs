/*
 * Gives an active agent nothing to do but idle; only becoming inactive completes it.
 */
namespace Brask.Simulation;

public sealed class SimAIState_Idle : SimAIState
{
    public SimAIState_Idle()
    {
        Name = "IDLE";
        AddCommand(new SimAICommand_Idle());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) => reg.Active;

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg);
}
