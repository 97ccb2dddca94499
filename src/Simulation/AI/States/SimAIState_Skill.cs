/*
 * Queues a special skill, moves to where it can be used and fires it.
 */
namespace Brask.Simulation;

public sealed class SimAIState_Skill : SimAIState
{
    public SimAIState_Skill()
    {
        Name = "SKILL";
        AddCommand(new SimAICommand_QueueSkill(-1, false));
        AddCommand(new SimAICommand_MoveToSkill());
        AddCommand(new SimAICommand_UseQueuedSkill());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) =>
        reg.Active && reg.SkillLoadout.UseSkillIDs.Count > 0
        && (reg.WantsToQueueSkill() || reg.SkillLoadout.HasPendingSkill() || reg.SkillLoadout.HasQueuedSkill());

    /// <summary>
    /// The request is gone once the skill starts, so the telegraph and the skill itself must also
    /// be over before the state completes.
    /// </summary>
    public override bool IsComplete(SimMercAgentRegisters reg) =>
        !CanExecute(reg) && !reg.UsingSpecialSkill && !reg.TelegraphingSpecialSkill;
}
