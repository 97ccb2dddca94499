/*
 * Runs an enemy's attack cycle: find room, find a target, close in, strike, then make room again.
 */
namespace Brask.Simulation;

public sealed class SimAIState_EnemyCombat : SimAIState
{
    public SimAIState_EnemyCombat()
    {
        Name = "ENCOM";
        AddCommand(new SimAICommand_MoveToUnoccupied());
        AddCommand(new SimAICommand_WaitInTicks(3));
        AddCommand(new SimAICommand_MoveToFindTarget());
        AddCommand(new SimAICommand_MoveToTargetRange());
        AddCommand(new SimAICommand_WaitInTicks(3));
        AddCommand(new SimAICommand_UseAttackSkill());
        AddCommand(new SimAICommand_MoveToUnoccupied());
        AddCommand(new SimAICommand_PostComboRandom());
    }

    /// <summary>
    /// A pending basic attack is enough to enter or stay without a target; IsComplete also waits
    /// for a running attack skill to end.
    /// </summary>
    public override bool CanExecute(SimMercAgentRegisters reg) =>
        reg.Active && (reg.HasTarget || reg.SkillLoadout.HasPendingBasicAttack());

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg) && !reg.UsingAttackSkill;
}
