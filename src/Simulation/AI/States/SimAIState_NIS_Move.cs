/*
 * Starts on a requested move with a waypoint of 0 or more, and ends only when the move is reported
 * done.
 */
namespace Brask.Simulation;

/// <summary>Walks where a cinematic wants the agent.</summary>
public sealed class SimAIState_NIS_Move : SimAIState
{
    public SimAIState_NIS_Move()
    {
        Name = "NISM";
        AddCommand(new SimAICommand_MoveToNisWaypoint());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) => reg.IsNisMoveRequested() && reg.NisMoveWaypoint() >= 0;

    public override bool IsComplete(SimMercAgentRegisters reg) => reg.IsNisMoveDone();
}
