/*
 * Holds an agent in the knockdown command until its property effects no longer report it as
 * knocked down.
 */
namespace Brask.Simulation;

public sealed class SimAIState_Knockdown : SimAIState
{
    public SimAIState_Knockdown()
    {
        Name = "KNOCKDOWN";
        AddCommand(new SimAICommand_Knockdown());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) => reg.PropEffects.IsKnockedDown();

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg);
}
