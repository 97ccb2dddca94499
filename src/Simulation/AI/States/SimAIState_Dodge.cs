/*
 * Runs the dodge command for as long as the dodge controller reports a dodge, whether or not the
 * agent is active.
 */
namespace Brask.Simulation;

public sealed class SimAIState_Dodge : SimAIState
{
    public SimAIState_Dodge()
    {
        Name = "DODGE";
        AddCommand(new SimAICommand_Dodge());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) => reg.DodgeController.Dodging;

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg);
}
