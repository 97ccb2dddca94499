/*
 * Lets an ally follow, but only while it has no target, so gaining one completes the state even if
 * ShouldFollow still holds.
 */
namespace Brask.Simulation;

public sealed class SimAIState_AllyMove : SimAIState
{
    public SimAIState_AllyMove()
    {
        Name = "MOVE";
        AddCommand(new SimAICommand_MoveToFollow());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) => reg.Active && !reg.HasTarget && reg.ShouldFollow();

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg);
}
