/*
 * Runs the auto-move command while the simulation's auto move is on, without asking whether the
 * agent is active.
 */
namespace Brask.Simulation;

/// <summary>Walks towards the room's next destination.</summary>
public sealed class SimAIState_LeaderIdle : SimAIState
{
    public SimAIState_LeaderIdle()
    {
        Name = "LIDLE";
        AddCommand(new SimAICommand_MoveToAutoMove());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) => reg.Sim.IsAutoMove;

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg);
}
