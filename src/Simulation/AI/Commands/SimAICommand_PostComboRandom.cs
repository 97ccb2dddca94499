/*
 * Draws the step by chance when it begins, and ends on arrival or after five ticks, whichever
 * comes first, so a blocked way can't hold the agent up.
 */
namespace Brask.Simulation;

/// <summary>A short step after a combo: to the target's side, back towards the spawn point, or none.</summary>
public sealed class SimAICommand_PostComboRandom : SimAICommand
{
    private const int WaitTicks = 5;

    private int startTick;

    public SimAICommand_PostComboRandom() => Name = "RNAD";

    public override bool CanExecute(SimMercAgentRegisters reg) =>
        !reg.RestrictedMovement() && !reg.IsSteeredByHand && reg.HasTarget;

    public override bool IsComplete(SimMercAgentRegisters reg) =>
        reg.ArrivedAt(reg.Dest, 0) || reg.Sim.TotalTicks >= startTick + WaitTicks;

    public override void BeginExecution(SimMercAgentRegisters reg)
    {
        startTick = reg.Sim.TotalTicks;
        reg.DesiredSpeed = reg.MoveSpeed;
        reg.FaceType = FacingTypes.FACE_MOVEMENT;
        // The player's team draws 0 or 1, other teams 0 to 2. A 1 leads to the target's side; a 2,
        // or a 1 when the target can't be found, leads to the spawn point.
        int draw = reg.Sim.Random.Next(reg.Team == SimAgentController.PLAYER_TEAM ? 2 : 3);
        // Dest is left as it was.
        if (draw == 0)
            return;
        var place = draw == 1 && FindTarget(reg) is { } target
            ? reg.Sim.AIWorld.SearchForUnoccupiedAtRangeSide(reg, target, 0)
            : reg.SpawnPos;
        reg.Dest = Clamp(reg, place, SimCollisionFlags.MOVEMENT_DEST | SimCollisionFlags.IGNORE_SELF_TRIGGERED_GATES);
    }

    public override void FinishExecution(SimMercAgentRegisters reg) => Halt(reg);
}
