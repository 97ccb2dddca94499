/*
 * Keeps an agent soft-paused, but also completes when a cinematic move is requested, so that
 * SimAIState_NIS_Move can take over.
 */
namespace Brask.Simulation;

/// <summary>Holds still during a cinematic.</summary>
public sealed class SimAIState_NIS : SimAIState
{
    public SimAIState_NIS()
    {
        Name = "NOS";
        AddCommand(new SimAICommand_SoftPause());
        AddCommand(new SimAICommand_MoveToWaypoint());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) => reg.IsSoftPaused();

    public override bool IsComplete(SimMercAgentRegisters reg) => !reg.IsSoftPaused() || reg.IsNisMoveRequested();
}
