/*
 * Fires a catapult's skill at index 0 when a skill is due and the agent controller gives this
 * catapult the turn.
 */
namespace Brask.Simulation;

/// <summary>Catapults of a team fire in turn.</summary>
public sealed class SimAIState_Tower : SimAIState
{
    public SimAIState_Tower()
    {
        Name = "TOWER";
        AddCommand(new SimAICommand_QueueSkill(0, true));
        AddCommand(new SimAICommand_UseQueuedSkill());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) =>
        reg.Active
        && (reg.WantsToQueueSkill() || reg.SkillLoadout.HasPendingSkill() || reg.SkillLoadout.HasQueuedSkill())
        && reg.Sim.AgentController.CatapultCanAttack(reg);

    public override bool IsComplete(SimMercAgentRegisters reg) =>
        !CanExecute(reg) && !reg.UsingSpecialSkill && !reg.TelegraphingSpecialSkill;

    /// <summary>
    /// Passes the turn on when the state finishes. Without this call CatapultCanAttack would get no
    /// new attack index from here.
    /// </summary>
    public override void FinishExecution(SimMercAgentRegisters reg)
    {
        base.FinishExecution(reg);
        reg.Sim.AgentController.UpdateCatapultAttackIndex();
    }
}
