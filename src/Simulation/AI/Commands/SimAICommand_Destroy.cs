/*
 * Destroys the agent when it begins, and doesn't report itself complete afterwards.
 */
namespace Brask.Simulation;

public sealed class SimAICommand_Destroy : SimAICommand
{
    public SimAICommand_Destroy() => Name = "DESTROY";

    public override bool IsComplete(SimMercAgentRegisters reg) => false;

    public override void BeginExecution(SimMercAgentRegisters reg) => reg.ApplyDestroy(false);
}
