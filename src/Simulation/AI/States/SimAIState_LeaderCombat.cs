/*
 * Runs the attack cycle of a leader, or of another agent that is given this state.
 */
namespace Brask.Simulation;

public sealed class SimAIState_LeaderCombat : SimAIState
{
    public SimAIState_LeaderCombat()
    {
        Name = "L_CMBT";
        AddCommand(new SimAICommand_MoveToFindTarget());
        AddCommand(new SimAICommand_MoveToTargetRange());
        AddCommand(new SimAICommand_UseAttackSkill());
        AddCommand(new SimAICommand_PostComboRandom());
    }

    /// <summary>
    /// A pending basic attack skips the tests in AttacksByItself, so it works with auto attack off.
    /// </summary>
    public override bool CanExecute(SimMercAgentRegisters reg) =>
        reg.Active && (reg.SkillLoadout.HasPendingBasicAttack() || AttacksByItself(reg));

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg) && !reg.UsingAttackSkill;

    /// <summary>
    /// The first player's autoAttack setting binds the leader alone; a running StaticMoveTimer
    /// holds back other agents as well.
    /// </summary>
    private static bool AttacksByItself(SimMercAgentRegisters reg) =>
        (reg.AIType != AITypes.LEADER || reg.Sim.CurrentState.players[0].autoAttack != 0) && reg.StaticMoveTimer < 1 && reg.HasTarget;
}
