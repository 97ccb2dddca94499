/*
 * Follows as long as ShouldFollow holds, working out destination and speed anew on each Execute,
 * and halts the agent at the end.
 */
namespace Brask.Simulation;

/// <summary>Keeps the agent's place in the formation behind its leader.</summary>
public sealed class SimAICommand_MoveToFollow : SimAICommand
{
    public SimAICommand_MoveToFollow() => Name = "MV2FLLW";

    public override bool CanExecute(SimMercAgentRegisters reg) => reg.ShouldFollow();

    public override bool IsComplete(SimMercAgentRegisters reg) => !reg.ShouldFollow();

    public override void BeginExecution(SimMercAgentRegisters reg) => reg.FaceType = FacingTypes.FACE_MOVEMENT;

    public override void Execute(SimMercAgentRegisters reg)
    {
        reg.Dest = reg.CalculateFollowDest();
        // Reads the Dest set just above; in the other order the speed would belong to the previous
        // destination.
        reg.DesiredSpeed = reg.CalculateFollowSpeed(reg.Dest);
    }

    public override void FinishExecution(SimMercAgentRegisters reg) => Halt(reg);
}
