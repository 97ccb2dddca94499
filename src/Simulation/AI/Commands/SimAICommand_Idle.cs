/*
 * Halts the agent and takes one tick off idleTimer per Execute, starting from TicksPerSecond; an
 * ally that should follow, or an occupied position, ends the wait sooner.
 */
namespace Brask.Simulation;

/// <summary>Stands for a second, unless there is a reason to move.</summary>
public sealed class SimAICommand_Idle : SimAICommand
{
    private int idleTimer;

    public SimAICommand_Idle() => Name = "IDLE";

    public override bool IsComplete(SimMercAgentRegisters reg) =>
        (reg.AIType == AITypes.ALLY && reg.ShouldFollow()) || IsOccupied(reg, reg.GetPosition()) || idleTimer < 1;

    public override void BeginExecution(SimMercAgentRegisters reg)
    {
        Halt(reg);
        reg.FaceType = FacingTypes.FACE_MOVEMENT;
        idleTimer = reg.Sim.TicksPerSecond;
    }

    public override void Execute(SimMercAgentRegisters reg) => idleTimer--;
}
