/*
 * Holds the agent's command sequence while it is soft paused: the flag is set and announced on
 * entry, and cleared when the command finishes.
 */
namespace Brask.Simulation;

public sealed class SimAICommand_SoftPause : SimAICommand
{
    public SimAICommand_SoftPause() => Name = "NIS";

    public override bool CanExecute(SimMercAgentRegisters reg) => reg.IsSoftPaused();

    public override bool IsComplete(SimMercAgentRegisters reg) => !reg.IsSoftPaused();

    public override void BeginExecution(SimMercAgentRegisters reg)
    {
        reg.SoftPause = true;
        reg.SendEvent(SimEventTypes.SOFT_PAUSE_SIM);
    }

    public override void FinishExecution(SimMercAgentRegisters reg) => reg.SoftPause = false;
}
