/*
 * Stops the agent and has it turn to its combat target until CanExecute finds it turned far enough
 * or the target gone.
 */
namespace Brask.Simulation;

public sealed class SimAICommand_FaceCombatTarget : SimAICommand
{
    public SimAICommand_FaceCombatTarget() => Name = "FACE_CT";

    public override bool CanExecute(SimMercAgentRegisters reg)
    {
        if (reg.Sim.GetAgentRegFromID(reg.CombatTargetID) is not { } target)
            return false;
        var toTarget = target.GetPosition() - reg.GetPosition();
        toTarget.Normalize();
        // Between unit vectors the dot product is the cosine of the angle, so it grows as the
        // agent turns towards the target.
        return FIntVector2.Dot(toTarget, reg.Facing).RawValue < FInt.Dot10I;
    }

    public override bool IsComplete(SimMercAgentRegisters reg) => !CanExecute(reg);

    public override void BeginExecution(SimMercAgentRegisters reg)
    {
        reg.DesiredSpeed = 0;
        reg.FaceType = FacingTypes.FACE_COMBAT_TARGET;
    }
}
