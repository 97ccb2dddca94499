/*
 * Runs while StaticMoveTimer is above 0, the very time in which SimAIState_LeaderCombat starts no
 * attack by itself.
 */
namespace Brask.Simulation;

/// <summary>The player steers.</summary>
public sealed class SimAIState_LeaderMove : SimAIState
{
    public SimAIState_LeaderMove()
    {
        Name = "LMOVE";
        AddCommand(new SimAICommand_MoveToStatic());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) => reg.Active && reg.StaticMoveTimer > 0;

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg);
}
