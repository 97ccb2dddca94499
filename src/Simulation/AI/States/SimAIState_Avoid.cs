/*
 * Moves a non-leader out of an enemy skill; starting an attack skill makes the condition false and
 * so completes the state.
 */
namespace Brask.Simulation;

public sealed class SimAIState_Avoid : SimAIState
{
    public SimAIState_Avoid()
    {
        Name = "FLEE";
        AddCommand(new SimAICommand_AvoidEnemySkill());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) =>
        reg.AIType != AITypes.LEADER && !reg.UsingAttackSkill && reg.AvoidingSkill;

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg);
}
