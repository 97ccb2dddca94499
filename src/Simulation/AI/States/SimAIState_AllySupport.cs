/*
 * Gives a support ally a single performance: it uses one skill and is then destroyed.
 */
namespace Brask.Simulation;

public sealed class SimAIState_AllySupport : SimAIState
{
    public SimAIState_AllySupport(int supportSkillIndex)
    {
        Name = "SUPPORT";
        // The enter and exit events bracket the skill commands, and the two-second wait after them
        // delays the removal.
        AddCommand(new SimAICommand_Event(SimEventTypes.ALLY_SUPPORT_ENTER));
        AddCommand(new SimAICommand_QueueSkill(supportSkillIndex, true));
        AddCommand(new SimAICommand_UseQueuedSkill());
        AddCommand(new SimAICommand_Event(SimEventTypes.ALLY_SUPPORT_EXIT));
        AddCommand(new SimAICommand_WaitInSeconds(2));
        AddCommand(new SimAICommand_Destroy());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) => reg.Active;

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg);
}
