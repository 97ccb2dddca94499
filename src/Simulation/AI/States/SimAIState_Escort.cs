/*
 * Takes an escorted agent to its destination, with an attack command ahead of the walk; reaching
 * the destination completes the state.
 */
namespace Brask.Simulation;

public sealed class SimAIState_Escort : SimAIState
{
    public SimAIState_Escort()
    {
        Name = "ESCORT";
        AddCommand(new SimAICommand_UseAttackSkill());
        AddCommand(new SimAICommand_MoveToEscortDest());
        AddCommand(new SimAICommand_Idle());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) => reg.Active && !reg.EscortDestReached;

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg);
}
