/*
 * Keeps an ally near its leader when nothing else claims it: being active is the one condition,
 * and the three movement commands precede the idle one.
 */
namespace Brask.Simulation;

public sealed class SimAIState_AllyIdle : SimAIState
{
    public SimAIState_AllyIdle()
    {
        Name = "IDLE";
        AddCommand(new SimAICommand_MoveToFindLeader());
        AddCommand(new SimAICommand_MoveToFollow());
        AddCommand(new SimAICommand_MoveToUnoccupied());
        AddCommand(new SimAICommand_Idle());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) => reg.Active;

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg);
}
