/*
 * Removes an agent whose health is below 1, after five seconds; IsComplete is always false, so
 * regained health doesn't end it.
 */
namespace Brask.Simulation;

public sealed class SimAIState_Death : SimAIState
{
    public SimAIState_Death()
    {
        Name = "DEATH";
        AddCommand(new SimAICommand_WaitInSeconds(5));
        AddCommand(new SimAICommand_Dying());
        AddCommand(new SimAICommand_Destroy());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) => reg.Health < 1;

    public override bool IsComplete(SimMercAgentRegisters reg) => false;
}
