/*
 * Runs an ally's fight against a reachable target as a fixed sequence, in the order in which the
 * commands are added.
 */
namespace Brask.Simulation;

public sealed class SimAIState_AllyCombat : SimAIState
{
    public SimAIState_AllyCombat()
    {
        Name = "ALLYCOMBAT";
        AddCommand(new SimAICommand_MoveToUnoccupied());
        AddCommand(new SimAICommand_MoveToTargetRange());
        AddCommand(new SimAICommand_UseAttackSkill());
        AddCommand(new SimAICommand_PostComboRandom());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) =>
        reg.Active && reg.HasTarget && reg.CanReachTarget(SimCollisionFlags.NONE);

    /// <summary>
    /// The test of UsingAttackSkill lets a combo and its recovery finish after the target is lost.
    /// </summary>
    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg) && !reg.UsingAttackSkill;
}
