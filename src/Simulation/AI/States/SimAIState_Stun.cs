/*
 * Holds an agent while it is stunned, hit-stunned or in an overdrive break; all three must be over
 * before it completes.
 */
namespace Brask.Simulation;

public sealed class SimAIState_Stun : SimAIState
{
    public SimAIState_Stun()
    {
        Name = "STUN";
        AddCommand(new SimAICommand_Stun());
    }

    public override bool CanExecute(SimMercAgentRegisters reg) =>
        reg.PropEffects.IsStunned() || reg.PropEffects.IsHitStunned() || reg.OverdriveController.IsOverdriveBreak();

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg);
}
