/*
 * Waits three seconds and then destroys the tower; neither condition is ever true, so they can't
 * start or end it.
 */
namespace Brask.Simulation;

public sealed class SimAIState_TowerDeath : SimAIState
{
    public SimAIState_TowerDeath()
    {
        Name = "TWRDEATH";
        AddCommand(new SimAICommand_WaitInSeconds(3));
        AddCommand(new SimAICommand_Destroy());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) => false;

    public override bool IsComplete(SimMercAgentRegisters reg) => false;
}
